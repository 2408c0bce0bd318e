import { runInAction } from 'mobx';
import { DomainStoreTypes, inject, ServiceTypes } from '@/core/container';
import { Told } from '@/core/life-cycle/Told';
import { AchievementLevelsModel } from '../models/AchievementLevelsModel';
import type { AchievementsResponse } from '../services/AchievementsService';

/** What the answers change. */
interface Achievements {
  levelsModel: AchievementLevelsModel;
  mergeAchievementDefinitionResponse(response: AchievementsResponse | undefined): void;
  mergeAchievementProgressResponse(response: AchievementsResponse | undefined): void;
}

/** Asks the server for levels, achievements, and how far the player is with them. */
export class AchievementFetches {
  private readonly levels = this.toldBy('fetchLevels', () => this.loadLevels());
  private readonly definitions = this.toldBy('fetchAchievementDefinitions', () => this.loadDefinitions());
  private readonly progress = this.toldBy('fetchAchievementProgress', () => this.loadProgress());

  constructor(
    private readonly store: Achievements,
    private readonly achievementsService = inject(ServiceTypes.Achievements),
    private readonly configStore = inject(DomainStoreTypes.Config),
    private readonly loggingService = inject(ServiceTypes.Logging),
  ) {}

  forgetPlayer(): void {
    for (const told of [this.levels, this.definitions, this.progress]) told.forget();
  }

  readonly refresh = async (): Promise<void> => {
    void this.levels.refresh();
    await Promise.all([this.definitions.refresh(), this.progress.refresh()]);
  };

  readonly fetchLevels = (): Promise<void> => this.levels.refresh();

  /** The freshness is in seconds. */
  readonly fetchAchievementDefinitions = async (freshness?: number): Promise<void> => {
    await this.loadDefinitions(freshness).catch(this.logger('fetchAchievementDefinitions'));
  };

  readonly fetchAchievementProgress = async (ids?: ReadonlySet<number>): Promise<boolean> => {
    try {
      await this.loadProgress(ids);
      return true;
    } catch (error) {
      this.logger('fetchAchievementProgress')(error);
      return false;
    }
  };

  private async loadLevels(): Promise<void> {
    const freshness = this.configStore.getNumber('AchievementLevelFreshnessIntervalInSec');
    const response = await this.achievementsService.fetchLevels(freshness);
    if (response) runInAction(() => (this.store.levelsModel = AchievementLevelsModel.fromResponse(response)));
  }

  private async loadDefinitions(
    freshness = this.configStore.getNumber('AchievementDefinitionsFreshnessIntervalInSec'),
  ): Promise<void> {
    const response = await this.achievementsService.fetchAchievementDefinitions(freshness);
    this.store.mergeAchievementDefinitionResponse(response);
  }

  private async loadProgress(ids?: ReadonlySet<number>): Promise<void> {
    const freshness = this.configStore.getNumber('AchievementProgressFreshnessIntervalInSec');
    const response = await this.achievementsService.fetchAchievementProgress(freshness, ids);
    this.store.mergeAchievementProgressResponse(response);
  }

  private toldBy(name: string, ask: () => Promise<void>): Told<void> {
    return new Told({ ask, onFailure: this.logger(name) });
  }

  private logger(name: string) {
    return (error: unknown): void => this.loggingService.error(`AchievementsStore ${name}`, error);
  }
}
