/** Colours that only activities have. */
export const look = {
  /** Tags, categories, and the banner that says where an activity stands. */
  tag: '#F39927',
  category: '#FF9500',
  label: '#009922',
  veil: 'rgba(0,0,0,0.6)',
  /** Grounds of replays, one after the other. */
  replays: ['#3f5f88', '#7a4a55', '#4b6f5e', '#6d5c8a'],
  /** Ground of sums below an organisation's own figures. */
  sums: '#FAFAFB',
} as const;
