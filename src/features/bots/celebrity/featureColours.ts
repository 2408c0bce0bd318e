/** Of the bar that counts wins against a famous bot. */
export const CelebribotColors = {
  fillDone: ['#AFC972', '#87AD3F'],
} as const;
