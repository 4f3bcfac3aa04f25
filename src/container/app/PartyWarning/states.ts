import type { State } from '~/component/status/State';
import { look } from './look';

/** How grave a warning is, by the server's codes. */
export const WarningLevel: Record<string, State | undefined> = {
  GENERAL: { text: '预警', color: look.alert },
  SERIOUS: { text: '督办', color: look.serious },
};
/** Rows show an unknown level as a light one, the page of a warning as a grave one. */
export const levelOf = (state = '', inRow = true): State =>
  WarningLevel[state] ?? { text: '未知', color: inRow ? look.alert : look.serious };
