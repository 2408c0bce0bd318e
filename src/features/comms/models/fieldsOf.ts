import type { Json } from '@/core/model/mapping';
import { isHexColour, sanitizeColor } from '@/core/utils/colours';

type Loose<Value> = Value extends null
  ? Value | string
  : Value extends number
    ? number
    : Value extends boolean
      ? boolean
      : string;

/** The fields that a default names, each as sent where that is of the default's type. One that is sent as null stays null. */
export function fieldsOf<const Defaults extends object>(
  defaults: Defaults,
  given: Json,
): { readonly [Name in keyof Defaults]: Loose<Defaults[Name]> | null } {
  const read = (name: string) => {
    const { [name]: value } = given;
    if (value === null) return null;
    const usual = defaults[name as keyof Defaults];
    return typeof value === (usual === null ? 'string' : typeof usual) ? value : usual;
  };
  return Object.fromEntries(Object.keys(defaults).map(name => [name, read(name)])) as ReturnType<
    typeof fieldsOf<Defaults>
  >;
}

const named: readonly string[] = ['white', 'black', 'transparent'];

/** A colour as pages are sent it: besides digits they use some names. */
export function pageColour<Fallback>(colour: string | null | undefined, fallback: Fallback) {
  if (colour && (named.includes(colour) || isHexColour(colour))) return colour;
  return sanitizeColor(colour, fallback, 'CommsChannelScreen');
}
