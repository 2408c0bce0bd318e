/*
 * Keeps the short hints that the board gives a player, one table per language under the same keys,
 * joined at the end in a record by language code. The English table sets the keys, and the type of
 * the other five is derived from it. The texts are finished and have no placeholders, so a reader
 * looks one up by language and key and can show it as it stands. Nothing here decides when a hint
 * is due.
 */
import type { Language } from '../../rules/letters';

/**
 * Heat map, swap plus and hindsight have two texts each: the plain key says what the tool does,
 * and the key ending in Left reminds the player that some are still there. So tipHeatMap explains
 * the map, while tipHeatMapLeft opens with the question that a map would answer. The reminders
 * name no amount, as there is no placeholder for one. Apostrophes are typographic throughout,
 * since a straight one would end the single-quoted string.
 */
const en = {
  tipFinder: 'Stuck? The word finder shows you a word.',
  tipSwapPlus: 'Swap+ gives you other letters, and it’s still your turn.',
  tipHeatMap: 'The heat map shows where your letters fit.',
  tipHindsight: 'Hindsight shows the best word you could have played.',
  tipHeatMapLeft: 'Where do your letters fit? You still have heat maps.',
  tipSwapPlusLeft: 'Don’t like your letters? You still have swap plus.',
  tipHindsightLeft: 'Was there a better word? You still have hindsight.',
  tipDictionary: 'What does that word mean? Tap it on the board, or look it up here.',
  tipMore: 'Here you choose your tiles, or give up the game.',
  tipTiles: 'You have tiles of your own: choose here which ones you play with.',
  tipSolo: 'This is practice: take all the time you like.',
  tipMatch: 'The first team to reach this goal wins. Every word counts!',
  tipMatchWords: 'Short words get you there, too: don’t wait for the perfect one.',
  meterIsNew: 'New: see how strong your word is',
  meterIsOff: 'How strong is that word? Ask the meter',
};
/**
 * Only the keys are fixed, while the values may be any string: a hint added to the English table
 * fails the type check until each translation has it, and a misspelt key is refused as well.
 */
type TipTexts = Readonly<Record<keyof typeof en, string>>;

/**
 * Tausch+, Heatmap and Rückblick return in the Left texts, so a tool has to be renamed in both
 * places. The player is du, but tipMatchWords changes to euch for the goal, which belongs to the
 * whole team.
 */
const de: TipTexts = {
  tipFinder: 'Keine Idee? Der Wortfinder zeigt dir ein Wort.',
  tipSwapPlus: 'Tausch+ gibt dir andere Buchstaben, und du bleibst dran.',
  tipHeatMap: 'Die Heatmap zeigt, wo deine Buchstaben passen.',
  tipHindsight: 'Der Rückblick zeigt das beste Wort, das du hättest legen können.',
  tipHeatMapLeft: 'Wo passen deine Buchstaben? Du hast noch Heatmaps.',
  tipSwapPlusLeft: 'Schlechte Buchstaben? Du hast noch Tausch+.',
  tipHindsightLeft: 'Gab es ein besseres Wort? Du hast noch Rückblicke.',
  tipDictionary: 'Was heißt das? Tippe das Wort auf dem Brett an, oder schlag es hier nach.',
  tipMore: 'Hier wählst du deine Steine oder gibst das Spiel auf.',
  tipTiles: 'Du hast eigene Steine: Wähle hier, mit welchen du spielst.',
  tipSolo: 'Das ist nur Übung: Lass dir alle Zeit der Welt.',
  tipMatch: 'Wer zuerst dieses Ziel erreicht, gewinnt. Jedes Wort zählt!',
  tipMatchWords: 'Auch kurze Wörter bringen euch ans Ziel: Warte nicht auf das perfekte.',
  meterIsNew: 'Neu: So stark ist dein Wort',
  meterIsOff: 'Wie stark ist das Wort? Frag den Messer',
};

/**
 * Questions and exclamations need their opening mark too, also in the middle of a text: in
 * tipMatch it stands before the second sentence only. Fichas are the tiles that a player picks,
 * letras the letters in hand.
 */
const es: TipTexts = {
  tipFinder: '¿Sin ideas? El buscapalabras te enseña una palabra.',
  tipSwapPlus: 'Cambio+ te da otras letras, y sigue siendo tu turno.',
  tipHeatMap: 'El mapa de calor muestra dónde encajan tus letras.',
  tipHindsight: 'La retrospectiva muestra la mejor palabra que podías jugar.',
  tipHeatMapLeft: '¿Dónde encajan tus letras? Aún te quedan mapas de calor.',
  tipSwapPlusLeft: '¿No te gustan tus letras? Aún te queda Cambio+.',
  tipHindsightLeft: '¿Había una palabra mejor? Aún te quedan retrospectivas.',
  tipDictionary: '¿Qué significa? Toca la palabra en el tablero o búscala aquí.',
  tipMore: 'Aquí eliges tus fichas o abandonas la partida.',
  tipTiles: 'Tienes fichas propias: elige aquí con cuáles juegas.',
  tipSolo: 'Esto es práctica: tómate todo el tiempo que quieras.',
  tipMatch: 'Gana quien llegue antes a esta meta. ¡Cada palabra cuenta!',
  tipMatchWords: 'Las palabras cortas también suman: no esperes a la perfecta.',
  meterIsNew: 'Nuevo: mira la fuerza de tu palabra',
  meterIsOff: '¿Qué fuerza tiene? Pregunta al medidor',
};

/**
 * French sets a space before a question mark, an exclamation mark and a colon, which has to stay
 * when a text is edited. Lettres serves both for the letters in hand and for the tiles chosen in
 * tipMore and tipTiles, where the other languages have a separate word.
 */
const fr: TipTexts = {
  tipFinder: 'En panne d’idées ? Le cherche-mot te montre un mot.',
  tipSwapPlus: 'Échange+ te donne d’autres lettres, et c’est toujours ton tour.',
  tipHeatMap: 'La carte de chaleur montre où tes lettres peuvent aller.',
  tipHindsight: 'La rétrospective montre le meilleur mot que tu pouvais jouer.',
  tipHeatMapLeft: 'Où vont tes lettres ? Il te reste des cartes de chaleur.',
  tipSwapPlusLeft: 'Tes lettres ne te plaisent pas ? Il te reste Échange+.',
  tipHindsightLeft: 'Y avait-il mieux ? Il te reste des rétrospectives.',
  tipDictionary: 'Que veut dire ce mot ? Touche-le sur le plateau, ou cherche-le ici.',
  tipMore: 'Ici tu choisis tes lettres, ou tu abandonnes la partie.',
  tipTiles: 'Tu as tes propres lettres : choisis ici celles avec lesquelles tu joues.',
  tipSolo: 'Ce n’est qu’un entraînement : prends tout ton temps.',
  tipMatch: 'Qui atteint ce but en premier gagne. Chaque mot compte !',
  tipMatchWords: 'Les mots courts comptent aussi : n’attends pas le mot parfait.',
  meterIsNew: 'Nouveau : la force de ton mot',
  meterIsOff: 'Ton mot est fort ? Demande à la jauge',
};

/**
 * Senno di poi has no plural in use, so tipHindsightLeft says that the player still has it, where
 * tipHeatMapLeft can speak of several maps.
 */
const it: TipTexts = {
  tipFinder: 'Nessuna idea? Il trovaparole ti mostra una parola.',
  tipSwapPlus: 'Scambio+ ti dà altre lettere, e tocca ancora a te.',
  tipHeatMap: 'La mappa di calore mostra dove stanno bene le tue lettere.',
  tipHindsight: 'Il senno di poi mostra la parola migliore che potevi giocare.',
  tipHeatMapLeft: 'Dove stanno le tue lettere? Hai ancora mappe di calore.',
  tipSwapPlusLeft: 'Non ti piacciono le tue lettere? Hai ancora Scambio+.',
  tipHindsightLeft: 'C’era una parola migliore? Hai ancora il senno di poi.',
  tipDictionary: 'Che cosa vuol dire? Tocca la parola sul tabellone o cercala qui.',
  tipMore: 'Qui scegli le tue tessere o abbandoni la partita.',
  tipTiles: 'Hai tessere tutte tue: scegli qui con quali giocare.',
  tipSolo: 'È solo allenamento: prenditi tutto il tempo che vuoi.',
  tipMatch: 'Vince chi arriva per primo a questo traguardo. Ogni parola conta!',
  tipMatchWords: 'Anche le parole corte contano: non aspettare quella perfetta.',
  meterIsNew: 'Nuovo: ecco quanto è forte la parola',
  meterIsOff: 'È forte? Chiedilo al misuratore',
};

/**
 * The player is você, with verbs in the third person, unlike the tu forms of the Spanish, French
 * and Italian tables: toque and procure in tipDictionary, for example. A new text has to keep to
 * that form.
 */
const pt: TipTexts = {
  tipFinder: 'Sem ideias? O caça-palavra mostra uma palavra para você.',
  tipSwapPlus: 'Troca+ dá outras letras, e a vez continua sendo sua.',
  tipHeatMap: 'O mapa de calor mostra onde suas letras cabem.',
  tipHindsight: 'A retrospectiva mostra a melhor palavra que você podia jogar.',
  tipHeatMapLeft: 'Onde cabem suas letras? Você ainda tem mapas de calor.',
  tipSwapPlusLeft: 'Não gostou das letras? Você ainda tem Troca+.',
  tipHindsightLeft: 'Havia palavra melhor? Você ainda tem retrospectivas.',
  tipDictionary: 'O que significa? Toque na palavra no tabuleiro ou procure aqui.',
  tipMore: 'Aqui você escolhe suas peças ou desiste do jogo.',
  tipTiles: 'Você tem peças só suas: escolha aqui com quais jogar.',
  tipSolo: 'Isto é só treino: leve o tempo que quiser.',
  tipMatch: 'Vence quem chegar primeiro a esta meta. Cada palavra conta!',
  tipMatchWords: 'Palavras curtas também contam: não espere pela perfeita.',
  meterIsNew: 'Novo: veja a força da sua palavra',
  meterIsOff: 'É forte? Pergunte ao medidor',
};

/** What the board says about itself, one thing at a time. */
export const tipTexts: Readonly<Record<Language, TipTexts>> = { en, de, es, fr, it, pt };
