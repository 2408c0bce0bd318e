import { when } from 'mobx';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { ColdLaunchOptimizations } from '@/core/experiments/optimizationNames';
import { samePlayer } from '@/core/life-cycle/samePlayer';
import { kSecondInMillis } from '@/core/time/TimeConstants';
import { promiseWithTimeout } from '@/core/utils/promiseWithTimeout';
import type { InAppDialogConfig } from '@/features/comms';
import { SoloChallengeFeatureTaxonomy } from '@/features/solo-challenge';
import { NavigationRouteName } from '@/shell/navigation/NavigationRouteName';
import { SeasonPassInboxMessageType, sendSeasonPassInboxMessage } from '../notices/seasonMessage';
import { SeasonPassTaxonomy } from '../taxonomy/SeasonPassTaxonomy';
import { SeasonPassPurchaseDialogTaxonomy, SeasonPassPurchaseDialogVariant } from '../taxonomy/words';
import { getMarketingCreativeDialog, isMarketingCreativeEnabled } from './marketingCreative';
import { SeasonPassEndDialog } from './SeasonPassEndDialog';
import { SeasonPassEndingSoonDialog } from './SeasonPassEndingSoonDialog';
import { SeasonPassInfoDialog } from './SeasonPassInfoDialog';
import { SeasonPassStartDialog } from './SeasonPassStartDialog';

const season = () => DependencyContainer.get(DomainStoreTypes.SeasonPass);
const screens = () => DependencyContainer.get(ScreenStoreTypes.SeasonPass);
const dialogUIStore = () => DependencyContainer.get(ScreenStoreTypes.Dialog);

/** The player's patience while the last rewards are being claimed. */
const kPatience = 3 * kSecondInMillis;

/** What the season has left, if anything. All of it is read at one moment: the dialog stays as it opens. */
function endOfLastSeason() {
  const { autoClaimedPreviousSeasonItems, autoClaimedPreviousSeasonItemsInProgress, lastSeasonPassChallenge } =
    season();
  const claimables = autoClaimedPreviousSeasonItemsInProgress ?? [];
  // In the same launch more may have been claimed for a season before that one.
  const isOfSeason = claimables.some(({ data }) => Number(data.challenge_id) === lastSeasonPassChallenge?.id);
  return {
    season: lastSeasonPassChallenge,
    ...(isOfSeason && {
      claimables,
      mysteryBoxRewardsData: autoClaimedPreviousSeasonItems,
      pendingMysteryBoxRewardsData: screens().endSeasonRewards,
    }),
  };
}

/** Tells how the last season has ended. The next one follows, if it has begun. */
export async function showSeasonEndDialog(): Promise<void> {
  const isSamePlayer = samePlayer();
  const navigationService = DependencyContainer.get(ServiceTypes.Navigation);
  const { currentRoute } = navigationService;
  const claimed = season().whenClaimablesFetchedAtLaunch.then(() => season().claimPreviousSeasonRewards());
  await promiseWithTimeout(claimed, kPatience);
  // It covers no game that the player has opened meanwhile: home tells of it later.
  if (!isSamePlayer() || navigationService.currentRoute !== currentRoute) return;
  const end = endOfLastSeason();
  // Who has not begun has nothing to look back on.
  const isWorthTelling = end.season?.level !== 0 || end.claimables !== undefined;
  if (isWorthTelling) await dialogUIStore().show(() => <SeasonPassEndDialog {...end} />).whenDismissed;
  if (!isSamePlayer()) return;
  // A player who closes the app instead of the dialog is told again.
  season().markSeasonEnded(end.season);
  screens().turns.resetSeenEndingSoonDialog();
  if (screens().turns.shouldShowSeasonStart) {
    await showSeasonStartDialog(true, SoloChallengeFeatureTaxonomy.gamesListAutoPop);
  }
}

/** Tells that a season has begun, or offers its VIP side once more. Then the path opens. */
export async function showSeasonStartDialog(openScreenAfter: boolean, source: string): Promise<void> {
  const { turns } = screens();
  const isStart = turns.shouldShowSeasonStart;
  if (!isStart && !turns.shouldRepopPurchaseDialog && source !== 'debug') return;
  const isSamePlayer = samePlayer();
  season().markSeasonStarted(season().currentSeasonPassChallenge);
  const isFirst = turns.shouldShowFTUE;
  if (isFirst) {
    season().markFTUESeen();
    // Developers open the dialog without a season, too.
    if (turns.isNuxFtueEnabled && season().hasActiveChallenge) screens().tour.makeDue();
  }
  turns.markSeenSeasonStartDialog();
  if (isStart) sendSeasonPassInboxMessage(SeasonPassInboxMessageType.Start);
  const makersDialog = isMarketingCreativeEnabled() ? getMarketingCreativeDialog(originOfStart()) : null;
  let isPathNext = openScreenAfter;
  if (makersDialog) isPathNext &&= !(await showMakersDialog(makersDialog));
  else isPathNext = await showOwnDialog(isFirst, isPathNext);
  if (isFirst && !turns.isNuxFtueEnabled && isSamePlayer()) await showInfoDialog(true);
  // A player who has bought something has been led there.
  const { currentRoute } = DependencyContainer.get(ServiceTypes.Navigation);
  const isThere = currentRoute === NavigationRouteName.TabbedPersonalGoalsSeasonPassScreen;
  if (isPathNext && !isThere && isSamePlayer()) await screens().showScreenWithSeasonPassTab(undefined, source);
}

/** Answers whether the path opens next: not when the player puts it off, nor after a look at the offer, which it would close. */
async function showOwnDialog(isFirst: boolean, opensPath: boolean): Promise<boolean> {
  const { hasVIPForCurrentSeason } = season();
  const isOn = DependencyContainer.get(DomainStoreTypes.Optimization)
    .getOptimization(ColdLaunchOptimizations.SeasonPass)
    .getVariable('purchase_cta_enabled');
  const showPurchaseCta = !isFirst && isOn && !hasVIPForCurrentSeason && season().hasValidPremiumPackages();
  let isLater = false;
  const onLater = () => void (isLater = true);
  const dialog = dialogUIStore().show(() => (
    <SeasonPassStartDialog showPurchaseCta={showPurchaseCta} onLater={onLater} />
  ));
  await dialog.whenDismissed;
  await dialog.result;
  if (dialog.result === undefined) return opensPath && !isLater;
  await when(() => !dialogUIStore().isShowingDialog && !screens().isShowingVIPPurchaseFlow);
  return true;
}

function originOfStart(): SeasonPassPurchaseDialogTaxonomy {
  const { StartOfSeasonPurchase, StartOfSeasonRepop } = SeasonPassPurchaseDialogTaxonomy;
  return screens().timesSeenSeasonStartDialog > 1 ? StartOfSeasonRepop : StartOfSeasonPurchase;
}

/** Answers whether its button has led the player somewhere else. */
async function showMakersDialog(dialog: InAppDialogConfig): Promise<boolean> {
  SeasonPassTaxonomy.trackPurchaseDialogViewed(originOfStart(), SeasonPassPurchaseDialogVariant.MarketingCreative);
  let hasLeft = false;
  const hooks = { onCTAPressed: () => (hasLeft = true) };
  DependencyContainer.get(ScreenStoreTypes.InAppDialogs).showDialogForConfig(dialog, hooks);
  await when(() => !dialogUIStore().isShowingDialog);
  return hasLeft;
}

/** Reminds players of the season's last days, also later on in their inbox. */
export async function showSeasonEndingSoonDialog(): Promise<void> {
  screens().turns.markSeenEndingSoonDialog();
  sendSeasonPassInboxMessage(SeasonPassInboxMessageType.Ending);
  await dialogUIStore().show(() => <SeasonPassEndingSoonDialog />).whenDismissed;
}

/** What a season is, and how it works. */
export async function showInfoDialog(isFtue = false): Promise<void> {
  await dialogUIStore().show(() => <SeasonPassInfoDialog isFtue={isFtue} />).whenDismissed;
}
