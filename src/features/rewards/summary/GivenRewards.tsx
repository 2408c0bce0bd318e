/*
 * Shows a dialog with the rewards just given and, where one is available, offers a film for more
 * coins. The products are turned into reward data once, and the coins among them are added up for
 * the purse. Each way out goes through `leave` of `useLanding`, which lets the coins land,
 * dismisses the dialog and then runs what should follow. The grid is where the coins start and the
 * purse is where they end, so both refs come from that hook.
 */
import { observer } from 'mobx-react-lite';
import { type ReactNode, useRef, useState } from 'react';
import { type HostInstance, Image, StyleSheet, View } from 'react-native';
import { Images } from '@/assets/images';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import type { WatchToEarnSurfacingPoint } from '@/features/ads';
import { PriceLabel } from '@/ui/buttons/PriceLabel';
import { useDialogController } from '@/ui/dialog/stack/DialogContext';
import { useMountEffect } from '@/ui/hooks/useMountEffect';
import { kMiddleContentStandardScaleAnimation } from '@/ui/overlay/standard/kMiddleContentStandardScaleAnimation';
import { StandardOverlay } from '@/ui/overlay/standard/StandardOverlay';
import { useHardwareBack } from '@/ui/platform/BackButtonInterceptor';
import { RewardsConclusionGrid } from '../cells/RewardsConclusionGrid';
import { allRewards, MysteryBoxRewardsData } from '../models/MysteryBoxRewardsData';
import { LandingCoins, type LandingCoinsHandle } from './LandingCoins';

interface GivenRewardsProps {
  title: string;
  subtext?: string | undefined;
  /** How much of each product. */
  products: Readonly<Record<string, number>>;
  /** Otherwise the player has the coins already. */
  balanceBefore?: number;
  /** Where a film for more coins is offered, as long as there is one. */
  filmPlace: WatchToEarnSurfacingPoint;
  /**
   * Runs as soon as the film button is pressed, before the coins fly. `onLeave` does the same for
   * the other button and for hardware back; a press on the film button does not call it.
   */
  onNextFilm?: () => void;
  onLeave?: () => void;
}

const animations = [kMiddleContentStandardScaleAnimation];
/**
 * A press must not close the overlay by itself, since the coins would then have no time to land.
 * `leave` dismisses it instead.
 */
const keepOpen = { keepOpenOnPress: true };

function rewardsOf(products: GivenRewardsProps['products']): MysteryBoxRewardsData {
  // The store fills the empty object that it is handed, so the result is this same object.
  const rewards = new MysteryBoxRewardsData();
  DependencyContainer.get(DomainStoreTypes.MysteryBox).populateRewardsDataWithoutUserSync(rewards, products);
  return rewards;
}

/** What the player has just been given. The coins land in the purse before the dialog closes, and then a film may follow. */
export const GivenRewards = observer(function GivenRewards(props: GivenRewardsProps) {
  const { title, subtext, products, balanceBefore, filmPlace, onNextFilm, onLeave } = props;
  const films = DependencyContainer.find(ScreenStoreTypes.WatchToEarn);
  // Without a film store, or with this place not among its valid ones, the dialog has just the OK
  // button.
  const hasFilm = films?.validSurfacingPoints.has(filmPlace) ?? false;
  const economyStore = DependencyContainer.get(DomainStoreTypes.Economy);
  // Built in the initialiser, so later renders keep the same rewards even if `products` is a new
  // object.
  const [rewards] = useState(() => rewardsOf(products));
  // Other rewards do not count: 50 of a coin product and 3 of something else make 50. With a sum
  // of 0 no purse is drawn.
  const coins = allRewards(rewards)
    .filter(({ productIdentifier }) => economyStore.isProductCoinType(productIdentifier))
    .reduce((sum, { grantedCount }) => sum + grantedCount, 0);
  const { grid, leave, purse } = useLanding();
  useMountEffect(() => {
    if (!hasFilm) return;
    films?.reportSurfaced(filmPlace);
    void films?.updateVaryingCoinRewardAmount(false);
  });

  const close = () => {
    onLeave?.();
    void leave();
  };
  // Returning true marks the back press as handled, so that it takes the same way as OK and the
  // coins still land.
  useHardwareBack(() => {
    close();
    return true;
  });
  // The film starts only after the dialog has been dismissed, as it is passed on to `leave` as the
  // last step.
  const watch = () => {
    onNextFilm?.();
    void leave(() => films?.showWatchToEarn(filmPlace, true));
  };
  const ok = loc('mystery_box_ok');
  const amount = films?.coinRewardAmount ?? 0;
  // With a film, watching is the main button and OK the second one. The film button stays disabled
  // while the amount is 0, which is also when its label ends in dots.
  const buttons = hasFilm
    ? {
        buttonText: <FilmLabel amount={amount} />,
        buttonProps: { ...keepOpen, disabled: amount === 0 },
        onPress: watch,
        secondaryButtonText: ok,
        onPressSecondary: close,
      }
    : { buttonText: ok, buttonProps: keepOpen, onPress: close };
  return (
    <StandardOverlay
      forceFlow
      logoContent={<Image source={Images.image_rewards} resizeMode="contain" style={styles.otto} />}
      title={title}
      subtext={subtext}
      middleContent={
        <View style={styles.middle}>
          <View ref={grid} collapsable={false}>
            <RewardsConclusionGrid rewardsData={rewards} style={styles.grid} />
          </View>
          {coins > 0 && <LandingCoins ref={purse} coins={coins} balanceBefore={balanceBefore} />}
        </View>
      }
      animationOverrides={animations}
      {...buttons}
    />
  );
});
export default GivenRewards;

/** The coins land in the purse before the dialog closes. Then the player may go on to something else. */
function useLanding() {
  const controller = useDialogController();
  const purse = useRef<LandingCoinsHandle>(null);
  const grid = useRef<HostInstance>(null);
  // A ref and not state, so that the change counts at once, without waiting for a render.
  const isLeaving = useRef(false);
  const leave = async (then?: () => unknown) => {
    // The first call wins. A later one returns here, and its `then` is never run.
    if (isLeaving.current) return;
    isLeaving.current = true;
    // With no coins there is no purse, the ref is null and the dialog is dismissed without a wait.
    await purse.current?.land(grid.current);
    await controller?.dismiss();
    then?.();
  };
  return { grid, leave, purse };
}

/** What another film brings, as soon as that is known. */
const FilmLabel = ({ amount }: { amount: number }): ReactNode =>
  amount > 0 ? (
    <PriceLabel text={loc('w2e_watch_another_video')} price={amount} />
  ) : (
    `${loc('w2e_watch_another_video')} …`
  );

const styles = StyleSheet.create({
  middle: { alignItems: 'center', gap: 14 },
  otto: { width: 200, height: 150 },
  grid: { height: 'auto', minHeight: 90 },
});
