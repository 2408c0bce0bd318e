/*
 * Puts a heading and a paragraph on the page in the player's language. Both go through `write`,
 * which also sets the document's language and takes the title from `h1`; a selector without an
 * element on the page would make it throw.
 */
import { write } from './say';

write({
  h1: 'What comes of it|Lo que hacemos con ello|Ce que ça permet|Was daraus wird|Che cosa ne nasce|O que isso rende',
  p: 'Four people look after the dictionary. They have read 1,200 letters from players this year, and answered them all.|Cuatro personas cuidan del diccionario. Este año han leído 1200 cartas de jugadores y las han respondido todas.|Quatre personnes veillent sur le dictionnaire. Cette année, elles ont lu 1200 lettres de joueurs et répondu à toutes.|Vier Menschen kümmern sich um das Wörterbuch. Sie haben in diesem Jahr 1200 Briefe von Spielern gelesen und alle beantwortet.|Quattro persone si prendono cura del dizionario. Quest’anno hanno letto 1200 lettere di giocatori e risposto a tutte.|Quatro pessoas cuidam do dicionário. Este ano leram 1200 cartas de jogadores e responderam a todas.',
});
