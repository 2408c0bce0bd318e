import { action, observableRef } from 'mobx';
import { InjectableBase } from '@/core/container';
import type { LoggingService } from '@/core/logging/LoggingService';
import { loadedWithTexts } from '@/core/text/translations';
import { kSecondInMillis } from '@/core/time/TimeConstants';
import { promiseWithTimeout } from '@/core/utils/promiseWithTimeout';
import { afterTurnCards, type AfterTurnCard } from '../slots';
import type { AfterTurnCellData, ShownCellData } from '../models/AfterTurnCellData';
import { AfterTurnCellType, type AfterTurnNavigationSource } from '../models/AfterTurnCellType';
import { AfterTurnConfigModel, type AfterTurnConfig } from '../models/AfterTurnConfigModel';
import { arrange, fillGroups } from '../models/chooseCells';
import type { AfterTurnDialogMetadata } from './AfterTurnDialogMetadata';

/** A condition that has not answered by then counts as not met. */
const kPatience = kSecondInMillis;

/** Decides which cards there are, by the settings in force and what each feature has to show. */
export abstract class ChosenCards extends InjectableBase {
  /** The cards of the latest drawer, from left to right. */
  @observableRef accessor cellData: readonly ShownCellData[] = [];
  @observableRef accessor config: AfterTurnConfig = new AfterTurnConfigModel();
  /** The suggested player with whom the next drawer begins. */
  currentDiscoverIndex = 0;

  private readonly cards = new Map<AfterTurnCellType, AfterTurnCard>();

  protected abstract readonly loggingService: LoggingService;

  override forgetPlayer(): void {
    this.cellData = [];
    this.currentDiscoverIndex = 0;
  }

  get cellOrderType(): readonly AfterTurnCellType[] {
    return this.cellData.map(({ cellType }) => cellType);
  }

  /** Stays until the app starts anew. */
  @action setConfig(config: AfterTurnConfig): void {
    this.config = config;
  }

  @action setDefaultConfig(): void {
    this.config = new AfterTurnConfigModel();
  }

  /** Whether a card of this kind can be built now. Never fails, and never takes long. */
  async shouldShowCellType(cellType: AfterTurnCellType, source?: AfterTurnNavigationSource): Promise<boolean> {
    const kind = this.findKind(cellType);
    if (!kind || !this.config.enabledCardTypes.includes(cellType)) return false;
    const fail = (error: unknown) => {
      this.loggingService.error(`${this.name} shouldShowCellType ${cellType}`, error);
      return false;
    };
    try {
      const answer = kind.canShow(source);
      return typeof answer === 'boolean' ? answer : await promiseWithTimeout(answer.catch(fail), kPatience, false);
    } catch (error) {
      return fail(error);
    }
  }

  async setCellData(metadata?: AfterTurnDialogMetadata, source?: AfterTurnNavigationSource): Promise<void> {
    const { cellTypes, config } = this;
    const areReady = await Promise.all(cellTypes.map(cellType => this.isReady(cellType, source)));
    const ready = cellTypes.filter((_, place) => areReady[place]);
    this.setCells(arrange(fillGroups(ready, config, this.build), config, metadata?.leadingCellTypeOverrides));
  }

  cardOf(cellType: AfterTurnCellType): AfterTurnCard | undefined {
    return this.cards.get(cellType);
  }

  /** By priority. Somebody new to play against is there also when no priorities are set. */
  protected get cellTypes(): readonly AfterTurnCellType[] {
    return [...new Set([...this.config.cellPriority, AfterTurnCellType.PlaySomeoneNew])];
  }

  private readonly findKind = (cellType: AfterTurnCellType) =>
    afterTurnCards.all().find(kind => kind.cellType === cellType);

  private async isReady(cellType: AfterTurnCellType, source?: AfterTurnNavigationSource): Promise<boolean> {
    if (!(await this.shouldShowCellType(cellType, source))) return false;
    try {
      const { default: card } = await loadedWithTexts(this.findKind(cellType)!.load());
      this.cards.set(cellType, card);
      return true;
    } catch (error) {
      this.loggingService.error(`${this.name} load ${cellType}`, error);
      return false;
    }
  }

  private readonly build = (cellType: AfterTurnCellType, count: number): readonly AfterTurnCellData[] => {
    try {
      return this.cardOf(cellType)?.build(count) ?? [];
    } catch (error) {
      this.loggingService.error(`${this.name} build ${cellType}`, error);
      return [];
    }
  };

  @action private setCells(cells: readonly ShownCellData[]): void {
    this.cellData = cells;
  }
}
