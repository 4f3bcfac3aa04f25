/*
 * Gives each status of a summary the text and colour of its tag; the Record type demands an entry
 * for every status.
 */
import type { State } from '~/component/status/State';
import { themeVars } from '~/theme/theme';
import type { SummaryStatus } from './api';

export const summaryStates: Record<SummaryStatus, State> = {
  DRAFT: { text: '草稿', color: themeVars.color_tag_waiting },
  RELEASE: { text: '已提交', color: themeVars.color_text_light_grey },
};
