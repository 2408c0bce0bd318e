/*
 * Holds the wording of the word wheel and turns it into one object for each language. A text keeps
 * its six versions in one string, parted by bars and in the same order throughout: English,
 * Spanish, French, German, Italian, Portuguese. The tables are turned round once, when the module
 * loads, from text by language to language by text. The challenge planned in plannedWheel.ts
 * carries both results, one as its texts and the other, as JSON, in its goal.
 */
import { localised } from '../localised';

/** What a wheel says, in all languages. Placeholders are filled by the app. */
const texts = {
  title: 'Word wheel|Rueda de palabras|Roue des mots|Wortrad|Ruota delle parole|Roda de palavras',
  message_intro_message:
    'Find all words of %d wheels|Encuentra las palabras de %d ruedas|Trouve les mots de %d roues|Finde alle Wörter auf %d Rädern|Trova le parole di %d ruote|Ache as palavras de %d rodas',
  message_single_puzzle_available_in:
    'Puzzle %1$d opens in %2$s|El puzle %1$d se abre en %2$s|L’énigme %1$d ouvre dans %2$s|Rätsel %1$d öffnet in %2$s|L’enigma %1$d si apre tra %2$s|O enigma %1$d abre em %2$s',
  message_multiple_puzzles_available_in:
    'Puzzles %1$d to %2$d open in %3$s|Los puzles %1$d a %2$d se abren en %3$s|Les énigmes %1$d à %2$d ouvrent dans %3$s|Rätsel %1$d bis %2$d öffnen in %3$s|Gli enigmi da %1$d a %2$d si aprono tra %3$s|Os enigmas %1$d a %2$d abrem em %3$s',
  message_single_available_puzzle:
    'Puzzle %d is open|Puzle %d abierto|Énigme %d ouverte|Rätsel %d ist offen|Enigma %d aperto|Enigma %d aberto',
  message_multiple_available_puzzles:
    'Puzzles %1$d–\u2060%2$d are open|Puzles %1$d–\u2060%2$d abiertos|Énigmes %1$d–\u2060%2$d ouvertes|Rätsel %1$d–\u2060%2$d sind offen|Enigmi %1$d–\u2060%2$d aperti|Enigmas %1$d–\u2060%2$d abertos',
  message_puzzle_in_progress:
    'Go on with puzzle %d|Sigue con el puzle %d|Continue l’énigme %d|Weiter mit Rätsel %d|Continua l’enigma %d|Continue o enigma %d',
  message_event_completed:
    'You solved all wheels|Resolviste todas las ruedas|Tu as résolu toutes les roues|Du hast alle Räder gelöst|Hai risolto tutte le ruote|Você resolveu todas as rodas',
  action_button_new: 'New puzzles|Puzles nuevos|Nouvelles énigmes|Neue Rätsel|Nuovi enigmi|Enigmas novos',
  action_button_play: 'Play|Jugar|Jouer|Spielen|Gioca|Jogar',
  action_button_unlock: 'Open more|Abrir más|En ouvrir d’autres|Weitere öffnen|Aprine altri|Abrir mais',
  action_button_bonus: 'Bonus|Extra|Bonus|Bonus|Bonus|Bônus',
  message_free_bonus_available:
    'Bonus puzzles for you, for free|Puzles extra para ti, gratis|Des énigmes bonus pour toi, offertes|Bonusrätsel für dich, geschenkt|Enigmi bonus per te, gratis|Enigmas bônus para você, de graça',
  message_bonus_puzzles:
    'More wheels are ready|Hay más ruedas listas|D’autres roues sont prêtes|Weitere Räder stehen bereit|Altre ruote sono pronte|Mais rodas estão prontas',
  message_single_available_bonus_puzzle:
    'Bonus puzzle %d is waiting|El puzle extra %d te espera|L’énigme bonus %d t’attend|Bonusrätsel %d wartet auf dich|L’enigma bonus %d ti aspetta|O enigma bônus %d espera por você',
  message_multiple_available_bonus_puzzles:
    'Bonus puzzles %1$d to %2$d are waiting|Los puzles extra %1$d a %2$d te esperan|Les énigmes bonus %1$d à %2$d t’attendent|Bonusrätsel %1$d bis %2$d warten auf dich|Gli enigmi bonus da %1$d a %2$d ti aspettano|Os enigmas bônus %1$d a %2$d esperam por você',
  message_bonus_puzzle_in_progress:
    'Go on with bonus puzzle %d|Sigue con el puzle extra %d|Continue l’énigme bonus %d|Weiter mit Bonusrätsel %d|Continua l’enigma bonus %d|Continue o enigma bônus %d',
  confirmation_dialog_cta_watch: 'Watch|Ver|Regarder|Ansehen|Guarda|Assistir',
  confirmation_dialog_cta_confirm: 'Open|Abrir|Ouvrir|Öffnen|Apri|Abrir',
  confirmation_dialog_cancel_advance: 'I’ll wait|Esperaré|Je vais attendre|Ich warte|Aspetterò|Vou esperar',
  confirmation_dialog_cancel_bonus: 'Not now|Ahora no|Pas maintenant|Nicht jetzt|Non ora|Agora não',
} as const;

/**
 * Kept apart from the texts above because they end up one level deeper, under web_view. The
 * countdown names only %3$s, the third value it is given, so the number must stay although no
 * first or second value appears. The bonus keys repeat the words of the plain ones, and a change
 * to one does not reach the other.
 */
const pageTexts = {
  cta_text: 'Play|Jugar|Jouer|Spielen|Gioca|Jogar',
  cta_text_in_progress: 'Continue|Continuar|Continuer|Weiterspielen|Continua|Continuar',
  completed_cta_text: 'Great!|¡Genial!|Super !|Super!|Fantastico!|Ótimo!',
  cta_text_bonus: 'Play|Jugar|Jouer|Spielen|Gioca|Jogar',
  cta_text_bonus_in_progress: 'Continue|Continuar|Continuer|Weiterspielen|Continua|Continuar',
  puzzle_available_countdown:
    'Free in %3$s|Gratis en %3$s|Offert dans %3$s|Gratis in %3$s|Gratis tra %3$s|Grátis em %3$s',
} as const;

/**
 * The number comes first in all six versions, so a single %d without a position is enough.
 */
const completion =
  '%d wheels solved. The gold box is yours!|%d ruedas resueltas. ¡La caja de oro es tuya!|%d roues résolues. Le coffre d’or est à toi !|%d Räder gelöst. Die Goldkiste gehört dir!|%d ruote risolte. Il forziere d’oro è tuo!|%d rodas resolvidas. O baú de ouro é seu!';

/**
 * The title decides which languages there are for all the texts. A version that another text lacks
 * would come out as undefined, and JSON.stringify drops such a key without a word.
 */
const languages = Object.keys(localised(texts.title));

/**
 * Picks one language out of a whole table and keeps the keys: for German, pageTexts gives
 * completed_cta_text as 'Super!'.
 */
const inLanguage = (language: string, all: Readonly<Record<string, string>>) =>
  Object.fromEntries(Object.entries(all).map(([key, text]) => [key, localised(text)[language]]));

/**
 * Calls the reader once for each language and files what it returns under that language. It needs
 * the list above, so calls to it must stand below that list: a const cannot be read before its
 * line has run.
 */
const byLanguage = (read: (language: string) => object) =>
  Object.fromEntries(languages.map(language => [language, read(language)]));

/**
 * The general texts lie flat beside web_view. That key is written last and would replace a text of
 * the same name. All planned wheels share this one object, so changing it through one challenge
 * changes it for the others.
 */
export const wheelTexts = byLanguage(language => ({
  ...inLanguage(language, texts),
  web_view: inLanguage(language, pageTexts),
}));

/**
 * Has the same outer shape, with a single key inside each language.
 */
export const completionTexts = byLanguage(language => inLanguage(language, { completion_text: completion }));
