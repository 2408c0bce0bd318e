/*
 * Decides whether a rack is good enough for a first move. It needs at least two vowels or blanks,
 * and one of the language's short words must be spelled from its tiles alone, without regard to
 * the board.
 */
import { kBlank, type Language } from './letters';

/** Short everyday words. Between them they fit most racks. */
export const firstWords: Readonly<Record<Language, readonly string[]>> = {
  en: words('it is in on or at so to do go he we me be my us as an if no tea sea ear oil air one two you lie'),
  de: words(`ei au see tee ton art ehe tun alt rad öl rum neun elf sir los ruf mai name uni bar ohr uhr akt kern fan
    euro narr gut tor hut eis bär zug auto igel nase ente insel laub seil`),
  es: words('os en el ta da ir me no es era al oro su de ya sol mar luz pan uva ojo te la'),
  fr: words('ai et or en au se ce on il sa de si me tu ma le ami eau roi mer'),
  it: words(`te no sai rio era di ali oca nei ala eco ago oro uso zia vie olio tiri san ora aria zio case tipi uva luna
    mare sole pane pelo auto vino neve pera`),
  pt: words('ao eu ai ar oi te ir um si sol mar uva rei pai lei de me os se'),
};

/**
 * Has to stay a function declaration, because the table above calls it while the module loads.
 * Space around a text would add an empty word, which every rack can spell.
 */
function words(text: string): readonly string[] {
  return text.toUpperCase().split(/\s+/);
}

const kVowels = 'AEIOUÄÖÜ';
const kFewestVowels = 2;

function canSpell(rack: readonly string[], word: string): boolean {
  const rest = [...rack];
  return Array.from(word).every(letter => {
    // The letter itself goes before a blank, which is saved for one that is lacking. With A, X and
    // a blank, SEA fails: S uses the blank and E finds nothing.
    const place = rest.includes(letter) ? rest.indexOf(letter) : rest.indexOf(kBlank);
    if (place >= 0) rest.splice(place, 1);
    return place >= 0;
  });
}

/** Letters with which also a newcomer finds a word. */
export const isEasyToBegin = (rack: readonly string[], language: Language): boolean =>
  rack.filter(tile => kVowels.includes(tile) || tile === kBlank).length >= kFewestVowels &&
  firstWords[language].some(word => canSpell(rack, word));
