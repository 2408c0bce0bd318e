/*
 * Keeps one flat table of short texts per language, all under the same keys, and joins them in a
 * record by language code. The English table sets the keys, and the type of the other tables is
 * derived from it. Texts with numbers in braces are templates: nothing here fills them in, so
 * whoever looks one up has to put the values in.
 */
import type { Language } from '../../rules/letters';

/**
 * A number in braces names a value, not its place in the sentence. In across and down alike {1} is
 * the row and {2} the column, although down speaks the column first: with CAT, 3 and 5 it reads
 * “CAT, column 5, from row 3”.
 */
const en = {
  board: 'Board',
  square: 'row {0}, column {1}',
  start: 'start',
  DL: 'double letter',
  TL: 'triple letter',
  DW: 'double word',
  TW: 'triple word',
  across: '{0}, row {1}, from column {2}',
  down: '{0}, column {2}, from row {1}',
  laid: '{0} points for {1}',
  takeBack: '{0}, {1}, take back',
  goals: 'Goals',
  rack: 'Your letters',
  streak: 'Streak: {0}',
  wordsOnBoard: 'Words on the board',
};
/**
 * Takes only the keys from the English table and leaves the values as plain strings, so a
 * translation that lacks a key or adds one fails the type check.
 */
type SpokenTexts = Readonly<Record<keyof typeof en, string>>;

/**
 * A translation may move the placeholders about but must keep their numbers, which the type does
 * not check.
 */
const de: SpokenTexts = {
  board: 'Spielbrett',
  square: 'Reihe {0}, Spalte {1}',
  start: 'Start',
  DL: 'doppelter Buchstabenwert',
  TL: 'dreifacher Buchstabenwert',
  DW: 'doppelter Wortwert',
  TW: 'dreifacher Wortwert',
  across: '{0}, Reihe {1}, ab Spalte {2}',
  down: '{0}, Spalte {2}, ab Reihe {1}',
  laid: '{0} Punkte für {1}',
  takeBack: '{0}, {1}, zurücknehmen',
  goals: 'Ziele',
  rack: 'Deine Buchstaben',
  streak: 'Serie: {0}',
  wordsOnBoard: 'Wörter auf dem Brett',
};

const es: SpokenTexts = {
  board: 'Tablero',
  square: 'fila {0}, columna {1}',
  start: 'inicio',
  DL: 'doble letra',
  TL: 'triple letra',
  DW: 'doble palabra',
  TW: 'triple palabra',
  across: '{0}, fila {1}, desde la columna {2}',
  down: '{0}, columna {2}, desde la fila {1}',
  laid: '{0} puntos por {1}',
  takeBack: '{0}, {1}, recoger',
  goals: 'Objetivos',
  rack: 'Tus letras',
  streak: 'Racha: {0}',
  wordsOnBoard: 'Palabras en el tablero',
};

const fr: SpokenTexts = {
  board: 'Plateau',
  square: 'ligne {0}, colonne {1}',
  start: 'départ',
  DL: 'lettre compte double',
  TL: 'lettre compte triple',
  DW: 'mot compte double',
  TW: 'mot compte triple',
  across: '{0}, ligne {1}, dès la colonne {2}',
  down: '{0}, colonne {2}, dès la ligne {1}',
  laid: '{0} points pour {1}',
  takeBack: '{0}, {1}, reprendre',
  goals: 'Objectifs',
  rack: 'Tes lettres',
  streak: 'Série : {0}',
  wordsOnBoard: 'Mots sur le plateau',
};

const it: SpokenTexts = {
  board: 'Tabellone',
  square: 'riga {0}, colonna {1}',
  start: 'partenza',
  DL: 'lettera doppia',
  TL: 'lettera tripla',
  DW: 'parola doppia',
  TW: 'parola tripla',
  across: '{0}, riga {1}, dalla colonna {2}',
  down: '{0}, colonna {2}, dalla riga {1}',
  laid: '{0} punti per {1}',
  takeBack: '{0}, {1}, riprendi',
  goals: 'Obiettivi',
  rack: 'Le tue lettere',
  streak: 'Serie: {0}',
  wordsOnBoard: 'Parole sul tabellone',
};

const pt: SpokenTexts = {
  board: 'Tabuleiro',
  square: 'linha {0}, coluna {1}',
  start: 'início',
  DL: 'letra dupla',
  TL: 'letra tripla',
  DW: 'palavra dupla',
  TW: 'palavra tripla',
  across: '{0}, linha {1}, a partir da coluna {2}',
  down: '{0}, coluna {2}, a partir da linha {1}',
  laid: '{0} pontos por {1}',
  takeBack: '{0}, {1}, recolher',
  goals: 'Metas',
  rack: 'Suas letras',
  streak: 'Sequência: {0}',
  wordsOnBoard: 'Palavras no tabuleiro',
};

/** What a screen reader says of the board, where others see it. */
export const spokenTexts: Readonly<Record<Language, SpokenTexts>> = { en, de, es, fr, it, pt };
