/*
 * Runs the tooltips on an event's landing page and picks at most one tour for a visit. `begin`
 * waits for open dialogs, then chooses by the kind of event and by what the player has seen. Most
 * tours go through `inStep`, which brackets them with the visit's `beginStep` and `endStep` and,
 * on tablets, a blocker. `tell` shows a single tooltip and answers whether it was seen. The marks
 * in `firstUses` are mostly set after the telling, so a tour that was cut short can come again.
 */
import { when } from 'mobx';
import { Taxonomy } from '@/core/analytics/Taxonomy';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { DeviceInfoService } from '@/core/device/DeviceInfoService';
import { AppEvents } from '@/core/events/AppEvents';
import { afterNumber } from '@/core/text/afterNumber';
import { loc } from '@/core/text/loc';
import { sprintf } from '@/core/text/sprintf';
import { kSecondInMillis } from '@/core/time/TimeConstants';
import { TimeUtils } from '@/core/time/TimeUtils';
import { TabletSecondaryScreenTapAwayBlocker } from '@/shell/tablet/TabletSecondaryScreenTapAwayBlocker';
import { BlockerType } from '@/ui/dialog/stack/DialogRequestParams';
import { actionButtonsDisabled } from '../../event/landing/actionButtonsDisabled';
import type { LandingVisit } from '../../event/landing/LandingVisit';
import { offerPlayModes } from '../../event/landing/offerPlayModes';
import type { MinigameEvent } from '../../models/MinigameEvent';
import { MinigameEventsTaxonomy } from '../../taxonomy/MinigameEventsTaxonomy';
import { MinigameOutOfResourcesNavigationSource } from '../../taxonomy/words';
import { showTourTooltip, type TourTooltip } from '../showTourTooltip';
import { StepText } from '../StepText';
import { withIcons } from '../withIcons';
import '../texts/minigameTourTexts';

const kTag = 'MinigameEventsLandingScreen';

/** Before a step, in milliseconds: the page comes to rest, and the player looks at it. */
const kTourDelay = 300;
const kTourDuration = 500;
const kKeepPlayingDelay = kSecondInMillis;
/** For the first meter of a hunt: the first point that the player earns fills it. */
const kWordHuntReserve = 1;

/**
 * Looked up at each call and not on import, so the container need not be ready when this module
 * loads.
 */
const events = () => DependencyContainer.get(DomainStoreTypes.MinigameEvents);
const screens = () => DependencyContainer.get(ScreenStoreTypes.MinigameEvents);

/** Explains an event's page at the player's first visits. Whatever was not read comes again with the next one. */
export class LandingTour {
  constructor(
    private readonly visit: LandingVisit,
    private readonly isHere: () => boolean,
  ) {}

  /** Answers whether the player was told something. */
  async begin(event: MinigameEvent, isBackFromBoard: boolean): Promise<boolean> {
    // A dialog's only button must stay within reach.
    const dialogUIStore = DependencyContainer.get(ScreenStoreTypes.Dialog);
    // `when` checks again as the observables it has read change. Leaving the page therefore ends
    // the wait by itself only if `isHere` reads observable state.
    await when(() => !dialogUIStore.isShowingDialog || !this.isHere());
    if (!this.isHere()) return false;
    const { firstUses, hasSeenPlayClassicFTUEForMemoryMatch: isOver } = screens();
    // The order matters, since the first match decides. What boards of pairs cost comes before the
    // rest, and the reminder to keep playing comes last.
    if (firstUses.shouldShowMemoryMatchFTUETooltips(event)) return this.showMemoryMatchLandingPageFTUEOne(event);
    // Returns even when the answer is false, so a player past the classic tour gets neither the
    // earning tooltips nor the reminder.
    if (isOver) return this.trySurfaceSoloChallengeFTUE(event);
    if (!actionButtonsDisabled(event)) return this.trySurfaceFTUETooltips(event);
    return isBackFromBoard && this.checkForInProgressWarning(event);
  }

  /** The player has neither left nor chosen something to do. */
  private readonly isWanted = (): boolean => this.isHere() && this.visit.ftueTooltipScreenLock;

  /** On tablets a tap beside the page would close it. However the step ends, home and the way back work again. */
  private async inStep(step: () => Promise<void>, isBlocking = DeviceInfoService.usesTabletUI()): Promise<boolean> {
    const { visit } = this;
    visit.beginStep();
    const tapAwayDialogController = isBlocking
      ? DependencyContainer.get(ScreenStoreTypes.Dialog).show(
          () => <TabletSecondaryScreenTapAwayBlocker disableBackPress />,
          { blockerType: BlockerType.None, leavesAds: true },
        )
      : undefined;
    try {
      // 300 plus 500, so 800 milliseconds pass before the step. The player may leave or choose
      // something meanwhile, hence the check that follows.
      await TimeUtils.sleep(kTourDelay + kTourDuration);
      if (this.isWanted()) await step();
    } finally {
      // Runs also when the step throws; otherwise the blocker would stay over the page. `endStep`
      // is left out once the player has gone.
      void tapAwayDialogController?.dismiss();
      if (this.isHere()) visit.endStep();
    }
    // True means that a step was begun, not that a tooltip was seen: it is the answer even if the
    // player left during the wait.
    return true;
  }

  private tell(event: string, content: () => React.ReactNode, more: Partial<TourTooltip> = {}): Promise<boolean> {
    const eventData = { content: () => <StepText>{content()}</StepText> };
    // `more` is spread after the default `isWanted` and can replace it, but not `eventData`, which
    // comes last.
    return showTourTooltip(event, { isWanted: this.isWanted, ...more, eventData });
  }

  // How points are earned

  private trySurfaceFTUETooltips(event: MinigameEvent): Promise<boolean> {
    const store = screens();
    const { firstUses } = store;
    return this.inStep(async () => {
      // A hunt takes several visits. At the first, both tooltips show and points are granted;
      // while the player has earned none, later visits show only the second; once some are earned,
      // the second shows and the tour is marked as seen. Boards of pairs count as known from the
      // start and skip the grant.
      const isKnown = store.hasEarnedEventPointsFTUE || event.isMemoryMatch;
      if (!isKnown && !store.hasBeenGrantedEventPointsFTUE) {
        // Not awaited, so the tooltip does not wait for the server. The granted mark is set
        // synchronously inside, before the first await.
        void this.tryResourcesGrant(event, true);
        await this.showEarningDooberTooltip(event, false);
        if (!this.isWanted()) return;
      }
      this.visit.point();
      await this.showEarningDooberTooltip(event, true);
      // While points are not yet earned it stops without marking, so the second tooltip returns at
      // the next visit.
      if (!isKnown || !this.isWanted()) return;
      firstUses.markGranted();
      firstUses.markSeenClassicFtue();
    });
  }

  private async showEarningDooberTooltip(event: MinigameEvent, showSecondTutorial: boolean): Promise<void> {
    const { eventType } = event;
    const wasShown = await this.tell(
      AppEvents.ShowMinigameEventsLandingScreenEarningDoobersTooltip,
      () => this.earningDoobersTooltipContent(event, showSecondTutorial),
      { onShow: () => MinigameEventsTaxonomy.trackLandingPageFtueFillTheMeter(eventType, Taxonomy.view) },
    );
    if (wasShown) MinigameEventsTaxonomy.trackLandingPageFtueFillTheMeter(eventType, Taxonomy.click);
  }

  private earningDoobersTooltipContent({ challengeId, isMemoryMatch }: MinigameEvent, showSecondTutorial: boolean) {
    const { getEventPointImageSource, getResourceImageSource } = screens();
    if (!showSecondTutorial) {
      const point = afterNumber(events().getEventPointCoinProduct(challengeId)?.localizedProductName ?? '');
      return withIcons(
        sprintf(loc('minigame_events_landing_earn_ftue_1'), point),
        getEventPointImageSource(challengeId),
        kTag,
      );
    }
    const resource = events().getResourceCoinProduct(challengeId);
    // The texts differ in number: boards of pairs take the singular name, hunts the plural one.
    const name = isMemoryMatch ? resource?.localizedProductNameSingular : resource?.localizedProductName;
    const text = loc(`minigame_events_landing_earn_ftue_2${isMemoryMatch ? '_memory_match' : ''}`);
    return withIcons(sprintf(text, afterNumber(name ?? '')), getResourceImageSource(challengeId), kTag);
  }

  /** Fills the meter, but for what the player is to earn. Settles once the server has done so. */
  private async tryResourcesGrant(event: MinigameEvent, mark: boolean): Promise<void> {
    const reserve = event.isMemoryMatch ? 0 : kWordHuntReserve;
    const { points: held } = events().balanceOf(event);
    // With 10 points required, a hunt that holds 0 misses 10 - 0 - 1 = 9, which leaves one to
    // earn. A board of pairs that holds 4 misses 10 - 4 - 0 = 6 and is filled up.
    const missing = events().getEventPointsRequiredConfig(event.eventType) - held - reserve;
    // A hunt is helped only from zero, so points the player has earned are never topped up. Boards
    // of pairs may hold some already.
    const canGrant = events().minigameResourceEvent !== undefined && (held === 0 || event.isMemoryMatch);
    // Set before the checks below, so the attempt counts even where nothing is sent.
    if (mark) screens().firstUses.markGranted();
    if (!canGrant || missing <= 0) return;
    await events().sendFreePoints(event, missing);
    if (event.isMemoryMatch) {
      const { memoryMatchFTUEGrant } = MinigameOutOfResourcesNavigationSource;
      events().trackMemoryMatchFTUEGrant(event.challengeId, memoryMatchFTUEGrant, reserve);
    }
  }

  // What boards of pairs cost

  /** It has time, and comes after the popups that wait. */
  private showMemoryMatchLandingPageFTUEOne(event: MinigameEvent): Promise<boolean> {
    const { challengeId, eventIdAndStageForTaxonomy: stage, eventType } = event;
    return this.inStep(async () => {
      // Read once, so the tooltip's words and the branch after it agree even if the balance
      // changes while the tooltip is up.
      const hasChip = event.hasEnoughResourcesToPlay;
      await this.tell(
        AppEvents.ShowMinigameEventsLandingButtonTooltip,
        () => this.renderLandingPageButtonTooltipText(event, hasChip),
        {
          isQueued: true,
          onShow: () => MinigameEventsTaxonomy.trackEventChipIntro(eventType, Taxonomy.view, stage),
        },
      );
      if (!this.isWanted()) return;
      if (hasChip) this.visit.callToPlay();
      else {
        MinigameEventsTaxonomy.trackEventChipIntro(eventType, Taxonomy.click, stage);
        // The grant starts as the argument is evaluated, and the visit receives its promise. It
        // passes false, so the granted mark of the earning tour stays untouched.
        await this.visit.receiveFlips(this.tryResourcesGrant(event, false));
      }
      // Comes last: a player who leaves before this point is told again. The `false` below leaves
      // out the tablet blocker for this step.
      if (this.isHere()) screens().firstUses.markLandingPageButtonFTUESeen(challengeId);
    }, false);
  }

  private renderLandingPageButtonTooltipText(event: MinigameEvent, hasChip: boolean) {
    const { challengeId, eventType, memoryMatchStageEntryCost } = event;
    const name = afterNumber(events().getResourceCoinProduct(challengeId)?.localizedProductName ?? '');
    const text = loc(`minigame_events_landing_memory_match_${hasChip ? 'has' : 'no'}_chip`);
    // Both texts receive the same arguments in this order: resource name, kind of event, entry
    // cost. A translation must keep to it.
    const filled = sprintf(text, name, screens().eventDescription(eventType), memoryMatchStageEntryCost);
    return withIcons(filled, screens().getResourceImageSource(challengeId), kTag);
  }

  /** Players who come back from a board of pairs can go on with it. */
  private async checkForInProgressWarning(event: MinigameEvent): Promise<boolean> {
    const { firstUses } = screens();
    if (!firstUses.shouldShowKeepPlayingTooltip(event)) return false;
    // Runs outside `inStep`, so no step has begun and the lock that `isWanted` asks for cannot be
    // relied on. `isHere` replaces it.
    const wasShown = await this.tell(
      AppEvents.ShowMinigameEventsLandingButtonTooltip,
      () => loc('minigame_events_landing_memory_match_keep_playing'),
      { delay: kKeepPlayingDelay, isWanted: this.isHere },
    );
    // Marked only if seen, although the method answers true either way.
    if (wasShown) firstUses.markSeenLandingPageKeepPlayingTooltip();
    return true;
  }

  // Where points are earned

  private async trySurfaceSoloChallengeFTUE(event: MinigameEvent): Promise<boolean> {
    // Exactly 1 is asked for; a lower or a higher state shows nothing.
    if (screens().hasSeenPlaySoloChallengeFTUEState !== 1 || actionButtonsDisabled(event)) return false;
    // Pointing starts before the 800 milliseconds of `inStep`, and `stopPointing` is handed to
    // `offerPlayModes` to end it.
    this.visit.point();
    return this.inStep(() => offerPlayModes(event, this.isWanted, this.visit.stopPointing));
  }
}
