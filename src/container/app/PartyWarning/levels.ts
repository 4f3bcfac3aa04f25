import { look } from './look';

interface Level {
  text: string;
  color: string;
}

/** How grave a warning is, by the server's codes. */
export const WarningLevel: Record<string, Level | undefined> = {
  GENERAL: { text: '预警', color: look.alert },
  SERIOUS: { text: '督办', color: look.serious },
};
/** Rows show an unknown level as a light one, the page of a warning as a grave one. */
export const levelOf = (state = '', inRow = true): Level =>
  WarningLevel[state] ?? { text: '未知', color: inRow ? look.alert : look.serious };
