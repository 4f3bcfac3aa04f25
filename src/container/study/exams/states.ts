import { themeVars } from '~/theme/theme';

/** How the user stands with an exam. The first two are lists. */
export const StudyExamStatus = {
  TODO: { text: '待考', color: '' },
  DONE: { text: '已考', color: '' },
  NOT_STARTED: { text: '未开始', color: themeVars.color_tag_waiting },
  NOT_EXAM: { text: '未考', color: themeVars.color_tag_done },
  UNDER_WAY: { text: '进行中', color: themeVars.color_tag_done },
  COMPLETED: { text: '已完成', color: themeVars.color_text_light_grey },
  MISSED: { text: '缺考', color: themeVars.color_text_light_grey },
} as const;
