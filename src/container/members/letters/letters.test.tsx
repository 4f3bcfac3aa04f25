/*
 * Opens the letter page on prepared replies and checks what coming back to it does: text that is
 * being typed stays, while a letter that is only read shows its new answer. Each test swaps the
 * letter's reply after opening and then calls `comeBack`.
 */
import { fireEvent, screen } from '@testing-library/react-native';
import { openPage } from '../../../../test/openPage';

const open = async (status: string) => {
  // This same object is handed to the page and to the test, so a reply can be exchanged while the
  // page is open.
  const replies = {
    '/api/smMailType/list': [{ id: '1', name: '其他' }],
    '/api/smMail/details/1': { title: '车棚', status } as object,
  };
  const page = await openPage('EditLetterPage', { id: '1' }, replies);
  const comeBack = async () => {
    await page.tell('blur');
    await page.tell('focus');
    await page.settled();
  };
  return { replies, comeBack };
};
const answered = { title: '车棚', status: 'answer', solveContent: '已经安排' };

test.each([
  ['draft', '信件内容'],
  ['pending', '处理意见'],
])('what is typed into a letter that is %s stays when somebody else was faster', async (status, label) => {
  const { replies, comeBack } = await open(status);
  fireEvent.changeText(screen.getByLabelText(label), '夜间没有灯');
  replies['/api/smMail/details/1'] = answered;
  await comeBack();
  expect(screen.getByLabelText(label).props.value).toBe('夜间没有灯');
});

test('a letter shows the answer that has come meanwhile', async () => {
  const { replies, comeBack } = await open('release');
  replies['/api/smMail/details/1'] = answered;
  await comeBack();
  screen.getByText('已经安排');
});
