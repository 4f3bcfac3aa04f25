import { heldBack, isUnread } from '~/core/tapGuard';
import { Toast } from './LGWidget/Toast';

/** Of a button; the texts of a row say more than what it does. */
const longestName = 12;

/**
 * Whether the tap being answered hit what had come under the finger just before, and is to send nothing. The user is told to
 * tap again, unless he has just sent something and hardly meant it.
 */
export function isHeldBack(): boolean {
  if (!isUnread()) return false;
  const name = heldBack().replace(/[\uE000-\uF8FF]/g, ''); // without signs of the icon font
  if (name && name.length <= longestName) Toast.info(`如需“${name}”，请再点一次`);
  return true;
}
