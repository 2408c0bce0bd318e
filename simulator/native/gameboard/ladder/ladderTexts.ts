/*
 * Holds the wording around ladder games in six languages. The English table sets the keys, a type
 * derived from it binds the other tables to the same keys, and the last constant gathers them by
 * language. Numbers in braces mark where values go, and a bar parts the wording for one from the
 * wording for several.
 */
import type { Language } from '../../../rules/letters';

/**
 * In "beatenOf" the first value is how many are beaten and the second is the total: 3 and 10 give
 * "3 of 10 beaten". "moves" has no place for a number, while "movesLeft" carries its own.
 */
const en = {
  beat: 'You beat {0}!',
  secondStar: '{0} more point earns the second star|{0} more points earn the second star',
  thirdStar: '{0} more point earns the third star|{0} more points earn the third star',
  allStars: 'All three stars!',
  starsEarned: '{0} star|{0} stars',
  nextOnLadder: 'Next on the ladder',
  beatenOf: '{0} of {1} beaten',
  playBot: 'Play {0}',
  botAgain: '{0} again',
  tryAgain: 'Try again',
  toLadder: 'To the ladder',
  forTickets: 'for {0} ticket|for {0} tickets',
  moves: 'move|moves',
  movesLeft: '{0} move left|{0} moves left',
  outOfMoves: 'Out of moves',
};
/**
 * A key added to the English table must be added to each translation before the code type-checks.
 * Only the keys are compared: a lost placeholder or bar in a translation goes unnoticed by the
 * compiler.
 */
type LadderTexts = Readonly<Record<keyof typeof en, string>>;

/**
 * Placeholders may stand elsewhere than in English: "beat" opens with the name here.
 */
const de: LadderTexts = {
  beat: '{0} ist besiegt!',
  secondStar: 'Noch {0} Punkt bis zum zweiten Stern|Noch {0} Punkte bis zum zweiten Stern',
  thirdStar: 'Noch {0} Punkt bis zum dritten Stern|Noch {0} Punkte bis zum dritten Stern',
  allStars: 'Alle drei Sterne!',
  starsEarned: '{0} Stern|{0} Sterne',
  nextOnLadder: 'Als Nächstes',
  beatenOf: '{0} von {1} besiegt',
  playBot: 'Gegen {0}',
  botAgain: '{0} noch mal',
  tryAgain: 'Noch mal',
  toLadder: 'Zur Leiter',
  forTickets: 'für {0} Ticket|für {0} Tickets',
  moves: 'Zug|Züge',
  movesLeft: 'Noch {0} Zug|Noch {0} Züge',
  outOfMoves: 'Keine Züge mehr',
};

/**
 * The verb changes with the number too, "falta" or "faltan", which is why both sides of a bar hold
 * the whole sentence and not just the noun.
 */
const es: LadderTexts = {
  beat: '¡Has vencido a {0}!',
  secondStar: 'Te falta {0} punto para la segunda estrella|Te faltan {0} puntos para la segunda estrella',
  thirdStar: 'Te falta {0} punto para la tercera estrella|Te faltan {0} puntos para la tercera estrella',
  allStars: '¡Las tres estrellas!',
  starsEarned: '{0} estrella|{0} estrellas',
  nextOnLadder: 'Siguiente en la escalera',
  beatenOf: '{0} de {1} vencidos',
  playBot: 'Contra {0}',
  botAgain: '{0} otra vez',
  tryAgain: 'Otra vez',
  toLadder: 'A la escalera',
  forTickets: 'por {0} entrada|por {0} entradas',
  moves: 'jugada|jugadas',
  movesLeft: 'Queda {0} jugada|Quedan {0} jugadas',
  outOfMoves: 'Sin más jugadas',
};

/**
 * The apostrophes are typographic ones, which do not end a string in single quotes; a straight one
 * would have to be escaped.
 */
const fr: LadderTexts = {
  beat: 'Tu as battu {0} !',
  secondStar: 'Encore {0} point pour la deuxième étoile|Encore {0} points pour la deuxième étoile',
  thirdStar: 'Encore {0} point pour la troisième étoile|Encore {0} points pour la troisième étoile',
  allStars: 'Les trois étoiles !',
  starsEarned: '{0} étoile|{0} étoiles',
  nextOnLadder: 'Prochain sur l’échelle',
  beatenOf: '{0} sur {1} battus',
  playBot: 'Contre {0}',
  botAgain: 'Encore {0}',
  tryAgain: 'Réessayer',
  toLadder: 'À l’échelle',
  forTickets: 'pour {0} ticket|pour {0} tickets',
  moves: 'coup|coups',
  movesLeft: 'Encore {0} coup|Encore {0} coups',
  outOfMoves: 'Plus de coups',
};

/**
 * In "movesLeft" verb and noun both change, "Resta" or "Restano", whereas the star lines change
 * only the noun.
 */
const it: LadderTexts = {
  beat: 'Hai battuto {0}!',
  secondStar: 'Ancora {0} punto per la seconda stella|Ancora {0} punti per la seconda stella',
  thirdStar: 'Ancora {0} punto per la terza stella|Ancora {0} punti per la terza stella',
  allStars: 'Tutte e tre le stelle!',
  starsEarned: '{0} stella|{0} stelle',
  nextOnLadder: 'Il prossimo sulla scala',
  beatenOf: '{0} di {1} battuti',
  playBot: 'Contro {0}',
  botAgain: 'Ancora {0}',
  tryAgain: 'Riprova',
  toLadder: 'Alla scala',
  forTickets: 'per {0} biglietto|per {0} biglietti',
  moves: 'mossa|mosse',
  movesLeft: 'Resta {0} mossa|Restano {0} mosse',
  outOfMoves: 'Mosse finite',
};

/**
 * The star lines and "movesLeft" switch between "Falta" and "Faltam", so a change to one side of a
 * bar usually needs its match on the other.
 */
const pt: LadderTexts = {
  beat: 'Você venceu {0}!',
  secondStar: 'Falta {0} ponto para a segunda estrela|Faltam {0} pontos para a segunda estrela',
  thirdStar: 'Falta {0} ponto para a terceira estrela|Faltam {0} pontos para a terceira estrela',
  allStars: 'As três estrelas!',
  starsEarned: '{0} estrela|{0} estrelas',
  nextOnLadder: 'Próximo na escada',
  beatenOf: '{0} de {1} vencidos',
  playBot: 'Contra {0}',
  botAgain: '{0} de novo',
  tryAgain: 'Tentar de novo',
  toLadder: 'Para a escada',
  forTickets: 'por {0} ingresso|por {0} ingressos',
  moves: 'jogada|jogadas',
  movesLeft: 'Falta {0} jogada|Faltam {0} jogadas',
  outOfMoves: 'Acabaram as jogadas',
};

/**
 * The shorthand takes each constant's name as its key, so these names have to be the language
 * codes. A language added to the type must get its table here before this type-checks, so a lookup
 * by language needs no fallback.
 */
export const ladderTexts: Readonly<Record<Language, LadderTexts>> = { en, de, es, fr, it, pt };
