import { useRef } from 'react';
import { type HostInstance, Image, StyleSheet, View } from 'react-native';
import { Images } from '@/assets/images';
import { DependencyContainer } from '@/core/container/DependencyContainer';
import { DomainStoreTypes } from '@/core/container/DomainStoreTypes';
import { loc } from '@/core/text/loc';
import { sprintf } from '@/core/text/sprintf';
import { useDialogController } from '@/ui/dialog/stack/DialogContext';
import { StandardDialog } from '@/ui/dialog/standard/StandardDialog';
import { StandardOverlay } from '@/ui/overlay/standard/StandardOverlay';
import { kMiddleContentStandardScaleAnimation } from '@/ui/overlay/standard/kMiddleContentStandardScaleAnimation';
import { RewardsConclusionGrid } from '../cells/RewardsConclusionGrid';
import { allRewards, MysteryBoxRewardsData } from '../models/MysteryBoxRewardsData';
import { LandingCoins, type LandingCoinsHandle } from '../summary/LandingCoins';

interface DailyLoginBonusRewardDialogProps {
  day: number;
  coinProductsGranted: readonly { readonly product_identifier: string; readonly quantity: number }[];
}

const animations = [kMiddleContentStandardScaleAnimation];
const keepOpen = { keepOpenOnPress: true };

function rewardsOf(granted: DailyLoginBonusRewardDialogProps['coinProductsGranted']): MysteryBoxRewardsData {
  const rewards = new MysteryBoxRewardsData();
  const products = Object.fromEntries(
    granted.map(({ product_identifier, quantity }) => [product_identifier, quantity]),
  );
  DependencyContainer.get(DomainStoreTypes.MysteryBox).populateRewardsDataWithoutUserSync(rewards, products);
  return rewards;
}

/** How many days there are until the next box. */
function daysToBox(day: number): number {
  const { activeCalendar } = DependencyContainer.get(DomainStoreTypes.DailyLoginBonus);
  const next = activeCalendar?.data.calendar_days.find(each => each.is_milestone && each.day > day);
  return next ? next.day - day : 0;
}

/** What the day has brought. Its coins land in the purse before the dialog closes. */
export const DailyLoginBonusRewardDialog = ({ day, coinProductsGranted }: DailyLoginBonusRewardDialogProps) => {
  const controller = useDialogController();
  const economyStore = DependencyContainer.get(DomainStoreTypes.Economy);
  const rewards = rewardsOf(coinProductsGranted);
  const coins = allRewards(rewards)
    .filter(({ productIdentifier }) => economyStore.isProductCoinType(productIdentifier))
    .reduce((sum, { grantedCount }) => sum + grantedCount, 0);
  const purse = useRef<LandingCoinsHandle>(null);
  const grid = useRef<HostInstance>(null);
  const isLeaving = useRef(false);
  const leave = async () => {
    if (isLeaving.current) return;
    isLeaving.current = true;
    await purse.current?.land(grid.current);
    await controller?.dismiss();
  };
  const days = daysToBox(day);
  const hasBox = allRewards(rewards).length === 0;
  return (
    <StandardOverlay
      forceFlow
      title={sprintf(loc('daily_login_bonus_reward_title'), day)}
      subtext={
        hasBox
          ? loc('daily_login_bonus_reward_box')
          : days > 0
            ? sprintf(loc('daily_login_bonus_reward_subtitle', { count: days }), days)
            : ''
      }
      middleContent={
        <View style={styles.middle}>
          <Image source={Images.image_rewards} resizeMode="contain" style={styles.otto} />
          <View ref={grid} collapsable={false}>
            <RewardsConclusionGrid rewardsData={rewards} style={styles.grid} />
          </View>
          {coins > 0 && <LandingCoins ref={purse} coins={coins} />}
        </View>
      }
      animationOverrides={animations}
      buttonText={loc('mystery_box_ok')}
      buttonProps={keepOpen}
      onPress={() => void leave()}
    />
  );
};

/** The day waits: its reward could not be had. */
export const DailyLoginFailedDialog = () => (
  <StandardDialog
    title={loc('mystery_box_claim_fail_title')}
    message={loc('mystery_box_claim_fail')}
    buttonText={loc('dialog_ok')}
  />
);

const styles = StyleSheet.create({
  middle: { alignItems: 'center', gap: 14 },
  otto: { width: 200, height: 150 },
  grid: { height: 'auto', minHeight: 90 },
});
