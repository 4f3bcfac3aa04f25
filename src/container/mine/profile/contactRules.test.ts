/*
 * Checks the contact rules at their edges, with values that must pass and values that must fail
 * with a given message.
 */
import { contactFault, type ContactField } from './contactRules';

/**
 * The longest email here has 28 + 12 = 40 characters, which is just allowed. An empty text passes
 * for the fields that may be cleared; `telephone` has no such case.
 */
const accepted: [ContactField, string[]][] = [
  ['cellphone', ['', '13800000000', '19900000001']],
  ['telephone', ['5550001', '(010)5550001', '0900-5550001', '12345678901234']],
  ['email', ['', 'lin.xiao-yu_1@mail.example.com', `${'a'.repeat(28)}@example.com`]],
  ['address', ['', '路'.repeat(100)]],
];
/**
 * Each value misses a rule narrowly: 29 + 12 = 41 characters, 15 digits, a full-width digit, or a
 * line break after a valid number.
 */
const refused: [ContactField, string, string][] = [
  ['cellphone', '12800000000', '请输入有效的手机号码'],
  ['cellphone', '1380000000', '请输入有效的手机号码'],
  ['cellphone', '1380000000a', '请输入有效的手机号码'],
  ['cellphone', '１3800000000', '请输入有效的手机号码'],
  ['cellphone', '13800000000\n', '请输入有效的手机号码'],
  ['telephone', '', '请输入有效的固定电话'],
  ['telephone', '555000', '请输入有效的固定电话'],
  ['telephone', '(01000)5550001', '请输入有效的固定电话'],
  ['telephone', '123456789012345', '请输入有效的固定电话'],
  ['email', 'lin@example', '邮箱格式不正确'],
  ['email', '林@example.com', '邮箱格式不正确'],
  ['email', `${'a'.repeat(29)}@example.com`, '邮箱长度不能超过40个字符'],
  ['address', '路'.repeat(101), '家庭住址不能超过100个字符'],
];

test.each(accepted)('accepts for %s: %j', (field, texts) => {
  expect(texts.map((text) => contactFault(field, text))).toEqual(texts.map(() => undefined));
});
test.each(refused)('refuses for %s: %j', (field, text, message) => {
  expect(contactFault(field, text)).toBe(message);
});
