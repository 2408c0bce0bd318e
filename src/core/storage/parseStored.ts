/** What a stored text stands for. One that is no JSON stays a text, which no store accepts as its state. */
export const parseStored = (text: string | null | undefined): unknown => {
  if (text == null) return null;
  try {
    return JSON.parse(text);
  } catch {
    return text;
  }
};
