import type { InAppDialogConfig } from '@/features/comms/dialogs/InAppDialogConfig';
import { kDayInMillis } from '@/core/time/TimeConstants';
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

/** The makers' dialogs: one that comes on home, and one that is over. */
export function makersDialogs(): readonly InAppDialogConfig[] {
  if (!news.now.hasDialogs) return [];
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
      header_text: 'The sea sends letters',
      subheader_text: 'New tiles, new words',
      message_text: 'What does a word taste like that comes out of the sea?',
      cta_button_text: 'Read on',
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
