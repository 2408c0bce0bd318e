/*
 * Holds the words of the small daily board in six languages and gives out the table for one of
 * them, wrapped by fillGaps. The English table sets the keys, and the others are checked against
 * it.
 */
import type { Language } from '../../rules/letters';
import { fillGaps } from '../fillGaps';

/**
 * A text added here must be added to each table below, or the compiler complains. {0} marks where
 * a number goes: the boards left in boardsLeft, the day's points in goodbyeHint.
 */
const en = {
  name: 'Daily puzzle',
  hint: 'One word. Make it count!',
  boardsLeft: 'Boards left: {0}',
  next: 'Next board',
  goalReached: 'Goal reached! Your box is on its way',
  allPlayed: 'All boards played. New ones come at midnight',
  goodbye: 'See you tomorrow!',
  goodbyeHint: '{0} points: what a day!',
  home: 'To my games',
};
/**
 * Only the keys are checked, not the gaps: a translation that loses its {0} still compiles, and
 * its number has no place to go.
 */
type Texts = Readonly<Record<keyof typeof en, string>>;

/**
 * The gap may stand where the language wants it: "Noch {0} Bretter" has it in the middle, where
 * the English text has it at the end.
 */
const de: Texts = {
  name: 'Tagesrätsel',
  hint: 'Ein Wort. Mach was draus!',
  boardsLeft: 'Noch {0} Bretter',
  next: 'Nächstes Brett',
  goalReached: 'Ziel erreicht! Deine Wunderkiste kommt',
  allPlayed: 'Alles gespielt. Neue Bretter kommen um Mitternacht',
  goodbye: 'Bis morgen!',
  goodbyeHint: '{0} Punkte: Was für ein Tag!',
  home: 'Zu meinen Spielen',
};

const es: Texts = {
  name: 'Reto diario',
  hint: 'Una palabra. ¡Que cuente!',
  boardsLeft: 'Tableros: {0}',
  next: 'Otro tablero',
  goalReached: '¡Objetivo alcanzado! Tu caja está en camino',
  allPlayed: 'Ya está todo. A medianoche llegan tableros nuevos',
  goodbye: '¡Hasta mañana!',
  goodbyeHint: '{0} puntos: ¡vaya día!',
  home: 'A mis partidas',
};

const fr: Texts = {
  name: 'Défi du jour',
  hint: 'Un seul mot. Fais-en un beau !',
  boardsLeft: 'Plateaux : {0}',
  next: 'Plateau suivant',
  goalReached: 'Objectif atteint ! Ton coffre arrive',
  allPlayed: 'Tout est joué. De nouveaux plateaux arrivent à minuit',
  goodbye: 'À demain !',
  goodbyeHint: '{0} points : quelle journée !',
  home: 'À mes parties',
};

const it: Texts = {
  name: 'Sfida del giorno',
  hint: 'Una parola sola. Falla valere!',
  boardsLeft: 'Tabelloni: {0}',
  next: 'Prossimo tabellone',
  goalReached: 'Obiettivo raggiunto! Il forziere è in arrivo',
  allPlayed: 'Tutti giocati. A mezzanotte ne arrivano di nuovi',
  goodbye: 'A domani!',
  goodbyeHint: '{0} punti: che giornata!',
  home: 'Alle mie partite',
};

const pt: Texts = {
  name: 'Desafio do dia',
  hint: 'Uma palavra só. Faça valer!',
  boardsLeft: 'Tabuleiros: {0}',
  next: 'Próximo tabuleiro',
  goalReached: 'Meta alcançada! Seu baú está chegando',
  allPlayed: 'Tudo jogado. À meia-noite chegam novos tabuleiros',
  goodbye: 'Até amanhã!',
  goodbyeHint: '{0} pontos: que dia!',
  home: 'Ver minhas partidas',
};

/**
 * Keyed by Language, so a new language does not compile until it has a table here.
 */
const tables: Readonly<Record<Language, Texts>> = { en, de, es, fr, it, pt };

/** A text of the small board in the player's language. */
export const dailyTextIn = (language: Language) => fillGaps(tables[language]);
/**
 * The views receive this function as a prop and call it with a key and, where there is a gap, the
 * number: dailyText('boardsLeft', 2).
 */
export type DailyText = ReturnType<typeof dailyTextIn>;
