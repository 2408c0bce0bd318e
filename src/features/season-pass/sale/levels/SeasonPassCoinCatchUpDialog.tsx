/*
 * Asks the player to confirm that coins shall open a level, showing the step between two gems, the
 * rewards and the price. The component doesn't buy anything itself: it reports the press and
 * passes the price to its callback. `useOffer` ties the dialog to the season store, dismissing it
 * when the offer ends and supplying the price that both the button and the callback use.
 */
import { observer } from 'mobx-react-lite';
import { useEffect, useEffectEvent, useState } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { Images } from '@/assets/images';
import { DependencyContainer, DomainStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { sprintf } from '@/core/text/sprintf';
import type { SeasonLevelReward } from '@/features/challenges';
import { PriceLabel } from '@/ui/buttons/PriceLabel';
import { InventoryBarType } from '@/ui/dialog/DialogInventoryBar';
import { useDialogController } from '@/ui/dialog/stack/DialogContext';
import { StandardDialog } from '@/ui/dialog/standard/StandardDialog';
import { useMountEffect } from '@/ui/hooks/useMountEffect';
import { NeutralColors } from '@/ui/theme/tokens';
import { SeasonPassLevelState } from '../../models/SeasonPassLevelState';
import { SeasonPassLevelCell } from '../../path/SeasonPassLevelCell';
import SeasonPassRewardThumbnail from '../../path/SeasonPassRewardThumbnail';
import { SeasonPassTaxonomy } from '../../taxonomy/SeasonPassTaxonomy';
import '../texts/saleTexts';

export interface SeasonPassCoinCatchUpDialogProps {
  /** The reward of the level that is for sale. */
  levelReward: SeasonLevelReward;
  /**
   * Decides whether the VIP reward is pictured, and with it which body text is chosen.
   */
  hasVIP: boolean;
  /** Gets the price on the button. */
  onPurchaseLevelCatchUp?: ((price: number) => unknown) | undefined;
}

/** Asks before coins open a level. It goes as soon as the level is reached another way. */
export const SeasonPassCoinCatchUpDialog = observer(function SeasonPassCoinCatchUpDialog(
  props: SeasonPassCoinCatchUpDialogProps,
) {
  const { hasVIP, levelReward, onPurchaseLevelCatchUp } = props;
  const { level, rewardFree, rewardVip } = levelReward;
  const price = useOffer(level);
  useMountEffect(() => SeasonPassTaxonomy.trackCoinCatchupDialogView());
  // Rewards that the player would really get, VIP first. Without VIP the VIP reward is left out
  // here, though the choice of text below still looks at it.
  const rewards = [hasVIP ? rewardVip : undefined, rewardFree].filter(reward => reward !== undefined);
  // Two rewards take the VIP text. None at all, while the level does have a VIP reward, takes the
  // text for VIP only: that is a player without VIP on a level with no free reward. The rest,
  // including a level with no rewards, take the plain text.
  const body =
    rewards.length > 1
      ? 'season_pass_coin_catch_up_body_vip'
      : rewards.length === 0 && rewardVip
        ? 'season_pass_coin_catch_up_body_vip_only'
        : 'season_pass_coin_catch_up_body';
  return (
    <StandardDialog
      debugBreadcrumbName="SeasonPassCoinCatchUpDialog"
      inventoryBarType={InventoryBarType.CoinsOnly}
      topOverflowContent={<LevelStep from={level} />}
      topOverflowContentHeight={kGemHeight}
      title={sprintf(loc('season_pass_coin_catch_up_title'), level + 1)}
      message={loc(body)}
      middleContent={
        rewards.length > 0 && (
          <View style={styles.rewards}>
            {rewards.map(reward => (
              <SeasonPassRewardThumbnail key={reward.type} reward={reward} style={styles.reward} />
            ))}
          </View>
        )
      }
      buttonText={<PriceLabel text={loc('season_pass_coin_catch_up_dialog_button')} price={price} />}
      onPress={() => {
        SeasonPassTaxonomy.trackClickPurchaseTierWithCoins();
        // Hands over the price held by `useOffer`, the same number that the button shows.
        onPurchaseLevelCatchUp?.(price);
      }}
    />
  );
});

/** What the level costs. The dialog goes with the offer, and keeps the price that it has named until it is gone. */
function useOffer(level: number): number {
  const controller = useDialogController();
  const { coinCatchUp, currentSeasonPassChallenge, currentUnlockLevel } = DependencyContainer.get(
    DomainStoreTypes.SeasonPass,
  );
  // Remembers the season in which the dialog opened. A later season may well offer the same level
  // number, and this keeps the dialog from carrying over to it.
  const [season] = useState(currentSeasonPassChallenge?.id);
  // Just the level after the current one is for sale: with `currentUnlockLevel` at 4, level 5 is
  // offered. Once the player reaches 5 by playing, the comparison fails and the dialog goes.
  const isOffered =
    season === currentSeasonPassChallenge?.id && level === currentUnlockLevel + 1 && coinCatchUp.isCatchUpEligible();
  const leave = useEffectEvent(() => {
    if (!isOffered) void controller?.dismiss();
  });
  // Runs on mount too, so a dialog that opens after its offer has ended is dismissed straight
  // away.
  useEffect(() => leave(), [isOffered]);
  const { coinCatchUpCost } = coinCatchUp;
  const [price, setPrice] = useState(coinCatchUpCost ?? 0);
  // Setting state during render makes React render again at once, before the old price is shown.
  // The comparison with `price` stops this from looping. If the cost goes from 60 to 45 while the
  // offer holds, 45 is shown; if the offer then ends, 45 stays until the dialog is gone.
  if (isOffered && coinCatchUpCost && coinCatchUpCost !== price) setPrice(coinCatchUpCost);
  return price;
}

/**
 * The two states make the change visible: for level 4 an incomplete 4, an arrow and a complete 5.
 */
const LevelStep = ({ from }: { from: number }) => (
  <View style={styles.gems}>
    <SeasonPassLevelCell
      level={from}
      state={SeasonPassLevelState.Incomplete}
      container={styles.gem}
      textStyle={styles.number}
    />
    <Image source={Images.icon_pagination_arrow_right} resizeMode="contain" style={styles.arrow} />
    <SeasonPassLevelCell
      level={from + 1}
      state={SeasonPassLevelState.Complete}
      container={styles.gem}
      textStyle={styles.number}
    />
  </View>
);

/**
 * Used for the gems and for the room that the dialog keeps for its top content, so the two change
 * together.
 */
const kGemHeight = 92;

const styles = StyleSheet.create({
  gems: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  gem: { width: 85, height: kGemHeight },
  number: { fontSize: 35, lineHeight: 42 },
  arrow: { width: 26, height: 40, tintColor: NeutralColors.denimTint },
  rewards: { flexDirection: 'row', justifyContent: 'center', gap: 20 },
  reward: { width: 112, height: 84 },
});
