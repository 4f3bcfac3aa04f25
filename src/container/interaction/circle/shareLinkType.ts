/** What can be shared into the circle, and the page that shows each. */
export const shareLinkType = {
  /** An article. */
  CMS: 'News',
  /** An activity. */
  HD: 'ActivityTransitionPage',
  /** A learning summary; those in rich text open in the host's own editor. */
  XXZJ: 'EditLearningSummary',
  /** A study video: the list of all of them. */
  XXSP: 'VideoList',
  /** A survey study. */
  SURVEY: 'SurveyStudyDetail',
} as const;

export type ShareType = keyof typeof shareLinkType;

export const isShareType = (type: unknown): type is ShareType =>
  typeof type === 'string' && Object.hasOwn(shareLinkType, type);
