import { action, observableRef } from 'mobx';
import { inject, ServiceTypes } from '@/core/container';
import { loadedWithTexts } from '@/core/text/translations';
import { kSecondInMillis } from '@/core/time/TimeConstants';
import { promiseWithTimeout } from '@/core/utils/promiseWithTimeout';
import { afterTurnCards, type AfterTurnCard } from '../slots';
import type { AfterTurnCellData, ShownCellData } from '../models/AfterTurnCellData';
import { AfterTurnCellType, type AfterTurnNavigationSource } from '../models/AfterTurnCellType';
import { AfterTurnConfigModel, type AfterTurnConfig } from '../models/AfterTurnConfigModel';
import { arrange, fillGroups } from '../models/chooseCells';
import type { AfterTurnDialogMetadata } from './AfterTurnDialogMetadata';

const kTag = 'AfterTurnUIStore';
/** A condition that has not answered by then counts as not met. */
const kPatience = kSecondInMillis;

/** Decides which cards there are, by the settings in force and what each feature has to show. */
export class ChosenCards {
  /** The cards of the latest drawer, from left to right. */
  @observableRef accessor cellData: readonly ShownCellData[] = [];
  @observableRef accessor config: AfterTurnConfig = new AfterTurnConfigModel();

  private readonly cards = new Map<AfterTurnCellType, AfterTurnCard>();

  constructor(private readonly loggingService = inject(ServiceTypes.Logging)) {}

  forgetPlayer(): void {
    this.cellData = [];
  }

  /** Stays until the app starts anew. */
  readonly setConfig = action((config: AfterTurnConfig): void => {
    this.config = config;
  });

  readonly setDefaultConfig = (): void => this.setConfig(new AfterTurnConfigModel());

  /** Whether a card of this kind can be built now. Never fails, and never takes long. */
  readonly shouldShowCellType = async (
    cellType: AfterTurnCellType,
    source?: AfterTurnNavigationSource,
  ): Promise<boolean> => {
    const kind = this.findKind(cellType);
    if (!kind || !this.config.enabledCardTypes.includes(cellType)) return false;
    const fail = (error: unknown) => {
      this.loggingService.error(`${kTag} shouldShowCellType ${cellType}`, error);
      return false;
    };
    try {
      const answer = kind.canShow(source);
      return typeof answer === 'boolean' ? answer : await promiseWithTimeout(answer.catch(fail), kPatience, false);
    } catch (error) {
      return fail(error);
    }
  };

  readonly setCellData = async (
    metadata?: AfterTurnDialogMetadata,
    source?: AfterTurnNavigationSource,
  ): Promise<void> => {
    const { cellTypes, config } = this;
    const areReady = await Promise.all(cellTypes.map(cellType => this.isReady(cellType, source)));
    const ready = cellTypes.filter((_, place) => areReady[place]);
    this.setCells(arrange(fillGroups(ready, config, this.build), config, metadata?.leadingCellTypeOverrides));
  };

  readonly cardOf = (cellType: AfterTurnCellType): AfterTurnCard | undefined => {
    return this.cards.get(cellType);
  };

  /** By priority. Somebody new to play against is there also when no priorities are set. */
  get cellTypes(): readonly AfterTurnCellType[] {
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
      this.loggingService.error(`${kTag} load ${cellType}`, error);
      return false;
    }
  }

  private readonly build = (cellType: AfterTurnCellType, count: number): readonly AfterTurnCellData[] => {
    try {
      return this.cardOf(cellType)?.build(count) ?? [];
    } catch (error) {
      this.loggingService.error(`${kTag} build ${cellType}`, error);
      return [];
    }
  };

  @action private setCells(cells: readonly ShownCellData[]): void {
    this.cellData = cells;
  }
}
