import { computed } from 'mobx';
import { DomainStoreTypes, inject, InjectableBase, ScreenStoreTypes, UtilTypes } from '@/core/container';
import { kSecondInMillis } from '@/core/time/TimeConstants';
import { EnergyType } from '@/features/energy';
import { QuickPlayGameType } from '../models/quickPlayNames';
import { leaderboardCells } from './leaderboardCells';

const { QuickPlayEvent } = EnergyType;
const { LightningDuel, WordRivals } = QuickPlayGameType;

/** What the board shows of quick play at the end of its games: prices, stars and tickets. */
export class GameboardQuickPlayEventsModel extends InjectableBase {
  constructor(
    private readonly quickPlayEventsStore = inject(DomainStoreTypes.QuickPlayEvents),
    private readonly leaderboardStore = inject(DomainStoreTypes.QuickPlayEventsLeaderboard),
    private readonly leaderboardUIStore = inject(ScreenStoreTypes.QuickPlayEventsLeaderboard),
    private readonly energyStore = inject(DomainStoreTypes.Energy),
  ) {
    super(UtilTypes.GameboardQuickPlayEventsModel);
    this.awaitDependenciesAndInit();
  }

  @computed get serializedModel() {
    const { duelsModel, leaderboardModel, playerModel, wordRivalsModel } = this;
    return { duelsModel, leaderboardModel, playerModel, wordRivalsModel };
  }

  private get duelsModel() {
    const { duelsLoseStars, duelsWinStars } = this.quickPlayEventsStore;
    return {
      duelsEnergyPrice: this.quickPlayEventsStore.getEnergyCostForGameType(LightningDuel),
      duelsLoseStars,
      duelsWinStars,
      enabled: this.quickPlayEventsStore.isGameTypeEnabled(LightningDuel),
    };
  }

  private get wordRivalsModel() {
    const { wordRivalsLoseStars, wordRivalsTieStars, wordRivalsWinStars } = this.quickPlayEventsStore;
    return {
      enabled: this.quickPlayEventsStore.isGameTypeEnabled(WordRivals),
      wordRivalsEnergyPrice: this.quickPlayEventsStore.getEnergyCostForGameType(WordRivals),
      wordRivalsLoseStars,
      wordRivalsTieStars,
      wordRivalsWinStars,
    };
  }

  private get leaderboardModel() {
    const { isEnabledAndOptedIn, leaderboardNeighbors } = this.leaderboardStore;
    return {
      cells: isEnabledAndOptedIn ? leaderboardCells(leaderboardNeighbors) : [],
      leaderboardEnabled: isEnabledAndOptedIn,
      shouldShowResults: this.leaderboardUIStore.shouldShowResults,
    };
  }

  private get playerModel() {
    const score = this.leaderboardStore.currentUserLeaderboardModel?.score;
    return {
      energyCount: this.energyStore.energy(QuickPlayEvent),
      energyRegenTimeRemainingSeconds: this.energyStore.timeRemainingMilliseconds(QuickPlayEvent) / kSecondInMillis,
      maxEnergyBalance: this.energyStore.maxEnergy(QuickPlayEvent),
      ...(score !== undefined && { score }),
    };
  }
}

export type QuickPlayOnBoard = GameboardQuickPlayEventsModel['serializedModel'];

declare module '@/core/container/Token' {
  interface Bound {
    GameboardQuickPlayEventsModel: GameboardQuickPlayEventsModel;
  }
}
