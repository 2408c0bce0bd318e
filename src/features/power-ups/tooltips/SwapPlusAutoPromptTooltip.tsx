import { observer } from 'mobx-react-lite';
import { Images } from '@/assets/images';
import { loc } from '@/core/text/loc';
import { StandardPrimaryButton } from '@/ui/buttons/StandardPrimaryButton';
import type { BoardPositionProps } from '@/ui/dialog/blockers/GameboardPositionableContent';
import { useDialogController } from '@/ui/dialog/stack/DialogContext';
import { useMountEffect } from '@/ui/hooks/useMountEffect';
import { SwapPlusTaxonomy } from '../SwapPlusTaxonomy';
import { SwapPlusColors } from '@/ui/theme/tokens';
import '../texts/powerUpTexts';
import { UpgradeOffer } from './UpgradeOffer';

/** Recommends the supercharge. The board sells it, where the player chooses the tiles. */
export const SwapPlusAutoPromptTooltip = observer(function SwapPlusAutoPromptTooltip({
  positionableProps,
}: {
  positionableProps: BoardPositionProps;
}) {
  const dialogController = useDialogController();
  useMountEffect(SwapPlusTaxonomy.trackSwapPlusAutoPromptView);
  return (
    <UpgradeOffer
      positionableProps={positionableProps}
      image={Images.icon_powerup_sw_toolbox}
      colour={SwapPlusColors.magenta}
      title={loc('swap_plus_offer_title')}
      message={loc('swap_plus_offer_message')}
    >
      <StandardPrimaryButton buttonSize="small" disableUpperCasing onPress={() => void dialogController?.dismiss(true)}>
        {loc('swap_plus_offer_accept')}
      </StandardPrimaryButton>
    </UpgradeOffer>
  );
});
