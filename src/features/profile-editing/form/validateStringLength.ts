/** What a field makes of its text, with the reason where that is wrong. */
export interface Validation {
  readonly isValid: boolean;
  readonly errorMessage?: string | undefined;
}
export type Validator = (text: string) => Validation;

/** In UTF-16 code units, as the server counts. Without `required` there may also be nothing. */
export function validateStringLength(
  text: string,
  min: number,
  max: number,
  message: string,
  required: boolean,
): Validation {
  const isValid = text === '' ? !required : text.length >= min && text.length <= max;
  return { isValid, errorMessage: isValid ? undefined : message };
}
