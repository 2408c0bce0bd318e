import type { AfterTurnCellData, ShownCellData } from './AfterTurnCellData';
import { categoryOf, type AfterTurnCellCategory } from './AfterTurnCellCategory';
import type { AfterTurnCellType } from './AfterTurnCellType';
import { kUnusedCellOrder, maximumFields, type AfterTurnConfig } from './AfterTurnConfigModel';

type Build = (cellType: AfterTurnCellType, count: number) => readonly AfterTurnCellData[];

/**
 * The cards of these kinds, which come by priority, as far as their groups have room. A kind with many cards leaves a
 * place to each other one of its group: three games that wait would hide every rematch.
 */
export function fillGroups(
  cellTypes: readonly AfterTurnCellType[],
  config: AfterTurnConfig,
  build: Build,
): readonly AfterTurnCellData[] {
  const taken = new Map<AfterTurnCellCategory, number>();
  return cellTypes.flatMap((cellType, place) => {
    const category = categoryOf(cellType);
    if (!category) return [];
    const room = config[maximumFields[category]] - (taken.get(category) ?? 0);
    if (room <= 0) return [];
    const others = cellTypes.slice(place + 1).filter(other => categoryOf(other) === category).length;
    const count = Math.max(1, room - others);
    const cells = build(cellType, count).slice(0, count);
    taken.set(category, (taken.get(category) ?? 0) + cells.length);
    return cells;
  });
}

/** From left to right: the `leading` kinds, then each at its place, equal ones by priority. */
export function arrange(
  cells: readonly AfterTurnCellData[],
  { cellOrder }: AfterTurnConfig,
  leading: readonly AfterTurnCellType[] = [],
): readonly ShownCellData[] {
  const placeOf = ({ cellType }: AfterTurnCellData): number => {
    const lead = leading.indexOf(cellType);
    return lead >= 0 ? lead - leading.length : (cellOrder.get(cellType) ?? kUnusedCellOrder);
  };
  return cells.toSorted((a, b) => placeOf(a) - placeOf(b)).map((cell, index) => ({ ...cell, index }));
}
