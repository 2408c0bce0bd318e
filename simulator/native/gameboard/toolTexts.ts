/*
 * Holds the names and messages of the tools that help players find words, in six languages. The
 * English table sets the keys, and a type derived from it binds the other five to the same set.
 * The record at the end joins them under their language codes, so that a reader picks a language
 * first and then a key. Nothing is computed or looked up with a fallback: the compiler is what
 * keeps the tables complete.
 */
import type { Language } from '../../rules/letters';

/**
 * The keys of this table are the keys of all the others. One added here stops the other five from
 * compiling until they have it too.
 */
const en = {
  heatMap: 'Heat map',
  finder: 'Word finder',
  swapPlus: 'Swap+',
  swapPlusHint: 'Other letters, and it’s still your turn.',
  supercharge: 'Supercharge',
  superchargeHint: 'Letters that go well together',
  needsNetwork: 'Swap+ needs a connection. Nothing was used.',
  hindsight: 'Hindsight',
  bestPossible: 'You could have played',
  foundBest: 'You found the best word there was!',
  tileBoost: 'Tile boost',
  meter: 'Word meter',
};
/**
 * The values are plain strings, since the English literals are widened. With "as const" and their
 * own types kept, a translation would have to equal the English text.
 */
type ToolTexts = Readonly<Record<keyof typeof en, string>>;

/**
 * The network message says "for this" where English names Swap+, so it needs to stand where the
 * tool is plain to see.
 */
const de: ToolTexts = {
  heatMap: 'Heatmap',
  finder: 'Wortfinder',
  swapPlus: 'Tausch+',
  swapPlusHint: 'Andere Buchstaben, und du bleibst am Zug.',
  supercharge: 'Superkraft',
  superchargeHint: 'Buchstaben, die gut zusammenpassen',
  needsNetwork: 'Dafür brauchst du eine Verbindung. Es wurde nichts verbraucht.',
  hindsight: 'Rückblick',
  bestPossible: 'Möglich gewesen wäre',
  foundBest: 'Du hast das beste Wort gefunden!',
  tileBoost: 'Stein-Boost',
  meter: 'Wortmesser',
};

const es: ToolTexts = {
  heatMap: 'Mapa de calor',
  finder: 'Buscapalabras',
  swapPlus: 'Cambio+',
  swapPlusHint: 'Otras letras, y sigue siendo tu turno.',
  supercharge: 'Supercarga',
  superchargeHint: 'Letras que se llevan bien',
  needsNetwork: 'Necesitas conexión. No se ha gastado nada.',
  hindsight: 'Retrospectiva',
  bestPossible: 'Podrías haber jugado',
  foundBest: '¡Encontraste la mejor palabra!',
  tileBoost: 'Superficha',
  meter: 'Medidor',
};

/**
 * Apostrophes here are the curly ones, which do not end a single-quoted string.
 */
const fr: ToolTexts = {
  heatMap: 'Carte de chaleur',
  finder: 'Cherche-mot',
  swapPlus: 'Échange+',
  swapPlusHint: 'D’autres lettres, et c’est toujours à toi.',
  supercharge: 'Supercharge',
  superchargeHint: 'Des lettres qui vont bien ensemble',
  needsNetwork: 'Il faut une connexion. Rien n’a été utilisé.',
  hindsight: 'Rétrospective',
  bestPossible: 'Tu aurais pu jouer',
  foundBest: 'Tu as trouvé le meilleur mot !',
  tileBoost: 'Lettre boostée',
  meter: 'Jauge de mots',
};

const it: ToolTexts = {
  heatMap: 'Mappa di calore',
  finder: 'Trovaparole',
  swapPlus: 'Scambio+',
  swapPlusHint: 'Altre lettere, e tocca ancora a te.',
  supercharge: 'Supercarica',
  superchargeHint: 'Lettere che stanno bene insieme',
  needsNetwork: 'Serve una connessione. Non hai consumato nulla.',
  hindsight: 'Senno di poi',
  bestPossible: 'Avresti potuto giocare',
  foundBest: 'Hai trovato la parola migliore!',
  tileBoost: 'Supertessera',
  meter: 'Misuratore',
};

const pt: ToolTexts = {
  heatMap: 'Mapa de calor',
  finder: 'Caça-palavra',
  swapPlus: 'Troca+',
  swapPlusHint: 'Outras letras, e ainda é a sua vez.',
  supercharge: 'Supercarga',
  superchargeHint: 'Letras que combinam bem',
  needsNetwork: 'É preciso conexão. Nada foi gasto.',
  hindsight: 'Retrospectiva',
  bestPossible: 'Você poderia ter jogado',
  foundBest: 'Você achou a melhor palavra!',
  tileBoost: 'Superpeça',
  meter: 'Medidor',
};

/** What helps players to find words. */
export const toolTexts: Readonly<Record<Language, ToolTexts>> = { en, de, es, fr, it, pt };
