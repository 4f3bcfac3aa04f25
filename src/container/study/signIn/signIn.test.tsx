import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Toast } from '~/component/LGWidget/Toast';
import { request } from '~/core/request/request';
import StudySignInPage from './pages/StudySignInPage';

jest.mock('~/core/request/request', () => ({ request: jest.fn() }));
const asked = jest.mocked(request);
jest.spyOn(Toast, 'loading').mockImplementation(() => {});
const fail = jest.spyOn(Toast, 'fail').mockImplementation(() => {});

const question = { id: 'q', qtype: 'TRUE_OR_FALSE', content: { title: '每月一次？', answer: 'T' } };
const open = { data: { question } };
const answered = { data: { question, alreadySignin: true, result: true, answer: 'T', signCount: 1 } };

test.each([
  ['was lost on the way', open, '答题签到', 'true'],
  ['arrived, though its reply did not', answered, '今日已签到', undefined],
])('an answer that %s', async (_case, later, button, stillChosen) => {
  asked
    .mockResolvedValueOnce(open as never)
    .mockRejectedValueOnce(new Error('offline'))
    .mockResolvedValueOnce(later as never);
  render(<StudySignInPage />);
  await act(async () => {});
  fireEvent.press(screen.getByText('是'));
  await act(async () => fireEvent.press(screen.getByText('答题签到')));
  expect(fail).toHaveBeenCalled();
  screen.getByText(button);
  if (stillChosen) expect(screen.queryByText(/正确答案是/)).toBeNull();
  else screen.getByText('你的答案是：是，正确答案是：是');
});
