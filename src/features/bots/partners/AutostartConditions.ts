import { computed } from 'mobx';
import { DomainStoreTypes, inject } from '@/core/container';
import { kSecondInMillis } from '@/core/time/TimeConstants';
import { TimeUtils } from '@/core/time/TimeUtils';
import { creation } from './Autostarts';
import type { BasePracticePartnersStore } from './BasePracticePartnersStore';

/** Says whether it is time for a bot to begin a game by itself. The developers' menu lists all this in the same order. */
export class AutostartConditions {
  constructor(
    private readonly store: BasePracticePartnersStore,
    private readonly gameStore = inject(DomainStoreTypes.Game),
    private readonly userStore = inject(DomainStoreTypes.User),
  ) {}

  /** Whether a bot may begin a game at all. */
  @computed get isEligibleForAutoGameCreate(): boolean {
    const { store, gameStore } = this;
    return (
      store.isEnabled &&
      this.userStore.loggedInUser !== null &&
      gameStore.hasFetchedGamesSinceColdLaunch &&
      !gameStore.isAtMaxGames &&
      !creation.isUnderWay &&
      !store.games.pendingAutostartGame &&
      !store.isAutoGameCreateRetryInCooldown &&
      !store.isRefused
    );
  }

  @computed get isEligibleForAutostart(): boolean {
    const { bots, games, settings } = this.store;
    return (
      this.isEligibleForAutoGameCreate &&
      !this.optedOutOfAutostart &&
      games.activeGames.length < settings.autostartGameCap &&
      Boolean(bots.nextBotId) &&
      this.yourTurnGamesCount <= settings.pvpMoveThreshold &&
      !this.shouldSuppressAutostart &&
      !this.isAutostartOnCooldown &&
      !this.isFirstAutostartDelayed
    );
  }

  @computed get isEligibleForAutorematch(): boolean {
    const { games, settings } = this.store;
    return (
      this.isEligibleForAutoGameCreate &&
      !this.optedOutOfAutostart &&
      games.activeGames.length < settings.activeGameLimit &&
      games.gameOverRematchEligibleGames.length > 0
    );
  }

  get optedOutOfAutostart(): boolean {
    return this.store.settings.allowOptOut && (this.userStore.loggedInUser?.playingNowOptOut ?? false);
  }

  /** Games against people. */
  @computed get yourTurnGamesCount(): number {
    return this.gameStore.getActiveGames(game => game.isLocalPlayersTurn && game.isPvp).length;
  }

  get shouldSuppressAutostart(): boolean {
    return this.store.autostartSuppressionReasons.size > 0;
  }

  // Pauses

  get isAutostartOnCooldown(): boolean {
    return this.cooldownMillisRemaining > 0;
  }

  @computed get cooldownMillisRemaining(): number {
    const begun = Math.max(this.store.lastAutostartTimestamp ?? 0, this.lastDeclineTimestamp ?? 0);
    return TimeUtils.timeUntil(begun + this.autostartCooldownInMillis);
  }

  @computed get lastDeclineTimestamp(): number | null {
    const declined = this.gameStore.finishedGames.filter(
      game => game.isDeclinedByLocalPlayer && this.store.validGameType(game),
    );
    return declined.length > 0 ? Math.max(...declined.map(game => game.lastGameActionTime)) : null;
  }

  @computed get autostartCooldownInMillis(): number {
    const { autostartAttemptNumber, settings } = this.store;
    const { autostartCooldown, autostartCooldownArray: all } = settings;
    const seconds = all[Math.max(autostartAttemptNumber - 1, 0)] ?? all.at(-1) ?? autostartCooldown;
    return seconds * kSecondInMillis;
  }

  /** New players find their way first. */
  @computed get isFirstAutostartDelayed(): boolean {
    const { isLoginTimeForAutostartReady, loginTimeForAutostart, settings } = this.store;
    if (!isLoginTimeForAutostartReady) return true;
    if (loginTimeForAutostart === undefined) return false;
    return TimeUtils.timeUntil(loginTimeForAutostart + settings.firstAutostartDelaySeconds * kSecondInMillis) > 0;
  }
}
