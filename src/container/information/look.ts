/** Colours that only the news, the home page and the tasks have. */
export const look = {
  /** The title of an article that was opened before. */
  read: '#919191',
  /** Kind, place and time of what is to be done or was told: light, and still read on the page's ground. */
  aside: '#707070',
  /** A label that is not chosen. */
  label: '#9D9D9D',
  taskRunning: '#FFBD2D',
  taskDone: '#6EB824',
  /** What reading has earned. */
  credit: '#F7A838',
  /** Under the title that lies on a banner. */
  bannerShade: 'linear-gradient(to bottom, rgba(0,0,0,0), rgba(0,0,0,0.6))',
} as const;
