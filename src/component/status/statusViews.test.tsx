/*
 * Renders the status views and checks which texts or spinner appear for each status, and that a
 * tap reaches the right load. The two tables go through `shown`, which lists what is visible in a
 * fixed order; the later tests press buttons and look at the calls of mocks.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';
import { FailedParts } from './FailedParts';
import { NoContentView } from './NoContentView';
import { RequestStatusView } from './RequestStatusView';
import { StatusView } from './StatusView';

const content = <Text>内容</Text>;
/** What of all the possible things is shown. */
const shown = () =>
  ['内容', '加载失败', '暂无数据', '发生错误']
    .filter((text) => screen.queryByText(text))
    .concat(screen.queryByLabelText('加载中') ? 'spinner' : []);

// Loading wins over data, and a failure with neither a handler nor data falls through to the empty
// view, as does no status at all.
test.each([
  [{ status: 'init' }, 'spinner'],
  [{ status: 'request', hasData: true }, 'spinner'],
  [{ status: 'loading', hasData: true }, 'spinner'],
  [{ status: 'success', loading: true, hasData: true }, 'spinner'],
  [{ status: 'success', hasData: true }, '内容'],
  [{ status: 'success' }, '暂无数据'],
  [{ status: 'success', refresh: true }, '内容'],
  [{ status: 'fail', onErrorLoad: () => {} }, '加载失败'],
  [{ status: 'fail', onReload: () => {} }, '加载失败'],
  [{ status: 'failWithoutReload' }, '发生错误'],
  [{ status: 'failWithoutReload', hasData: true }, '内容'],
  [{ status: 'fail' }, '暂无数据'],
  [{ status: 'fail', hasData: true, onErrorLoad: () => {} }, '内容'],
  [{}, '暂无数据'],
] as const)('StatusView %j shows %s', (props, view) => {
  render(<StatusView {...props}>{content}</StatusView>);
  // Comparing the whole list also proves that none of the other four is on screen.
  expect(shown()).toEqual([view]);
});

// Without a status the view takes 'init', which matches none of its branches and leaves the frame
// empty.
test.each([
  [undefined, []],
  ['loading', ['spinner']],
  ['success', ['内容']],
  ['fail', ['加载失败']],
  ['failWithoutReload', ['发生错误']],
] as const)('RequestStatusView %s shows %j', (status, views) => {
  render(<RequestStatusView status={status}>{content}</RequestStatusView>);
  expect(shown()).toEqual(views);
  expect(!!screen.queryByText('点击重试')).toBe(status === 'fail');
});

test('a retry runs the owner’s load, if there is one', () => {
  const retry = jest.fn();
  render(<RequestStatusView status="fail" />);
  // With no `onReload` this tap just has to pass without an error; the two calls counted below
  // come from the later ones.
  fireEvent.press(screen.getByText('点击重试'));
  screen.rerender(<RequestStatusView status="fail" onReload={retry} />);
  fireEvent.press(screen.getByText('点击重试'));
  render(<StatusView status="fail" onErrorLoad={retry} />);
  fireEvent.press(screen.getByText('加载失败')); // all of the view answers
  expect(retry).toHaveBeenCalledTimes(2);
});

test('the empty view has a button only with a text for it', () => {
  const press = jest.fn();
  render(<NoContentView onPress={press} />);
  expect(screen.queryByRole('button')).toBeNull();
  screen.getByText('暂无内容');
  screen.rerender(<NoContentView clickTitle="上传照片" onPress={press} />);
  fireEvent.press(screen.getByRole('button', { name: '上传照片' }));
  expect(press).toHaveBeenCalledTimes(1);
});

test('what failed beside the rest of a page is asked for again alone, and what is refused not at all', () => {
  const parts = (['success', 'fail', 'fail', 'loading'] as const).map((status) => ({ status, load: jest.fn() }));
  // These are the same objects as in `parts`, so setting `refusal` on one changes the list that is
  // rendered.
  const [, refused, failed] = parts as [unknown, { refusal?: string }, unknown];
  refused.refusal = '没有权限';
  render(<FailedParts parts={parts} />);
  fireEvent.press(screen.getByText('点击重试'));
  expect(parts.filter(({ load }) => load.mock.calls.length)).toEqual([failed]);
  // With the one part gone that could be tried again, the refused one alone offers no button.
  screen.rerender(<FailedParts parts={parts.filter((part) => part !== failed)} />);
  expect(screen.queryByText('点击重试')).toBeNull();
});
