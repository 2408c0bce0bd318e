import { DependencyContainer, DomainStoreTypes, inject, ScreenStoreTypes } from '@/core/container';
import { samePlayer } from '@/core/life-cycle/samePlayer';
import { nativeModule } from '@/core/native/nativeModule';
import { loc } from '@/core/text/loc';
import { sprintf } from '@/core/text/sprintf';
import { kMinuteInMillis } from '@/core/time/TimeConstants';
import { TimeUtils } from '@/core/time/TimeUtils';
import { DeepLinkAction } from '@/shell/links/vocabulary/deepLinkNames';
import { DeepLinkScreen } from '@/shell/links/vocabulary/DeepLinkScreen';
import { LocalNotificationFeature } from '@/shell/notifications/local/LocalNotificationFeature';
import { kDefaultLocalNotificationContentIdentifier } from '@/shell/notifications/local/LocalNotificationIdentifier';
import type { LocalNotificationConfig } from '@/shell/notifications/local/LocalNotificationProvider';
import { daytimeOf } from '@/shell/notifications/local/planNotices';
import { SoloChallengeNotificationType } from '@/shell/notifications/local/notificationTypes';
import { featurePart } from '@/ui/featurePart';
import { SoloChallengeTaxonomy } from '../SoloChallengeTaxonomy';
import type { SoloChallengeUIStore } from '../stores/SoloChallengeUIStore';
import type { NotificationSwitch, RNSoloChallengeBridge } from './RNSoloChallengeBridge';

export interface BotAvailableNoticeProps {
  readonly challengeId: number;
  readonly goalIndex: number;
  readonly title: string;
  readonly message: string;
}

/** The notice for players who have the app open. */
export const BotAvailableNotice = featurePart<BotAvailableNoticeProps>('BotAvailableNotice');

interface DueNotice {
  readonly challengeId: number;
  readonly goalIndex: number;
  readonly name: string;
  readonly picture: string;
  /** On the server's clock, in milliseconds. */
  readonly readyAt: number;
}

const bridge = () => nativeModule<RNSoloChallengeBridge>('RNSoloChallengeBridge');

/** Tells players when the bot that they wait for is ready again. */
export class BotNotice {
  private latest: DueNotice | undefined;
  private isScheduled = false;

  constructor(
    private readonly series: SoloChallengeUIStore,
    private readonly settingsStore = inject(DomainStoreTypes.Settings),
    private readonly userStore = inject(DomainStoreTypes.User),
    private readonly localNotificationStore = inject(DomainStoreTypes.LocalNotification),
  ) {}

  /** Nothing while there is none to set: no bot rests or has stars left, a game runs, or the event ends first. Observable. */
  get due(): DueNotice | undefined {
    const { soloChallengeStore, surfacing } = this.series;
    const { currentChallengeSequence: sequence, hasActiveCurrentChallengeGame } = soloChallengeStore;
    const isWanted = this.settingsStore.optedIntoSoloChallengeNotifs && this.userStore.loggedInUser !== null;
    if (!isWanted || !surfacing.isNotificationOptimizationEnabled || hasActiveCurrentChallengeGame) return undefined;
    const { challenge, goal } = surfacing.nextGoalWithChallengeToSurfaceWithTimeRemaining;
    if (!goal || !sequence || (sequence.isChallengeCompleted && !sequence.hasIncompleteMasteryGoals)) return undefined;
    const readyAt = Date.parse(goal.next_attempt_at ?? '');
    if (readyAt > Date.parse(sequence.challengeModel.ended_at ?? '')) return undefined;
    return {
      challengeId: challenge.challengeModel.id,
      goalIndex: goal.index,
      name: this.series.getSoloBotDisplayName(goal.index, challenge),
      picture: this.series.getSoloBotImageUrl(goal.index, challenge),
      readyAt,
    };
  }

  /** Whenever it changes, the notice is set anew. Observable. */
  get occasion() {
    return { due: this.due, isPlaying: this.series.soloChallengeStore.hasActiveCurrentChallengeGame };
  }

  /** The system lets the app notify the player, who wants to hear of ladders. */
  async isOptedInForSCNotifs(): Promise<boolean> {
    const { areNotificationsEnabled } = nativeModule<NotificationSwitch>('RNAppBridge') ?? {};
    const isAllowed = bridge() !== undefined && ((await areNotificationsEnabled?.()) ?? false);
    await this.series.whenInitialized;
    return isAllowed && this.settingsStore.optedIntoSoloChallengeNotifs;
  }

  /** In place of the one that was set before. */
  readonly updateBotAvailableNotif = async (): Promise<void> => {
    const { latest } = this;
    const { due, isPlaying } = this.occasion;
    // The wait is over: the notice is on screen, or about to come. It stays.
    if (!due && !isPlaying && latest && latest.readyAt <= TimeUtils.serverTime) return;
    this.cancel();
    this.latest = due;
    const isSamePlayer = samePlayer();
    if (!due || !(await this.isOptedInForSCNotifs()) || !isSamePlayer() || this.latest !== due) return;
    const { challengeId, goalIndex, name, picture, readyAt } = due;
    const delay = readyAt - TimeUtils.serverTime;
    if (delay <= 0) return;
    SoloChallengeTaxonomy.trackBotAvaliableNotifScheduled(delay / kMinuteInMillis);
    const now = Date.now();
    const byDay = (daytimeOf({ date: now + delay }) ?? now + delay) - now;
    bridge()?.scheduleBotAvailableNotif?.(goalIndex, challengeId, name, picture, byDay);
    this.isScheduled = true;
  };

  /** The player may have allowed notifications since the last try. */
  readonly tryAgain = (): void => {
    if (!this.isScheduled) void this.updateBotAvailableNotif();
  };

  /** The native part's notice knows no player: it does not go with the script's own. */
  cancel(): void {
    if (this.isScheduled) SoloChallengeTaxonomy.trackBotAvaliableNotifCancelled();
    this.isScheduled = false;
    this.latest = undefined;
    bridge()?.cancelBotAvailableNotif?.();
  }

  /** For developers: at once, set by the script itself. */
  debugUpdateBotAvailableNotif(): void {
    this.localNotificationStore.scheduleLocalNotification({
      date: new Date(),
      isExact: true,
      identifier: {
        feature: LocalNotificationFeature.SoloChallenge,
        type: SoloChallengeNotificationType.BotUnlock,
        contentIdentifier: kDefaultLocalNotificationContentIdentifier,
      },
    });
  }

  /** What it says, and where it leads. */
  readonly soloChallengeBotUnlockConfig = {
    info: () => {
      const { challenge, goal } = this.series.surfacing.nextGoalWithChallengeToSurface;
      if (!goal) return null;
      const name = this.series.getSoloBotDisplayName(goal.index, challenge);
      return {
        title: loc('lrm3_solo_series'),
        message: sprintf(loc('solo_series_bot_available'), name),
        extraParams: { nextAvailableGoalChallenge: challenge, nextAvailableGoalIndex: goal.index },
      };
    },
    action: () =>
      DependencyContainer.get(ScreenStoreTypes.DeepLink).handleParameters({
        qv_action: DeepLinkAction.Navigate,
        qv_screen: DeepLinkScreen.SoloChallengeLadder,
        qv_user_authentication_not_required: true,
        qv_wait_for_optimizations: true,
      }),
    renderInlineContent: () => {
      const info = this.soloChallengeBotUnlockConfig.info();
      if (!info) return null;
      const { extraParams, message, title } = info;
      return (
        <BotAvailableNotice
          challengeId={extraParams.nextAvailableGoalChallenge.challengeModel.id}
          goalIndex={extraParams.nextAvailableGoalIndex}
          title={title}
          message={message}
        />
      );
    },
  } satisfies LocalNotificationConfig;
}
