/*
 * Opens the scoring page with canned replies and submits twice, failing both times. What the page
 * shows afterwards depends on whether the server holds scores by then.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { openPage, type Replies } from '../../../test/openPage';

test('who was scored by somebody else meanwhile shows those scores, and can be scored no more', async () => {
  const given = '/api/organizationEvaluation/a';
  const evaluations: object[] = [];
  const replies: Replies = {
    '/api/organizationEvaluationItem/list': [{ id: '1', name: '政治素质' }],
    // Handing in fails here, while reading returns the live array, so scores pushed into it later
    // turn up at the next read.
    [given]: ({ method }: { method: string }) => (method === 'POST' ? new Error('暂时不能评价') : { evaluations }),
  };
  const page = await openPage('EvaluatePerson', { data: { id: 'a' } as any }, replies);
  fireEvent.changeText(screen.getByPlaceholderText('0-100分'), '60');
  const submit = async () => {
    await act(async () => fireEvent.press(screen.getByText('提交')));
    await page.settled();
    screen.getByText('暂时不能评价');
  };
  await submit();
  screen.getByDisplayValue('60'); // nobody has: it can be tried again
  evaluations.push({ name: '政治素质', score: 93 });
  await submit();
  // The foreign 93 has replaced the typed 60.
  screen.getByDisplayValue('93');
  expect(screen.queryByText('提交')).toBeNull();
});
