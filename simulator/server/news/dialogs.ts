import type { InAppDialogConfig } from '@/features/comms/dialogs/InAppDialogConfig';
import { kDayInMillis } from '@/core/time/TimeConstants';
import { localised } from '../localised';
import { now } from '../service';
import { currentWorld } from '../worlds';
import { news } from './promotions';

const card = () => ({
  background_color: '#180C3CB8',
  background_image: `http://${currentWorld().host}/api/events/comms_dialog@3x.png`,
  cta_button_background_color: '#1D70C1',
  cta_button_background_color_pressed: '#123F73',
  cta_button_link:
    'https://www.lorimo.example/?qv_action=navigate&qv_screen=comms_screen&qv_content_identifier=sea_sends_letters',
});

/** In the language of a device, which may name a country too. */
const textFor = (device: string) => (names: string) => {
  const texts = localised(names);
  return texts[device.slice(0, 2)] ?? texts.en!;
};

/** The makers' dialogs: one that comes on home, and one that is over. */
export function makersDialogs(language = 'en'): readonly InAppDialogConfig[] {
  if (!news.now.hasDialogs) return [];
  const text = textFor(language);
  const day = (days: number) => new Date(now() + days * kDayInMillis).toISOString();
  return [
    {
      ...card(),
      identifier: 'winter_is_over',
      header_text: 'Winter games',
      schedule_start: day(-60),
      schedule_finish: day(-30),
    },
    {
      ...card(),
      identifier: 'sea_sends_letters',
      header_text: text(
        'The sea sends letters|El mar envía letras|La mer envoie des lettres|Das Meer schickt Buchstaben|Il mare manda lettere|O mar manda letras',
      ),
      subheader_text: text(
        'New tiles, new words|Fichas y palabras nuevas|Nouvelles lettres, nouveaux mots|Neue Steine, neue Wörter|Tessere nuove, parole nuove|Peças novas, palavras novas',
      ),
      message_text: text(
        'What does a word taste like that comes out of the sea?|¿A qué sabe una palabra que sale del mar?|Quel goût a un mot sorti de la mer ?|Wie schmeckt ein Wort, das aus dem Meer kommt?|Che sapore ha una parola uscita dal mare?|Que gosto tem uma palavra que sai do mar?',
      ),
      cta_button_text: text('Read on|Seguir leyendo|Lire la suite|Weiterlesen|Continua a leggere|Ler mais'),
      schedule_start: day(-2),
      schedule_finish: day(30),
    },
  ];
}

/** Offered after an ad. */
export const dialogAfterAds = (): Partial<InAppDialogConfig> => ({
  ...card(),
  header_text: 'A present a day',
  subheader_text: 'The store has one for you',
  cta_button_text: 'To the store',
  cta_button_link: 'https://www.lorimo.example/?qv_action=navigate&qv_screen=store',
});
