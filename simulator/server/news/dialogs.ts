/*
 * Makes up the dialogs that the makers show inside the app. Each spreads card first and then sets
 * its own fields, so a later one replaces the shared one, as the button link does in the dialog
 * after ads. Nothing is kept between calls: host, dates and spoken texts are taken anew each time.
 */
import type { InAppDialogConfig } from '@/features/comms/dialogs/InAppDialogConfig';
import { kDayInMillis } from '@/core/time/TimeConstants';
import { now } from '../service';
import { spoken } from '../spoken';
import { currentWorld } from '../worlds';
import { news } from './promotions';

/**
 * A function rather than a constant, because the host depends on the world at the time of the
 * call. The content identifier in the link is also the feature_id of the first promotion in
 * promotions.ts, so a new name has to go into both.
 */
const card = () => ({
  background_color: '#180C3CB8',
  background_image: `http://${currentWorld().host}/api/events/comms_dialog@3x.png`,
  cta_button_background_color: '#1D70C1',
  cta_button_background_color_pressed: '#123F73',
  cta_button_link:
    'https://www.lorimo.example/?qv_action=navigate&qv_screen=comms_screen&qv_content_identifier=sea_sends_letters',
});

/** The makers' dialogs: one that comes on home, and one that is over. */
export function makersDialogs(): readonly InAppDialogConfig[] {
  // Newcomers start with this off. The dialog after ads does not ask for it.
  if (!news.now.hasDialogs) return [];
  // Counted from the present, so the states hold however long the simulator runs: the winter
  // dialog ended 30 days ago, while the other began 2 days ago and has 30 to go.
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
      header_text: spoken(
        'The sea sends letters|El mar envía letras|La mer envoie des lettres|Das Meer schickt Buchstaben|Il mare manda lettere|O mar manda letras',
      ),
      subheader_text: spoken(
        'New tiles, new words|Fichas y palabras nuevas|Nouvelles lettres, nouveaux mots|Neue Steine, neue Wörter|Tessere nuove, parole nuove|Peças novas, palavras novas',
      ),
      message_text: spoken(
        'What does a word taste like that comes out of the sea?|¿A qué sabe una palabra que sale del mar?|Quel goût a un mot sorti de la mer ?|Wie schmeckt ein Wort, das aus dem Meer kommt?|Che sapore ha una parola uscita dal mare?|Que gosto tem uma palavra que sai do mar?',
      ),
      cta_button_text: spoken('Read on|Seguir leyendo|Lire la suite|Weiterlesen|Continua a leggere|Ler mais'),
      schedule_start: day(-2),
      schedule_finish: day(30),
    },
  ];
}

/** Offered after an ad. */
export const dialogAfterAds = (): Partial<InAppDialogConfig> => ({
  ...card(),
  header_text: spoken(
    'A present a day|Un regalo al día|Un cadeau par jour|Jeden Tag ein Geschenk|Un regalo al giorno|Um presente por dia',
  ),
  subheader_text: spoken(
    'The store has one for you|La tienda tiene uno para ti|La boutique en a un pour toi|Im Shop wartet eins auf dich|Nel negozio ce n’è uno per te|A loja tem um para você',
  ),
  cta_button_text: spoken('To the store|A la tienda|Vers la boutique|Zum Shop|Al negozio|Ir à loja'),
  cta_button_link: 'https://www.lorimo.example/?qv_action=navigate&qv_screen=store',
});
