import { act, renderHook } from '@testing-library/react-native';
import type { PropsWithChildren } from 'react';
import type { PageNavigation } from '~/navigation/navigation.types';
import { PageContext } from '~/navigation/PageContext';
import { useRecord } from './useRecord';

const page = { isOpen: () => true } as PageNavigation;
const wrapper = ({ children }: PropsWithChildren) => (
  <PageContext.Provider value={page}>{children}</PageContext.Provider>
);
const failing = () => Promise.reject(new Error('网络连接失败!'));

test('a quiet reload that fails leaves what is shown, but no page that waits for ever', async () => {
  const read = jest.fn<Promise<string>, []>(() => new Promise(() => {}));
  const { result } = renderHook(() => useRecord(read, { onFailure() {} }), { wrapper });
  read.mockImplementation(failing);
  await act(() => result.current.load(true)); // the user has come back while the first load was still under way
  expect(result.current.status).toBe('fail');
  read.mockResolvedValue('会议室');
  await act(() => result.current.load());
  read.mockImplementation(failing);
  await act(() => result.current.load(true));
  expect(result.current).toMatchObject({ record: '会议室', status: 'success' });
});
