/*
 * Checks that failureText shows a RequestError's message in whatever language, any other error's
 * only if it has Chinese in it, and otherwise the general text.
 */
import { failureText, RequestError } from './failure';

test.each([
  [new RequestError('Access denied'), 'Access denied'],
  [new Error('请先选择文件'), '请先选择文件'],
  [new RequestError(''), '网络异常，请稍后重试'],
  [new TypeError("Cannot read properties of null (reading 'id')"), '网络异常，请稍后重试'],
  [undefined, '网络异常，请稍后重试'],
])('%s says %s', (error, text) => {
  expect(failureText(error)).toBe(text);
});
