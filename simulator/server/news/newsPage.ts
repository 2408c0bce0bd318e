/*
 * Builds the page that the first promotion opens, as a list of modules in the order in which they
 * stand. Headline, text and button carry every language through inEach, while the definition takes
 * what spoken gives, so the page is built for each request and not kept. Without the film, the
 * video module stays and names lost.mp4 as its source.
 */
import { CommsModuleType as Type } from '@/features/comms/models/CommsModule';
import { localised } from '../localised';
import { spoken } from '../spoken';
import { currentWorld } from '../worlds';

/**
 * Asked at each use, since the host belongs to the current world.
 */
const pictures = () => `http://${currentWorld().host}/api/pictures/`;

/** A text in each language, as pages and promotions have it: "Hello|Hola|Salut|Hallo|Ciao|Olá". */
export function inEach(field: string, texts: string): Readonly<Record<string, unknown>> {
  // English is taken out and lies directly under the field, the others each under their language.
  // With the field text, Hello becomes text itself, and Hola goes into an object of its own, again
  // as text.
  const { en, ...others } = localised(texts);
  return {
    [field]: en,
    ...Object.fromEntries(Object.entries(others).map(([language, text]) => [language, { [field]: text }])),
  };
}

/**
 * Given to spoken and not to inEach, so the definition has no entries by language.
 */
const kTide =
  'The rise and fall of the sea, twice a day.|La subida y la bajada del mar, dos veces al día.|La montée et la descente de la mer, deux fois par jour.|Das Steigen und Fallen des Meeres, zweimal am Tag.|Il salire e scendere del mare, due volte al giorno.|A subida e a descida do mar, duas vezes por dia.';

/**
 * Gaps are modules of their own, so whoever moves a part has to move its spacer too.
 */
const spacer = (height: number) => ({ moduleType: Type.Spacer, height });

/** "The sea sends letters", with a part of every kind. The film can be lost on the way. */
export const newsPage = (hasFilm: boolean) => ({
  bodyBackgroundColor: '#FFFDF9',
  modules: [
    { moduleType: Type.Image, source: `${pictures()}comms_sample.webp` },
    spacer(18),
    {
      moduleType: Type.Text,
      fontSize: 28,
      fontWeight: 900,
      textColor: '#2C2146',
      ...inEach(
        'text',
        'The sea sends letters|El mar envía letras|La mer envoie des lettres|Das Meer schickt Buchstaben|Il mare manda lettere|O mar manda letras',
      ),
    },
    spacer(6),
    {
      moduleType: Type.Text,
      fontSize: 18,
      fontWeight: 500,
      textColor: '#2C2146',
      ...inEach(
        'text',
        'Six weeks of waves, new tiles and words that taste of salt.|Seis semanas de olas, fichas nuevas y palabras que saben a sal.|Six semaines de vagues, de nouvelles lettres et des mots au goût de sel.|Sechs Wochen voller Wellen, neuer Steine und Wörter, die nach Salz schmecken.|Sei settimane di onde, tessere nuove e parole che sanno di sale.|Seis semanas de ondas, peças novas e palavras com gosto de sal.',
      ),
    },
    spacer(16),
    {
      moduleType: Type.Definition,
      word: spoken('TIDE|MAREA|MARÉE|TIDE|MAREA|MARÉ'),
      allDefinitions: [{ type: 'noun', definitions: [spoken(kTide)] }],
      discardDictionaryDefinitions: true,
      hideOrigin: true,
    },
    spacer(16),
    { moduleType: Type.Video, source: hasFilm ? `${pictures()}comms_sample.mp4` : `${pictures()}lost.mp4` },
    spacer(24),
    {
      moduleType: Type.Button,
      onPressTargetURI: 'https://www.lorimo.example/?qv_action=navigate&qv_screen=store',
      ...inEach(
        'buttonText',
        'See the season|Ver la temporada|Voir la saison|Zur Saison|Vedi la stagione|Ver a temporada',
      ),
    },
    spacer(32),
  ],
});
