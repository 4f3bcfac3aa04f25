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
  /** Of the page that narrows a list to one centre. */
  choice: '#6192FF',
  /** How far a service or an activity is. */
  open: '#F79911',
  running: '#4FA04A',
  /** How far a booking is, and how a user stands with an activity. */
  asked: '#F5A623',
  granted: '#38C82D',
  refused: '#DC4B4C',
  /** Under the state of a booking, on the picture of its venue. */
  strip: 'rgba(255,255,255,0.92)',
  past: ['#EBEBEB', '#A1A1A1'],
  /** Slots of a day, and days that have some left. */
  chosenSlot: '#67BC46',
  free: '#61C53A',
} as const;
