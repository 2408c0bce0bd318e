/*
 * Keeps the wheel's texts and finds one by key, language and number. `textsIn` settles the
 * language once and returns a function; that one has `localised` take the chosen text apart, picks
 * the language's entry and puts the number in.
 */
import { localised } from '../../server/localised';

/** Each text in all languages, as `localised` takes it. */
const texts = {
  puzzle: 'Puzzle %d|Puzle %d|Énigme %d|Rätsel %d|Enigma %d|Enigma %d',
  bonus: 'Bonus puzzle %d|Puzle extra %d|Énigme bonus %d|Bonusrätsel %d|Enigma bonus %d|Enigma bônus %d',
  hours: 'in %d h|en %d h|dans %d h|in %d Std.|tra %d h|em %d h',
  minutes: 'in %d min|en %d min|dans %d min|in %d Min.|tra %d min|em %d min',
  solved: 'Solved!|¡Resuelto!|Résolu !|Gelöst!|Risolto!|Resolvido!',
  tutorial:
    'Draw a line from letter to letter. Find all the words that fit above!|Traza una línea de letra en letra. ¡Encuentra todas las palabras de arriba!|Trace une ligne de lettre en lettre. Trouve tous les mots du haut !|Zieh eine Linie von Buchstabe zu Buchstabe. Finde alle Wörter, die oben fehlen!|Traccia una linea da una lettera all’altra. Trova tutte le parole in alto!|Trace uma linha de letra em letra. Ache todas as palavras de cima!',
  begin: 'Let’s go!|¡Vamos!|C’est parti !|Los geht’s!|Via!|Vamos lá!',
  over: 'The wheel has stopped. All that you solved counts.|La rueda se ha parado. Todo lo que resolviste cuenta.|La roue s’est arrêtée. Tout ce que tu as résolu compte.|Das Rad steht still. Alles, was du gelöst hast, zählt.|La ruota si è fermata. Tutto ciò che hai risolto conta.|A roda parou. Tudo o que você resolveu conta.',
  lost: 'The wheel is out of reach. Please try again later.|No podemos llegar a la rueda. Inténtalo más tarde.|La roue est injoignable. Réessaie plus tard.|Das Rad ist gerade nicht zu erreichen. Versuch es später noch mal.|La ruota non è raggiungibile. Riprova più tardi.|Não conseguimos chegar à roda. Tente mais tarde.',
  close: 'Close|Cerrar|Fermer|Schließen|Chiudi|Fechar',
  hint: 'Hint|Pista|Indice|Tipp|Aiuto|Dica',
  mix: 'Mix the letters|Mezclar las letras|Mélanger les lettres|Buchstaben mischen|Mescola le lettere|Misturar as letras',
} as const;

/** `%d` becomes the number. */
export const textsIn = (locale: string) => {
  // Regions are dropped: 'pt-BR' and 'pt-PT' both look for 'pt'.
  const language = locale.slice(0, 2);
  return (key: keyof typeof texts, count = 0): string => {
    const all = localised(texts[key]);
    // A language without an entry gets the English text. Just the first `%d` is replaced, so a
    // text may hold one number at most: 'in %d Std.' with 3 becomes 'in 3 Std.'. Texts without
    // `%d` ignore the count, while one that has it shows 0 if the caller leaves the count out.
    return (all[language] ?? all['en']!).replace('%d', String(count));
  };
};
