/*
 * Runs the closing steps of an entry to the ladder, one after the other. The stars are celebrated
 * first; then come tickets or tokens, depending on whether energy is enabled; a link that asks for
 * a game comes last, so it does not cut into the explanations. Waiting steps go through the run,
 * which ties them to the player's stay. The small functions below decide from the stores whether
 * there is anything to show at all.
 */
import { DependencyContainer, DomainStoreTypes, ServiceTypes } from '@/core/container';
import { AppEvents } from '@/core/events/AppEvents';
import { kSecondInMillis } from '@/core/time/TimeConstants';
import { promiseWithTimeout } from '@/core/utils/promiseWithTimeout';
import { kInitialGrantFtueSoloSeriesEnergyFlag, kInitialGrantFtueSoloSeriesEnergyPackage } from '@/features/economy';
import { EnergyWallet } from '@/features/energy';
import type { DeepLinkInfo } from '@/shell/links/DeepLinkInfo';
import type { TooltipEventProps } from '@/ui/tooltip/TooltipRequest';
import { configOf } from '../models/goals';
import { SoloChallengeCreateGameSource as Source } from '../models/SoloChallengeCreateGameSource';
import { SoloChallengeCtaStatus as Status } from '../models/SoloChallengeCtaStatus';
import { SoloChallengeTaxonomy } from '../SoloChallengeTaxonomy';
import { playForToken } from '../stores/followLadderLink';
import type { SoloChallengeUIStore } from '../stores/SoloChallengeUIStore';
import { soloDialogs } from '../stores/soloDialogs';
import { celebrateStars } from './celebrateStars';
import type { LadderRun } from './LadderRun';
import { explainTokens, type TicketsTooltip } from './LadderWallet';
import { explainTokenOnButton } from './tokenTooltip';

/** The ladder's tabs wait for a gift no longer, in milliseconds. */
const kPatience = 2 * kSecondInMillis;

/** What comes once the ladder stands still: the first tickets, a word on many of them, and what a link asks for. */
export async function concludeEntry(series: SoloChallengeUIStore, link: DeepLinkInfo, run: LadderRun): Promise<void> {
  await celebrateStars(run);
  if (series.soloChallengeStore.isSoloSeriesEnergyEnabled) {
    // The order matters: the wallet is loaded and the free tickets are granted before the tooltip
    // looks at how full it is.
    await run.stay(EnergyWallet.load());
    await run.stay(grantFreeTickets());
    showTooltipOfFullWallet();
    explainTokenOnButton(series);
  } else await run.stay(explainFirstTokens(series));
  await autostartGameFromDeeplinkIfNeeded(series, link, run);
}

/**
 * onShow comes from the caller and marks the tooltip as seen when it appears, not when it is
 * requested.
 */
const showWalletTooltip = (eventData: TicketsTooltip, onShow: () => void) =>
  DependencyContainer.get(ServiceTypes.EventEmitter).emit(AppEvents.ShowSoloChallengeEnergyTooltip, {
    eventData,
    onShow,
    bypassPopupStore: true,
  } satisfies TooltipEventProps);

async function grantFreeTickets(): Promise<void> {
  const economyStore = DependencyContainer.get(DomainStoreTypes.Economy);
  // Until the inventory has been fetched, a missing flag proves nothing, so the grant is left for
  // a later visit. Otherwise the ladder waits for it for at most 2000 milliseconds.
  const isInventoryKnown = economyStore.hasFetchedInventorySinceColdLaunch;
  // The store logs each failure. The server gives them once.
  if (isInventoryKnown && !economyStore.hasProduct(kInitialGrantFtueSoloSeriesEnergyFlag))
    await promiseWithTimeout(economyStore.grantPackage(kInitialGrantFtueSoloSeriesEnergyPackage), kPatience);
}

/**
 * At most one of the two appears, and the first-time one goes before the other.
 */
function showTooltipOfFullWallet(): void {
  const store = DependencyContainer.get(DomainStoreTypes.SoloChallengeCommon);
  if (store.shouldShowOverCapFTUETooltip)
    showWalletTooltip({ isFtue: true }, () => {
      store.markHasSeenSoloChallengeOverTheCapTooltipFTUE();
      SoloChallengeTaxonomy.trackFTUEOverCapTooltipViewed(store.soloSeriesEnergyValue);
    });
  else if (store.shouldShowSoloChallengeMaxCapTooltip)
    showWalletTooltip({}, () => store.setHasSeenSoloChallengeMaxCapTooltip(true));
}

/** Once they can be spent. */
async function explainFirstTokens(series: SoloChallengeUIStore): Promise<void> {
  // Taken before anything is shown. A player who has seen the explanation, has no tokens or cannot
  // spend them gets the word on the button instead.
  const { hasSeenTokensFTUE } = DependencyContainer.get(DomainStoreTypes.SoloChallengeCommon);
  // The season pass store may be absent, which counts as not being able to spend.
  const canSpend = DependencyContainer.find(DomainStoreTypes.SeasonPass)?.canSpendSoloChallengeTokens;
  if (canSpend && !hasSeenTokensFTUE && series.soloChallengeStore.tokenCount > 0) await explainTokens().whenDismissed;
  else explainTokenOnButton(series);
}

/**
 * Any web page can write a link that begins a game. Each does so once, while the player looks at the ladder, and only a
 * free game begins without a question.
 */
async function autostartGameFromDeeplinkIfNeeded(
  series: SoloChallengeUIStore,
  link: DeepLinkInfo,
  run: LadderRun,
): Promise<void> {
  // Strictly true: a string or a number in the link does not count. Such a link is not marked as
  // used.
  if (link.info.autostart !== true || !link.canExecute()) return;
  // Marked before the first await, so a second entry with the same link cannot begin another game.
  // It stays used even if no goal is playable or the player says no.
  link.didExecute();
  const ladder = series.soloChallengeStore.currentChallenge;
  const goal = ladder?.latestPlayableGoal;
  if (!ladder || !goal) return;
  // Read once, so at most one of the branches below applies. A status without a branch, such as
  // Continue, begins nothing.
  const status = series.ctaStatusOf(goal, ladder);
  if (status === Status.Free) await series.createGame(goal.index, Source.DeepLink, true, ladder);
  if (status === Status.Pay) await series.createGameAfterPayToPlay(goal.index, ladder);
  if (status === Status.Tokens) await playForToken(series, { goal, ladder });
  if (status !== Status.Energy) return;
  // Energy is the one case where this function asks by itself. A goal without a cost in its config
  // is asked about with 0.
  const isWanted = await run.stay(soloDialogs.askToPay(goal, configOf(goal).energy_cost ?? 0, 'tickets'));
  // Goes on as if the button had been pressed, with the status that the question was about.
  if (isWanted) await series.handleGameCreateCTAPress(status, goal, ladder);
}
