import { observer } from 'mobx-react-lite';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { useDialogController } from '@/ui/dialog/stack/DialogContext';
import { SeasonPassStandardDialog } from '../sale/frame/SeasonPassStandardDialog';
import { SeasonPassPurchaseDialogTaxonomy as Origin } from '../taxonomy/words';
import { SeasonPicture } from './SeasonPicture';
import './texts/turnTexts';

interface SeasonPassStartDialogProps {
  /** The dialog also leads to the VIP side. */
  showPurchaseCta: boolean;
  /** The player stays where they are. */
  onLater: () => void;
}

/** A season has begun. Where the player goes to the offer, that is the dialog's result. */
export const SeasonPassStartDialog = observer(function SeasonPassStartDialog({
  showPurchaseCta,
  onLater,
}: SeasonPassStartDialogProps) {
  const controller = useDialogController();
  const { currentSeasonPassChallenge: season } = DependencyContainer.get(DomainStoreTypes.SeasonPass);
  const openOffer = () => {
    const screens = DependencyContainer.get(ScreenStoreTypes.SeasonPass);
    const origin = screens.timesSeenSeasonStartDialog > 1 ? Origin.StartOfSeasonRepop : Origin.StartOfSeasonPurchase;
    controller?.setResult(screens.showVIPUnlockDialog(origin));
  };
  return (
    <SeasonPassStandardDialog
      showCountdown
      showCTA
      showClose
      onClosePress={onLater}
      subtitle={loc('season_pass_start_subtitle')}
      title={season?.localizedSeasonName}
      message={loc('season_pass_start_description')}
      ctaText={loc('season_pass_start_cta')}
      secondaryText={loc(showPurchaseCta ? 'season_pass_start_purchase_cta' : 'season_pass_maybe_later')}
      onSecondaryPress={showPurchaseCta ? openOffer : onLater}
    >
      <SeasonPicture />
    </SeasonPassStandardDialog>
  );
});
