const email =
  /^(([^<>()[\]\\.,;:\s@"]+(\.[^<>()[\]\\.,;:\s@"]+)*)|(".+"))@((\[[0-9]{1,3}\.[0-9]{1,3}\.[0-9]{1,3}\.[0-9]{1,3}\])|(([a-zA-Z\-0-9]+\.)+[a-zA-Z]{2,}))$/;

export const validateEmail = (text: string): boolean => email.test(text);

export const isStringNonEmpty = (value: unknown): value is string => typeof value === 'string' && value.trim() !== '';

/** The pieces of a localised text, with what `render` draws in place of each marker. */
export const replaceString = <Element>(text: string, marker: string, render: () => Element): (string | Element)[] =>
  text.split(marker).flatMap((piece, index) => (index === 0 ? [piece] : [render(), piece]));
