/*
 * Holds a draft of the drawer's configuration for editing. Edits replace `config` or
 * `cellPriority`, `sections` presents both by category, and `submitSettings` checks them before it
 * gives the result to the store. Priorities are edited as a map from kind to place, because during
 * editing two kinds may share a place, which the configuration's ordered list cannot express;
 * submitting turns the map back into the list.
 */
import { action, observable, observableRef } from 'mobx';
import { DependencyContainer, ScreenStoreTypes } from '@/core/container';
import {
  afterTurnCellCategories,
  cellTypesByCategory,
  type AfterTurnCellCategory,
} from '../models/AfterTurnCellCategory';
import type { AfterTurnCellType } from '../models/AfterTurnCellType';
import { kUnusedCellOrder, maximumFields, type AfterTurnConfig } from '../models/AfterTurnConfigModel';

type Numbers = ReadonlyMap<AfterTurnCellType, number>;

/** A copy of the settings in force: nothing of it counts before `submitSettings`. What is no number is NaN. */
export class AfterTurnEditor {
  /**
   * Must stand before `cellPriority`, whose first value is derived from it. Only a new assignment
   * is observed, not a change inside, so each edit has to build a new object.
   */
  @observableRef accessor config = this.configFromStore;
  /** By kind, 0 for the first. */
  @observableRef accessor cellPriority: Numbers = this.initCellPriority;
  @observable accessor error: string | undefined;

  get configFromStore(): AfterTurnConfig {
    const { config } = this.store;
    // The map and the lists are copied one by one, since a plain spread of the configuration would
    // share them with the store.
    return {
      cellOrder: new Map(config.cellOrder),
      cellPriority: [...config.cellPriority],
      enabledCardTypes: [...config.enabledCardTypes],
      maxPvpCells: config.maxPvpCells,
      maxCreateGameCells: config.maxCreateGameCells,
      maxPveCells: config.maxPveCells,
      maxActionCells: config.maxActionCells,
      maxMinigameCells: config.maxMinigameCells,
      pvpSortingMethod: config.pvpSortingMethod,
    };
  }

  get initCellPriority(): Numbers {
    // The place in the list becomes the number: [YourMove, Rematch, Nudge] gives 0, 1 and 2.
    return new Map(this.config.cellPriority.map((type, place) => [type, place]));
  }

  get sections() {
    return afterTurnCellCategories.map(category => ({
      category,
      maxCells: this.getMaxCellsByCategory(category),
      cells: cellTypesByCategory[category].map(type => ({
        type,
        enabled: this.config.enabledCardTypes.includes(type),
        order: this.config.cellOrder.get(type),
        priority: this.cellPriority.get(type),
      })),
    }));
  }

  getMaxCellsByCategory(category: AfterTurnCellCategory): number {
    // `maximumFields` names the field that belongs to a category, such as `maxPvpCells` for Pvp.
    return this.config[maximumFields[category]];
  }

  setMaxCells(value: number, category: AfterTurnCellCategory): void {
    this.change({ [maximumFields[category]]: value });
  }

  toggleEnabled(isEnabled: boolean, type: AfterTurnCellType): void {
    const others = this.config.enabledCardTypes.filter(other => other !== type);
    // The filter has removed something exactly when the kind was in the list.
    const isKnown = others.length < this.config.enabledCardTypes.length;
    // Nothing happens if the kind is already as wanted, so it keeps its place; a kind switched on
    // anew goes to the end.
    if (isEnabled !== isKnown) this.change({ enabledCardTypes: isEnabled ? [...others, type] : others });
  }

  @action setPriority(place: number, type: AfterTurnCellType): void {
    this.cellPriority = new Map(this.cellPriority).set(type, place);
  }

  setOrder(place: number, type: AfterTurnCellType): void {
    this.change({ cellOrder: new Map(this.config.cellOrder).set(type, place) });
  }

  /** Names the first fault. */
  @action hasErrors(): boolean {
    const { cellPriority, config } = this;
    const maximums = new Map(afterTurnCellCategories.map(each => [each, this.getMaxCellsByCategory(each)]));
    // The order decides which message shows. Missing numbers come first, because NaN passes the
    // range check: it is neither below 0 nor above the highest place.
    const faults: readonly (readonly [isWrong: boolean, message: string])[] = [
      [hasUndefined(maximums), 'Max cells input fields are not complete'],
      [hasUndefined(config.cellOrder), 'Order input fields are not complete'],
      [hasUndefined(cellPriority), 'Priority input fields are not complete'],
      [hasDuplicates(config.cellOrder), 'Order input fields have duplicate values'],
      [hasDuplicates(cellPriority), 'Priority input fields have duplicate values'],
      [hasIndexOutOfRange(cellPriority, config.cellPriority.length - 1), 'Priority input field is out of range'],
    ];
    const fault = faults.find(([isWrong]) => isWrong);
    // Only sets a message. An old one is taken away by a submission without faults or by a reset.
    if (fault) this.error = fault[1];
    return fault !== undefined;
  }

  @action submitSettings(): void {
    if (this.hasErrors()) return;
    this.error = undefined;
    const placeOf = (type: AfterTurnCellType) => this.cellPriority.get(type) ?? kUnusedCellOrder;
    // Sorts the kinds already in the list by their edited places: Rematch 0, YourMove 1, Nudge 2
    // gives that order, whatever it was before.
    this.change({ cellPriority: this.config.cellPriority.toSorted((a, b) => placeOf(a) - placeOf(b)) });
    this.store.setConfig(this.config);
  }

  @action resetConfig(): void {
    // The order counts: the store gets its defaults, then they are copied, then the places are
    // derived from the copy.
    this.store.setDefaultConfig();
    this.config = this.configFromStore;
    this.cellPriority = this.initCellPriority;
    this.error = undefined;
  }

  private get store() {
    return DependencyContainer.get(ScreenStoreTypes.AfterTurn);
  }

  /** The last one stays as it is: the store may hold it. */
  @action private change(changes: Partial<AfterTurnConfig>): void {
    this.config = { ...this.config, ...changes };
  }
}

type Values = ReadonlyMap<string, number>;

/**
 * What counts as undefined here is NaN, the mark of a field without a number.
 */
const hasUndefined = (map: Values): boolean => [...map.values()].some(Number.isNaN);

function hasDuplicates(map: Values): boolean {
  // Any number of kinds may be unused, so that value is left out of the comparison.
  const values = [...map.values()].filter(value => value !== kUnusedCellOrder);
  return new Set(values).size < values.length;
}

/**
 * Both ends are allowed: with three kinds `highest` is 2, and 0 to 2 pass.
 */
const hasIndexOutOfRange = (map: Values, highest: number): boolean =>
  [...map.values()].some(value => value < 0 || value > highest);
