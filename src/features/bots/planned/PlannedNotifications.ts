import { createElement } from 'react';
import { Taxonomy } from '@/core/analytics/Taxonomy';
import { DomainStoreTypes, inject, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { samePlayer } from '@/core/life-cycle/samePlayer';
import { loc } from '@/core/text/loc';
import { sprintf } from '@/core/text/sprintf';
import { kSecondInMillis } from '@/core/time/TimeConstants';
import { TimeUtils } from '@/core/time/TimeUtils';
import { comesTrue } from '@/core/utils/comesTrue';
import type { GameModel } from '@/features/games';
import type { LocalNotificationIdentifier } from '@/shell/notifications/local/LocalNotificationIdentifier';
import { kRescheduleLocalNotificationsEvent } from '@/shell/notifications/local/LocalNotificationStore';
import { PracticePartnersNotificationType } from '@/shell/notifications/local/notificationTypes';
import { hasLeft } from '@/ui/loading/hasLeft';
import { LoadingPageDialog } from '@/ui/loading/LoadingPageDialog';
import { PracticePartnersTaxonomy } from '../partners/PracticePartnersTaxonomy';
import '../texts/botTexts';
import type { BasePracticePartnersForcedAutostartStore } from './BasePracticePartnersForcedAutostartStore';
import { secondsIn, type ScheduledForcedAutostartGame } from './ScheduledForcedAutostartGame';

const { ForcedAutostart } = PracticePartnersNotificationType;

/** From the tap on a notification until the game opens, or nothing does. */
const kNavigationPatience = 15 * kSecondInMillis;

/** Tells of each planned game on the phone, and opens the game when the player taps on that. */
export class PlannedNotifications {
  constructor(
    private readonly store: BasePracticePartnersForcedAutostartStore,
    private readonly userStore = inject(DomainStoreTypes.User),
    private readonly gameStore = inject(DomainStoreTypes.Game),
    private readonly localNotificationStore = inject(DomainStoreTypes.LocalNotification),
    private readonly connectivityStore = inject(DomainStoreTypes.Connectivity),
    private readonly dialogUIStore = inject(ScreenStoreTypes.Dialog),
    private readonly eventEmitterService = inject(ServiceTypes.EventEmitter),
    private readonly loggingService = inject(ServiceTypes.Logging),
  ) {}

  listen(): void {
    this.eventEmitterService.addListener(kRescheduleLocalNotificationsEvent, this.announceAgain);
  }

  announce({ contentIdentifier, scheduledTimestamp }: ScheduledForcedAutostartGame, botName: string): void {
    this.localNotificationStore.scheduleLocalNotification({
      date: TimeUtils.deviceDate(scheduledTimestamp),
      isExact: true,
      identifier: { feature: this.store.notificationFeature, type: ForcedAutostart, contentIdentifier },
      text: {
        title: loc('practice_partners_forced_auto_start_notification_title'),
        message: sprintf(loc('practice_partners_forced_auto_start_notification_message'), botName),
      },
    });
  }

  private readonly announceAgain = (): void => {
    for (const game of this.store.scheduledForcedAutostartGames) {
      const name = this.userStore.getUser(game.botId)?.displayName;
      if (name && game.scheduledTimestamp > TimeUtils.serverTime) this.announce(game, name);
    }
  };

  cancel(): void {
    this.localNotificationStore.cancelLocalNotificationsByType(this.store.notificationFeature, ForcedAutostart);
  }

  /** The game may still have to begin: the player waits for it, but not for ever. */
  readonly openAnnouncedGame = async ({ contentIdentifier }: LocalNotificationIdentifier): Promise<void> => {
    if (!this.connectivityStore.isOnline) return;
    const isSamePlayer = samePlayer();
    const loading = this.dialogUIStore.show(() => createElement(LoadingPageDialog));
    const findGame = () => (this.store.isReadyForProcessing ? this.gameFor(contentIdentifier) : undefined);
    await comesTrue(() => findGame() !== undefined, kNavigationPatience);
    await loading.dismiss();
    if (!isSamePlayer() || hasLeft(loading)) return;
    const gameId = findGame()?.id;
    const event = { contentIdentifier, action: Taxonomy.clicked, seconds: secondsIn(contentIdentifier), gameId };
    PracticePartnersTaxonomy.trackForcedAutostartNotification(event);
    if (gameId !== undefined) return this.gameStore.openGame(gameId);
    const message = `Game navigation timed out for ${contentIdentifier}`;
    return this.loggingService.error(`${this.store.logTag}.navigateToGame`, message);
  };

  private gameFor(contentIdentifier: string): GameModel | undefined {
    return this.store.basePracticePartnersStore.games.activeGames.find(
      ({ game_data }) => game_data.practice_partner_autostart_content_identifier === contentIdentifier,
    );
  }
}
