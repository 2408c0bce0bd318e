/*
 * Holds the wording of the rivals screens in six languages. The English table sets the keys, a
 * type taken from it binds the other five tables to the same keys, and the exported record picks a
 * table by language.
 */
import type { Language } from '../../rules/letters';

/**
 * Has no type annotation because RivalsTexts is made from its keys: a key added here stops the
 * build until the other tables have it too. `{0}` marks the place of a name or number, and
 * secondsLeft carries the form for one before the bar and the form for more after it.
 */
const en = {
  waits: '{0} waits',
  forYourTile: 'for your tile',
  takesTile: '{0} takes a tile',
  secondsLeft: '{0} second left|{0} seconds left',
  newRival: 'New rival',
  toGames: 'Lobby',
};
/**
 * Only the keys are bound to English; the values may be any string.
 */
type RivalsTexts = Readonly<Record<keyof typeof en, string>>;

const de: RivalsTexts = {
  waits: '{0} wartet',
  forYourTile: 'auf deinen Stein',
  takesTile: '{0} nimmt einen Stein',
  secondsLeft: 'Noch {0} Sekunde|Noch {0} Sekunden',
  newRival: 'Neuer Gegner',
  toGames: 'Lobby',
};

const es: RivalsTexts = {
  waits: '{0} espera',
  forYourTile: 'tu ficha',
  takesTile: '{0} elige una ficha',
  secondsLeft: 'Queda {0} segundo|Quedan {0} segundos',
  newRival: 'Otro rival',
  toGames: 'Sala',
};

const fr: RivalsTexts = {
  waits: '{0} attend',
  forYourTile: 'ta lettre',
  takesTile: '{0} prend une lettre',
  secondsLeft: 'Encore {0} seconde|Encore {0} secondes',
  newRival: 'Autre rival',
  toGames: 'Salon',
};

const it: RivalsTexts = {
  waits: '{0} aspetta',
  forYourTile: 'la tua tessera',
  takesTile: '{0} prende una tessera',
  secondsLeft: 'Ancora {0} secondo|Ancora {0} secondi',
  newRival: 'Altro rivale',
  toGames: 'Sala',
};

const pt: RivalsTexts = {
  waits: '{0} espera',
  forYourTile: 'a sua peça',
  takesTile: '{0} escolhe uma peça',
  secondsLeft: 'Falta {0} segundo|Faltam {0} segundos',
  newRival: 'Outro rival',
  toGames: 'Sala',
};

/**
 * A record over Language wants a table for each member of that type, so a language added there
 * does not compile until it has its texts here.
 */
export const rivalsTexts: Readonly<Record<Language, RivalsTexts>> = { en, de, es, fr, it, pt };
