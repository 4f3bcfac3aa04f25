/*
 * Turns the codes for a wish's type and status into words and colours. `wishTypes` is the one
 * place for the type labels, which `typeText` looks up and `typeTag` joins with colours.
 */
import { themeVars } from '~/theme/theme';
import { look } from '../look';

/** What can be wished for, in the order in which it is offered. */
export const wishTypes = [
  { value: 'HELP', label: '生活帮助' },
  { value: 'PEOPLE', label: '人员招募' },
  { value: 'GIVE', label: '物品捐赠' },
  { value: 'EDU', label: '教育培训' },
] as const;

/**
 * Gives an empty text for an unknown type, where `typeTag` falls back to help.
 */
export const typeText = (type?: string): string => wishTypes.find(({ value }) => value === type)?.label ?? '';

interface Tag {
  text: string;
  fill: string;
  color: string;
}

/**
 * A new entry in `wishTypes` needs its colours here as well, or its wishes are tagged as help.
 */
const typeLooks: Record<string, readonly [fill: string, color: string]> = {
  GIVE: look.give,
  EDU: look.teach,
  HELP: look.help,
  PEOPLE: look.recruit,
};
/** A kind that isn't known counts as help. */
export function typeTag(type = ''): Tag {
  const known = type in typeLooks ? type : 'HELP';
  const [fill, color] = typeLooks[known]!;
  return { text: typeText(known), fill, color };
}

const white = themeVars.color_fill;
const dark = themeVars.color_text_base;
/**
 * Has no code of its own in the table below: a missing status and one that isn't listed both read
 * as waiting to be claimed.
 */
const open: Tag = { text: '待认领', fill: look.waiting, color: white };
const statusTags: Record<string, Tag | undefined> = {
  Pending: { text: '待审批', fill: look.waiting, color: white },
  Claim: { text: '已认领', fill: look.underway, color: white },
  Completed: { text: '已完结', fill: look.closed, color: dark },
  toBeConfirmed: { text: '待确认', fill: look.waiting, color: dark },
  Close: { text: '已关闭', fill: look.underway, color: white },
  Refuse: { text: '已驳回', fill: themeVars.color_brand, color: white },
  Expired: { text: '已过期', fill: look.underway, color: white },
};
export const statusTag = (status = ''): Tag => statusTags[status] ?? open;
