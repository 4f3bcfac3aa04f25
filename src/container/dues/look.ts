/** Colours and letter sizes that only paying has. */
export const look = {
  key: '#1677FF',
  keyGround: '#E8EAEE',
  chosenMonth: '#FFF4F3',
  /** The amount to pay. */
  amountSize: 36,
  /** Keys, months, and the hint in an empty amount. */
  digitSize: 20,
} as const;
