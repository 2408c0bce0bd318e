/** A text without the marks of the parts that stand out or can be pressed: to hear, or where all of it looks the same. */
export const withoutMarks = (text: string): string => text.replace(/<\/?[ab]>/g, '');
