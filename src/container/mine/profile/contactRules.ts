import type { TextInputProps } from 'react-native';

/** The fields of a user's record that the user may change. */
export type ContactField = 'cellphone' | 'telephone' | 'email' | 'address';

interface ContactRule {
  keyboardType: TextInputProps['keyboardType'];
  /** What must hold, and what the user is told where it doesn't. */
  checks: [(text: string) => boolean, string][];
}

const matches = (pattern: RegExp) => (text: string) => pattern.test(text);
const atMost = (length: number) => (text: string) => text.length <= length;

export const contactRules: Record<ContactField, ContactRule> = {
  cellphone: { keyboardType: 'phone-pad', checks: [[matches(/^(1[3-9]\d{9})?$/), '请输入有效的手机号码']] },
  telephone: {
    keyboardType: 'default',
    checks: [[matches(/^(\(\d{3,4}\)|\d{3,4}-)?\d{7,14}$/), '请输入有效的固定电话']],
  },
  email: {
    keyboardType: 'email-address',
    checks: [
      [matches(/^([\w.-]+@[\w-]+(\.[\w-]+)+)?$/), '邮箱格式不正确'],
      [atMost(40), '邮箱长度不能超过40个字符'],
    ],
  },
  address: { keyboardType: 'default', checks: [[atMost(100), '家庭住址不能超过100个字符']] },
};

/** What is wrong with a value, or nothing. */
export const contactFault = (field: ContactField, text: string): string | undefined =>
  contactRules[field].checks.find(([holds]) => !holds(text))?.[1];
