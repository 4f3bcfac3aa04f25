/** Colours that only chats and the share circle have. */
export const look = {
  send: '#0099ee',
  /** People under a post. */
  name: '#576b95',
  /** Behind what was said about a post. */
  answers: '#f3f3f5',
  answersLine: '#e2e3e6',
  panel: '#4c5154',
  panelLine: '#3a3e40',
  /** How much of a film has been taken. */
  filmed: '#00cd64',
} as const;
