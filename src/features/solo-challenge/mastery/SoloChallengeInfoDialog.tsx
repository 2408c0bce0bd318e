import { Images } from '@/assets/images';
import { loc } from '@/core/text/loc';
import { sprintf } from '@/core/text/sprintf';
import { StandardDialogWithHeader } from '@/ui/dialog/standard/StandardDialogWithHeader';
import './texts/masteryTexts';
import '../texts/soloChallengeTexts';

/** From very easy to very hard. */
const kStrengths = 5;

/** Greets players who have never seen a ladder. */
export const SoloChallengeInfoDialog = () => (
  <StandardDialogWithHeader
    headerImage={Images.bg_pattern_solo_series}
    subtitle={loc('lrm3_solo_series_welcome_to')}
    title={loc('lrm3_solo_series')}
    message={sprintf(loc('lrm3_solo_series_info_dialog'), kStrengths)}
    buttonText={loc('lrm3_solo_series_great')}
  />
);
