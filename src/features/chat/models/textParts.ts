/** A piece of a message: plain, or an address that a tap opens. */
interface TextPart {
  readonly text: string;
  /** With its scheme; nothing for plain text. */
  readonly address?: string;
}

// Each part has a greatest length. Otherwise a stranger's message could keep the app busy for minutes.
const mail = String.raw`[\p{L}\d._%+-]{1,64}@(?:[A-Za-z\d-]{1,63}\.){1,8}[A-Za-z]{2,63}`;
const ip = String.raw`\d{1,3}(?:\.\d{1,3}){3}`;
/** After a full stop people forget the blank: "late.Sorry" is no host, "LATE.EXAMPLE" may be one. */
const host = String.raw`(?:[\p{L}\d-]{1,63}\.){1,8}(?:\p{Ll}{2,63}|\p{Lu}{2,63})(?!\p{L})`;
const web = String.raw`[Hh][Tt][Tt][Pp][Ss]?:\/\/\S{1,2000}|(?:${ip}|${host})(?::\d{1,5})?(?:[/?#]\S{0,2000})?`;
const day = '(?:0?[1-9]|[12]\\d|3[01])';
const month = '(?:0?[1-9]|1[0-2])';
const date = String.raw`(?:(?:${day}[./-]${month}|${month}[./-]${day})[./-]\d{4}|\d{4}-${month}-${day})`;
/** One date, or from one to another. Their digits would do for a phone number, and a number may begin like a date. */
const dates = String.raw`${date}(?:[/-]${date})?(?![()/.-]?\d)`;
const phone = String.raw`\+?\(?\d[\d ()/.-]{5,18}\d`;

/** The one pattern that decides what can be tapped, and what a stranger's message hides. */
const link = new RegExp(String.raw`(?<![\p{L}\d@])(?:(${mail})|(${dates})|${web}|(${phone}))`, 'gu');

/** Stands at the end of a sentence, not of an address. */
const kSentenceEnd = /[.,;:!?)\]}'"»”’]+$/;
const kFewestDigits = 7;

function addressOf(text: string, isMail: boolean, isPhone: boolean): string | undefined {
  if (isMail) return `mailto:${encodeURI(text)}`;
  if (!isPhone) return /^https?:\/\//i.test(text) ? text : `https://${text}`;
  const digits = text.replaceAll(/\D/g, '');
  return digits.length >= kFewestDigits ? `tel:${text.startsWith('+') ? '+' : ''}${digits}` : undefined;
}

/** Web pages, mail addresses and phone numbers in a text, with what stands between them. */
export function textPartsOf(text: string): readonly TextPart[] {
  const parts: TextPart[] = [];
  let end = 0;
  // By number: matches of `matchAll` have no named groups on phones.
  for (const { 0: found, 1: toMail, 2: toDate, 3: toPhone, index } of text.matchAll(link)) {
    if (toDate) continue;
    const shown = found.replace(kSentenceEnd, '');
    const address = addressOf(shown, toMail !== undefined, toPhone !== undefined);
    if (!address) continue;
    if (index > end) parts.push({ text: text.slice(end, index) });
    parts.push({ text: shown, address });
    end = index + shown.length;
  }
  if (end < text.length) parts.push({ text: text.slice(end) });
  return parts;
}

export const hasLinks = (text: string): boolean => textPartsOf(text).some(({ address }) => address !== undefined);
