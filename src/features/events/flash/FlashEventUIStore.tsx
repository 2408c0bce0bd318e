/*
 * Connects flash events with the popups, dialogs and inline notifications that present them. Every
 * standing that it follows goes through takeStandings, which queues a due reward or announces
 * progress and then records the progress as the baseline for the next look. The intro, links and
 * tiles all end in showInfoDialog, which replaces the dialog that is open. Package data comes from
 * the economy store and counts only once validated there, so the intro and the reward contents
 * wait for that.
 */
import { computed } from 'mobx';
import { ChallengeType } from '@/core/catalogue/ChallengeType';
import {
  DependencyContainer,
  DomainStoreTypes,
  inject,
  InjectableBase,
  ScreenStoreTypes,
  ServiceTypes,
} from '@/core/container';
import { DeviceInfoService } from '@/core/device/DeviceInfoService';
import { samePlayer } from '@/core/life-cycle/samePlayer';
import { loc } from '@/core/text/loc';
import { loadedWithTexts } from '@/core/text/translations';
import { kSecondInMillis } from '@/core/time/TimeConstants';
import { comesTrue } from '@/core/utils/comesTrue';
import { celebrateBadge } from '@/features/badges';
import { ChallengeModel } from '@/features/challenges';
import type { PackageModel, PackageProductInstanceModel } from '@/features/economy';
import { PartyType } from '@/features/parties';
import type { ChallengeProgress } from '@/debug/controls/DebugChallengeProgressSelector';
import type { ContentSurfacingController } from '@/ui/dialog/stack/ContentSurfacingController';
import { StandardDialog } from '@/ui/dialog/standard/StandardDialog';
import { PopupGroup } from '@/ui/popups/PopupGroup';
import { whenListed } from '@/ui/popups/whenTold';
import { EventRewards } from '../EventRewards';
import '../texts/eventTexts';
import { hasLightningDuels } from '../neighbours';
import { buildFlashEventProgressInlineNotification } from './buildFlashEventProgressInlineNotification';
import type { FlashEventChallenge } from './FlashEventChallenge';
import { FlashEventsTaxonomy } from './FlashEventsTaxonomy';
import { offerCollectionGoods } from './offerCollectionGoods';

/** Other popups wait as long. */
const kPatience = 1.5 * kSecondInMillis;
/** More than a cell has room for. */
const kMostProducts = 3;

/** Shows flash events, tells players how far they are, and hands out what they have won. */
export class FlashEventUIStore extends InjectableBase {
  private readonly rewards = new EventRewards<FlashEventChallenge>({
    type: ChallengeType.FlashEvent,
    // A function, so the text is looked up when the title is needed and not while the store is
    // being built.
    title: () => loc('lrm3_flash_events_challenge_completed'),
    popupOf: ({ challengeModel }) => ({
      uniqueKey: `flashEventCompletionDialog_${challengeModel.id}`,
      force: true,
      immediate: !this.flashEventStore.isFlashEventLightningDuel(challengeModel),
    }),
    onShown: event => FlashEventsTaxonomy.trackCompletionDialogShown(event),
    onGiven: (_event, rewards) => offerCollectionGoods(rewards),
    // The badge is queued from here, so it cannot come before the player has acknowledged the
    // reward.
    onAcknowledged: event => this.queueBadge(event),
  });
  /** How far the player was in each event when the app last looked, by the challenge's id. */
  private challengeProgressMap = new Map<number, number>();
  /**
   * Held so that the next info dialog can dismiss this one; showInfoDialog sets and clears it.
   */
  private currentlyShowingInfoDialog: ContentSurfacingController<unknown> | undefined;

  constructor(
    private readonly challengesStore = inject(DomainStoreTypes.Challenges),
    private readonly economyStore = inject(DomainStoreTypes.Economy),
    private readonly flashEventStore = inject(DomainStoreTypes.FlashEvent),
    private readonly dialogUIStore = inject(ScreenStoreTypes.Dialog),
    private readonly inlineNotificationUIStore = inject(ScreenStoreTypes.InlineNotification),
    private readonly loggingService = inject(ServiceTypes.Logging),
    private readonly mysteryBoxStore = inject(DomainStoreTypes.MysteryBox),
  ) {
    super(ScreenStoreTypes.FlashEvent);
    this.awaitDependenciesAndInit();
  }

  override async init(): Promise<void> {
    FlashEventsTaxonomy.trackChromeVersion(DeviceInfoService.getChromeVersion());
    // takeStandings is an arrow field and can be passed on without losing its `this`.
    this.follow('ChallengeProgress', () => this.standings, this.takeStandings);
  }

  /**
   * The baselines belong to one player. Left in place, they would be compared with the next
   * player's progress and could announce a step that nobody made.
   */
  override forgetPlayer(): void {
    this.rewards.forgetPlayer();
    this.challengeProgressMap = new Map();
  }

  // What there is to win

  get shouldShowRewardContents(): boolean {
    return this.initialized && this.economyStore.packagesValidated && this.flashEventStore.showRewardContents;
  }

  /** Packages that the catalogue lacks are left out. */
  getRewardPackages({ challengeModel }: FlashEventChallenge): readonly PackageModel[] {
    // The empty array makes flatMap skip an unknown id: of three ids with the second unknown, two
    // packages remain, in their order.
    return challengeModel.rewards.claimables.flatMap(id => this.economyStore.getPackageModel(id) ?? []);
  }

  /**
   * Looks at the first reward package alone, and products with quantity 0 are dropped before they
   * are counted.
   */
  getPackageProducts(event: FlashEventChallenge): readonly PackageProductInstanceModel[] {
    const [reward] = this.getRewardPackages(event);
    const products = (reward?.package_products ?? []).filter(({ quantity }) => quantity !== 0);
    // One to three products are expected. None, or four and more, logs an error, but the list is
    // still returned whole, so a caller must cope with any length.
    if (products.length === 0 || products.length > kMostProducts) {
      const { id, name } = event.challengeModel;
      const message = `The reward of ${name} (${id}) holds ${products.length} products`;
      this.loggingService.error('FlashEventUIStore.getPackageProducts', message);
    }
    return products;
  }

  getMysteryBoxRewardPackage(event: FlashEventChallenge): PackageModel | undefined {
    const isBox = ({ package_identifier }: PackageModel) =>
      this.mysteryBoxStore.isMysteryBoxPackageId(package_identifier);
    return this.getRewardPackages(event).find(isBox);
  }

  /**
   * Undefined when the event gives no badge, in which case queueBadge stops.
   */
  getRewardBadge({ challengeModel }: FlashEventChallenge) {
    return challengeModel.rewards.badges[0];
  }

  /** The badge takes its turn after the rewards. */
  private queueBadge(event: FlashEventChallenge): void {
    const badge = this.getRewardBadge(event);
    if (!badge) return;
    // Taken now and asked again when the popup's turn comes: the wait may be long enough for
    // another player to sign in, who must not be shown this badge.
    const isSamePlayer = samePlayer();
    DependencyContainer.get(ScreenStoreTypes.Popup).queueDynamicPopup({
      group: PopupGroup.Owed,
      uniqueKey: `flashEventBadgeCompletionDialog_${event.challengeModel.id}`,
      immediate: !this.flashEventStore.isFlashEventLightningDuel(event.challengeModel),
      endsWithShow: true,
      show: async () => {
        if (isSamePlayer()) await celebrateBadge(badge);
      },
    });
  }

  // The events' own pages

  /** Each event introduces itself once, unless the player has finished it by then. */
  private get eventToIntroduce(): FlashEventChallenge | undefined {
    return this.flashEventStore.currentNewChallenges.find(({ challengeModel }) => !challengeModel.isCompleted);
  }

  @computed get shouldShowIntroDialog(): boolean {
    const isReady = this.initialized && this.economyStore.packagesValidated && this.flashEventStore.isEnabled;
    return isReady && this.eventToIntroduce !== undefined;
  }

  /** At a launch the goods come a moment later than the events that give them. */
  async wantsIntroDialog(): Promise<boolean> {
    await this.whenInitialized;
    // With nothing to introduce there is no point in holding up the launch for the packages.
    if (!this.eventToIntroduce) return false;
    // The outcome of the wait is not needed, since shouldShowIntroDialog checks the packages
    // again. It also checks the event again, which may have been finished in the meantime.
    await comesTrue(() => this.economyStore.packagesValidated, kPatience);
    return this.shouldShowIntroDialog;
  }

  async showIntroDialog(): Promise<void> {
    // Looked up anew, as the event may be gone since the dialog was wanted; then nothing is shown.
    const event = this.eventToIntroduce;
    if (event) await this.showInfoDialog(event);
  }

  /** One at a time: the dialog of another event goes. Tiles hand over the challenge that gives them. */
  async showInfoDialog(eventOrChallenge: FlashEventChallenge | ChallengeModel): Promise<void> {
    const event =
      eventOrChallenge instanceof ChallengeModel ? this.flashEventStore.eventOf(eventOrChallenge) : eventOrChallenge;
    // The dialog's code is loaded on first use. This comes before the dismissal, so the old dialog
    // stays up until the new one can be shown.
    const { FlashEventInfoDialog } = await loadedWithTexts(import('./FlashEventInfoDialog'));
    void this.currentlyShowingInfoDialog?.dismiss();
    // Applies to every way in, so an event opened by a link or a tile is marked as well.
    event.challengeModel.markSeen();
    const dialog = this.dialogUIStore.show(() => <FlashEventInfoDialog challenge={event} />);
    this.currentlyShowingInfoDialog = dialog;
    await dialog.whenDismissed;
    // Another call may have put its own dialog here while this one waited. Clearing without the
    // check would lose that newer dialog, and the next call could not dismiss it.
    if (this.currentlyShowingInfoDialog === dialog) this.currentlyShowingInfoDialog = undefined;
  }

  /** Without an id to the first event. */
  async followLink(challengeId: string | number | undefined): Promise<void> {
    // A function, because the list can change during the wait: it is asked once while waiting and
    // again afterwards.
    const find = () => {
      const events = this.flashEventStore.currentVisibleChallenges;
      // Links carry ids as text, so '42' has to become 42 to match. Text that is not a number
      // becomes NaN, which equals no id, and so finds nothing.
      return challengeId ? events.find(({ challengeModel }) => challengeModel.id === Number(challengeId)) : events[0];
    };
    // A false answer ends the link silently. After a true one, an event that cannot be found is
    // reported as over.
    if (!(await whenListed(this.challengesStore.listed, () => find() !== undefined))) return;
    const event = find();
    if (event) await this.showInfoDialog(event);
    else this.tellThatItIsOver();
  }

  /** Links to matches between teams whose points count for an event. */
  async executeDeepLink(): Promise<void> {
    await this.whenInitialized;
    // Needs both the duels feature and a current duel event, and is evaluated again after the wait
    // for the same reason as in followLink.
    const canPlay = () => hasLightningDuels() && this.flashEventStore.currentLightningDuelChallenges.length > 0;
    if (!(await whenListed(this.challengesStore.listed, canPlay))) return;
    if (canPlay()) await DependencyContainer.get(ScreenStoreTypes.Party).joinParty(PartyType.FlashEventDuel);
    else this.tellThatItIsOver();
  }

  private tellThatItIsOver(): void {
    this.dialogUIStore.show(() => (
      <StandardDialog title={loc('event_over_title')} message={loc('event_is_over')} buttonText={loc('dialog_ok')} />
    ));
  }

  // How far the player is

  private get standings() {
    // While the feature is off there are no standings, so neither rewards nor progress are
    // handled.
    if (!this.flashEventStore.isEnabled) return [];
    // Started events include ended ones, whose rewards can still be due. Reading isDue here makes
    // it part of the followed value, next to the progress.
    return this.flashEventStore.startedChallenges.map(event => ({
      event,
      progress: event.progress,
      isDue: this.rewards.isDue(event),
    }));
  }

  private readonly takeStandings = (standings: FlashEventUIStore['standings']): void => {
    for (const { event, isDue, progress } of standings) {
      const { id } = event.challengeModel;
      // Undefined at the first look at an event. That look only sets the baseline, so progress
      // from before the launch is not announced as new.
      const previous = this.challengeProgressMap.get(id);
      // A due reward goes first and replaces the progress notification for this round.
      if (isDue) void this.rewards.queue(event);
      else if (previous !== undefined && this.hasPassedThreshold(event, previous)) this.showProgress(event, previous);
      // Recorded in every case, shown or not, so the next comparison starts from here and does not
      // announce the same step twice.
      this.challengeProgressMap.set(id, progress);
    }
  };

  private hasPassedThreshold(event: FlashEventChallenge, previous: number): boolean {
    const { challengeModel, progress } = event;
    if (challengeModel.isCompleted || this.flashEventStore.isFlashEventLightningDuel(challengeModel)) return false;
    // Turns points into shares before comparing: with a goal of 200, going from 90 to 110 is 0.45
    // to 0.55, which passes a threshold of 0.5.
    return this.shouldShowInlineNotifForChallengeProgress(
      event.percentComplete(previous),
      event.percentComplete(progress),
    );
  }

  /** Both are shares of the goal. The player hears once of a move that passes several thresholds. */
  shouldShowInlineNotifForChallengeProgress(previous: number, current: number): boolean {
    // With thresholds 0.25, 0.5 and 0.75, a move from 0.2 to 0.6 finds 0.25 and gives true, once.
    // From 0.25 to 0.4 it finds 0.5 and gives false. The first match is the nearest one only if
    // the list ascends. Past the last threshold nothing is found.
    const next = this.flashEventStore.flashEventInlineNotifThresholds.find(threshold => threshold > previous);
    return next !== undefined && current >= next;
  }

  /** Shows also what is only played, as two shares of the goal. */
  debugHandleChallengeProgressForInlineNotif(event: FlashEventChallenge, shares: ChallengeProgress) {
    const { currentPercentProgress, previousPercentProgress } = shares;
    if (this.shouldShowInlineNotifForChallengeProgress(previousPercentProgress, currentPercentProgress))
      this.showProgress(event, undefined, shares);
  }

  private showProgress(event: FlashEventChallenge, previous?: number, shares?: ChallengeProgress): void {
    // News that is unwelcome now is dropped, not kept for later, because takeStandings moves the
    // baseline on regardless.
    if (!this.inlineNotificationUIStore.isNewsWelcome) return;
    // Shares are passed only by the debug path, which must not add to the counts.
    if (!shares) FlashEventsTaxonomy.trackViewedProgressInlineNotification(event);
    this.inlineNotificationUIStore.showInlineNotification(
      buildFlashEventProgressInlineNotification(event, previous, shares),
    );
  }
}

declare module '@/core/container/Token' {
  interface Bound {
    FlashEventUIStore: FlashEventUIStore;
  }
}
