import './coreTexts';
import { countShouldBePlural } from './plural';
import { translation } from './translations';

export type LocOptions = {
  /** Chooses between the singular and the plural text. */
  readonly count?: number;
  /** Shown where no text has the key. */
  readonly defaultValue?: string;
  /** Any other value fills its placeholder: `%{name}`. */
  readonly [name: string]: string | number | undefined;
};

/**
 * The text of a key in the player's language. Placeholders like `%s` and `%1$s` stay, for `sprintf` to fill.
 * Observers that call it are drawn again when the device changes its language.
 */
export function loc(key: string, options: LocOptions = { count: 1 }): string {
  const plural = countShouldBePlural(options.count) ? translation(`${key}_plural`) : undefined;
  return fillNamed(plural ?? translation(key) ?? options.defaultValue ?? key, options);
}

/** Puts the options' values where a text names them. */
export const fillNamed = (text: string, options: LocOptions): string =>
  text.includes('%{')
    ? text.replace(/%\{(\w+)\}/g, (placeholder, name: string) => String(options[name] ?? placeholder))
    : text;
