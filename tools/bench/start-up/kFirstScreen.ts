/** The mark in a page's time line. */
export const kFirstScreen = 'first screen';
