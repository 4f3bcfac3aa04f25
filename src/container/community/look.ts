/** Colours that only the services around a branch have. */
export const look = {
  /** How far a wish is: the tag in lists and the ribbon on its page. */
  waiting: '#FFB208',
  underway: '#85DC41',
  closed: '#EDEDED',
  ribbonWaiting: '#F1BC46',
  ribbonTaken: '#A3C64E',
  /** What is wished for, each kind with its ground. */
  give: ['#E8FFE3', '#519B0F'],
  teach: ['#E3F9FF', '#42B2D1'],
  help: ['#FFECE3', '#CF6565'],
  recruit: ['#FFF5D5', '#FFB208'],
} as const;
