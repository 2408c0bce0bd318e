/*
 * Offers a lightning round as one of the suggestions after a move, and joins one when it is
 * pressed. The default export is the whole contract with the after-turn feature: `build` yields
 * exactly one entry without looking at any state, `Cell` draws it, and `press` hands over to the
 * party UI store and waits for the outcome.
 */
import { Image } from 'react-native';
import { Images } from '@/assets/images';
import { DependencyContainer, ScreenStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import {
  AfterTurnBaseCell,
  type AfterTurnCard,
  type AfterTurnCellProps,
  AfterTurnCellType,
  CommonAfterTurnStyles,
} from '@/features/after-turn';
import { GameTypeColors } from '@/ui/theme/featureColours';
import { PartyType } from '../models/partyWords';
import { JoinPartyResult } from '../stores/PartyUIStore';
import '../texts/partyTexts';

const LightningRoundCard = ({ model, onRemoveItem }: AfterTurnCellProps) => (
  <AfterTurnBaseCell {...{ model, onRemoveItem }} stripeColor={GameTypeColors.fastplay}>
    <Image source={Images.icon_atux_lightning_round} style={CommonAfterTurnStyles.icon} />
  </AfterTurnBaseCell>
);

/** A lightning round, among the suggestions after a move. */
export default {
  build: () => [
    {
      cellType: AfterTurnCellType.LightningRound,
      buttonText: loc('atux_button_text_start'),
      title: loc('atux_lightning_round_title'),
      subtitle: loc('atux_lightning_round_subtitle'),
    },
  ],
  leavesDrawer: true,
  // The cell stays in the list whatever comes of the wish. Only `JoinPartyResult.Fail` counts as a
  // press in vain; the other results do not.
  async press() {
    const result = await DependencyContainer.get(ScreenStoreTypes.Party).joinParty(PartyType.LightningRound);
    return { shouldRemoveCell: false, isInVain: result === JoinPartyResult.Fail };
  },
  Cell: LightningRoundCard,
} satisfies AfterTurnCard;
