import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Toast } from '~/component/LGWidget/Toast';
import { request } from '~/core/request/request';
import type { PageNavigation } from '~/navigation/navigation.types';
import { PageContext } from '~/navigation/PageContext';
import ExamineProblemsDetail from './pages/ExamineProblemsDetail';

jest.mock('~/core/request/request', () => ({
  ...jest.requireActual('~/core/request/request'),
  request: jest.fn(),
}));
const asked = jest.mocked(request);

test('once they are saved, measures go on as the server holds them', async () => {
  const sent: unknown[] = [];
  const answers = [[{ title: '清点' }], [{ id: 7, title: '清点' }], [{ id: 7, title: '清点' }]];
  asked.mockImplementation(async (url, { method, body }) => {
    if (method === 'PUT') sent.push((body as any).measures);
    else if (sent.length) expect(Toast.isWaiting()).toBe(true); // what is changed now would be lost
    const trouble = { id: 't', title: '药品', state: 'PROCESSING', progress: 40, rectifies: answers[sent.length] };
    return { data: url.endsWith('/t') ? trouble : [] } as any;
  });
  const navigation = { addListener: () => () => {}, isOpen: () => true } as unknown as PageNavigation;
  render(
    <PageContext value={navigation}>
      <ExamineProblemsDetail navigation={navigation as any} params={{ id: 't' }} />
    </PageContext>,
  );
  for (let times = 0; times < 2; times++) {
    await act(async () => {});
    await act(async () => fireEvent.press(screen.getByText('保存')));
  }
  expect(sent).toEqual(answers.slice(0, 2));
});
