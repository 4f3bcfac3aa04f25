import { look } from '../look';

/** How a check-up ended, as lists of several people say it. */
export const healthTexts: Record<string, { text: string; color: string } | undefined> = {
  HEALTH: { text: '健康', color: look.good },
  SUB_HEALTH: { text: '亚健康', color: look.middling },
  SICKNESS: { text: '不健康', color: look.bad },
};
