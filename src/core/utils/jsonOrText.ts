/** What a text stands for in JSON. One that is no JSON stays a text; for a missing one there is null. */
export const jsonOrText = (text: string | null | undefined): unknown => {
  if (text == null) return null;
  try {
    return JSON.parse(text);
  } catch {
    return text;
  }
};
