import { Images } from '@/assets/images';
import type { Picture } from '@/assets/Picture';
import type { TextLanguage } from '@/core/text/LocaleCode';
import { LocUtils } from '@/core/text/LocUtils';

type Bonus = 'bonus_dl_left' | 'bonus_dw_left' | 'bonus_tl_left' | 'bonus_tw_left';

const inPlayersLanguage = (name: Bonus): Picture =>
  Images[`${name}_${LocUtils.getCurrentLocaleCode() as TextLanguage}`];

/** Pictures with letters on them, in the player's language. Read them while drawing. */
export const LocalizedImages = {
  get bonus_dl_left() {
    return inPlayersLanguage('bonus_dl_left');
  },
  get bonus_dw_left() {
    return inPlayersLanguage('bonus_dw_left');
  },
  get bonus_tl_left() {
    return inPlayersLanguage('bonus_tl_left');
  },
  get bonus_tw_left() {
    return inPlayersLanguage('bonus_tw_left');
  },
};
