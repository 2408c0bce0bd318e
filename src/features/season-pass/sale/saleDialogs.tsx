import type { ReactElement } from 'react';
import { DependencyContainer, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { nativeModule } from '@/core/native/nativeModule';
import { loc } from '@/core/text/loc';
import type { SeasonLevelReward } from '@/features/challenges';
import type { PackageModel } from '@/features/economy';
import type { RNProfileBridge } from '@/features/players';
import { SoloChallengeFeatureTaxonomy } from '@/features/solo-challenge';
import { NavigationRouteName } from '@/shell/navigation/NavigationRouteName';
import { ErrorDialog } from '@/ui/dialog/error/ErrorDialog';
import { StandardDialog } from '@/ui/dialog/standard/StandardDialog';
import { hasLeft } from '@/ui/loading/hasLeft';
import { LoadingPageDialog } from '@/ui/loading/LoadingPageDialog';
import type { PersonalDooberEventChallengeModel } from '../models/PersonalDooberEventChallengeModel';
import { type PassOrigin, SeasonPassPurchaseDialogTaxonomy } from '../taxonomy/words';
import type { PassChoiceProps } from './choice/PassChoice';
import {
  SeasonPassBundleStartDialog,
  SeasonPassBundleUpgradeBannerDialog,
  SeasonPassBundleUpsellDialog,
} from './choice/passChoices';
import {
  SeasonPassCoinCatchUpDialog,
  type SeasonPassCoinCatchUpDialogProps,
} from './levels/SeasonPassCoinCatchUpDialog';
import SeasonPassAdsFreeUpsellDialog from './offers/SeasonPassAdsFreeUpsellDialog';
import { SeasonPassVipPurchaseLegacyDialog } from './offers/SeasonPassVipPurchaseLegacyDialog';
import SeasonPassVipPurchaseDialog from './offers/SeasonPassVipPurchaseDialog';
import { SeasonPassVipEmptyFreeUpsellDialog, SeasonPassVipUpsellDialog } from './offers/upsellDialogs';
import {
  SeasonPassVipAdsFreeRewardDialog,
  SeasonPassVipPurchaseSuccessDialog,
  type SeasonPassVipPurchaseSuccessDialogProps,
} from './success/successDialogs';
import './texts/saleTexts';

const dialogUIStore = () => DependencyContainer.get(ScreenStoreTypes.Dialog);
const show = (dialog: ReactElement) => dialogUIStore().show(() => dialog);

/** Runs `cancel` once the offer has gone without a purchase, however it was closed. */
function offer<Choice extends unknown[]>(
  buy: (...choice: Choice) => unknown,
  cancel: () => unknown,
  draw: (buy: (...choice: Choice) => unknown) => ReactElement,
): void {
  let isBought = false;
  const confirm = (...choice: Choice) => {
    isBought = true;
    return buy(...choice);
  };
  void show(draw(confirm)).whenDismissed.then(() => isBought || cancel());
}

interface PassOffer {
  readonly origin: PassOrigin;
  readonly season: PersonalDooberEventChallengeModel;
  readonly package: PackageModel;
  readonly onPurchaseConfirm: () => unknown;
}

export const offerPass = (pass: Omit<PassOffer, 'season'>, cancel: () => unknown) =>
  offer(pass.onPurchaseConfirm, cancel, buy => (
    <SeasonPassVipPurchaseDialog origin={pass.origin} package={pass.package} onPurchaseConfirm={buy} />
  ));

export const offerLegacyPass = ({ origin, ...pass }: PassOffer, cancel: () => unknown) =>
  offer(pass.onPurchaseConfirm, cancel, buy => (
    <SeasonPassVipPurchaseLegacyDialog {...pass} source={origin} onPurchaseConfirm={buy} />
  ));

export const offerPasses = (choice: PassChoiceProps, cancel: () => unknown) =>
  offer(choice.onPurchaseConfirm, cancel, buy => (
    <SeasonPassBundleUpgradeBannerDialog {...choice} onPurchaseConfirm={buy} />
  ));

export const offerPassesAtStart = (choice: PassChoiceProps) => show(<SeasonPassBundleStartDialog {...choice} />);

/** After a claim. Settles when the player has left it. */
export const offerVipOfLevel = (levelReward: SeasonLevelReward, onDismiss?: () => unknown) =>
  show(<SeasonPassVipUpsellDialog levelReward={levelReward} onDismiss={onDismiss} />).whenDismissed;

export const offerPassesOfLevel = (levelReward: SeasonLevelReward) => {
  const origin = SeasonPassPurchaseDialogTaxonomy.PremiumUpsell;
  const { purchasePassBundle } = DependencyContainer.get(ScreenStoreTypes.SeasonPass);
  return show(
    <SeasonPassBundleUpsellDialog
      levelReward={levelReward}
      origin={origin}
      onPurchaseConfirm={id => purchasePassBundle(id, origin)}
    />,
  ).whenDismissed;
};

export const offerVipOfEmptyLevel = (levelReward: SeasonLevelReward) =>
  show(<SeasonPassVipEmptyFreeUpsellDialog levelReward={levelReward} />);

export const offerNoAds = (packageModel: PackageModel, buy: () => unknown) =>
  show(
    <SeasonPassAdsFreeUpsellDialog
      package={packageModel}
      onView={() => {}}
      onClose={() => {}}
      onPurchaseConfirm={buy}
    />,
  );

// What cannot be bought

export const tellThatNothingIsOnSale = () =>
  show(
    <StandardDialog
      title={loc('store_error_generic_title')}
      message={loc('season_pass_vip_error')}
      buttonText={loc('dialog_ok')}
    />,
  );

/** Settles when the player has read it. */
export const tellThatItIsOwned = () =>
  show(
    <StandardDialog
      title={loc('season_pass_premium_already_purchased_title')}
      message={loc('season_pass_premium_already_purchased_message')}
      buttonText={loc('season_pass_premium_already_purchased_cta')}
      onPress={() => nativeModule<RNProfileBridge>('RNProfileBridge')?.openHelpshift?.(true)}
    />,
  ).whenDismissed;

// What was bought

/** `isMoreToCome`: another dialog follows. Settles when the player has read it. */
export const tellThatAdsAreGone = (isMoreToCome: boolean) =>
  show(<SeasonPassVipAdsFreeRewardDialog hasMoreDialogsInFlow={isMoreToCome} />).whenDismissed;

interface Brings {
  readonly noAds: boolean;
  readonly tokens: boolean;
}

/** One after the other. Settles when the player has seen them all. */
export async function celebratePass(
  pass: SeasonPassVipPurchaseSuccessDialogProps,
  { noAds, tokens }: Brings,
  isSamePlayer: () => boolean,
): Promise<void> {
  await show(<SeasonPassVipPurchaseSuccessDialog {...pass} />).whenDismissed;
  if (noAds && isSamePlayer()) await tellThatAdsAreGone(tokens);
  if (!tokens || !isSamePlayer()) return;
  const soloSeries = DependencyContainer.find(ScreenStoreTypes.SoloChallenge);
  const dialog = await soloSeries?.showTokensRechargeDialog(true, false, pass.origin ?? '');
  await dialog?.whenDismissed;
}

/** To where the player sees what has changed. Goals open before their eyes: players who come from there stay. */
export async function leadOn(origin: PassOrigin): Promise<void> {
  const { seasonpassPremiumPurchaseDialog, sochalEOGScreen, sochalLadder } = SoloChallengeFeatureTaxonomy;
  const ladderOrigins: readonly PassOrigin[] = [
    sochalLadder,
    sochalEOGScreen,
    SeasonPassPurchaseDialogTaxonomy.SoloUpsell,
  ];
  if (ladderOrigins.includes(origin)) {
    await DependencyContainer.get(ServiceTypes.Navigation).navigate({
      routeName: NavigationRouteName.SoloChallengeLadder,
      params: { showTokensGainedAnimation: true, tokenGrantIsPurchase: true },
    });
  } else if (origin !== SeasonPassPurchaseDialogTaxonomy.PremiumGoal) {
    const store = DependencyContainer.get(ScreenStoreTypes.SeasonPass);
    await store.showScreenWithSeasonPassTab(undefined, seasonpassPremiumPurchaseDialog);
    store.updateCurrentDisplayScrollLevel(store.currentHighlightedLevel);
  }
}

// Levels for coins

export const askForLevel = (question: SeasonPassCoinCatchUpDialogProps) =>
  show(<SeasonPassCoinCatchUpDialog {...question} />);

export const tellThatLevelIsNotSold = (debugMessage: string) =>
  show(
    <ErrorDialog
      title={loc('store_error_generic_error_title')}
      message={loc('store_error_generic_error_message')}
      debugMessage={debugMessage}
      loggingTag="SeasonPassUIStore"
    />,
  );

export const tellThatAllIsCaughtUp = () =>
  show(
    <StandardDialog
      title={loc('season_pass_caught_up_title')}
      message={loc('season_pass_caught_up_message')}
      buttonText={loc('overlay_ftue_great')}
    />,
  );

/** Answers whether the player has waited for the end of it. */
export async function waitFor(work: Promise<unknown>): Promise<boolean> {
  const loading = show(<LoadingPageDialog />);
  await work;
  const isWanted = !hasLeft(loading);
  await loading.dismiss();
  return isWanted;
}
