import { GameType } from '@/core/bridge/GameType';
import { loc } from '@/core/text/loc';
import { DebugMenuHorizontalMapCell } from '@/debug/menu/DebugMenuHorizontalMapCell';
import type { DebugMenuItemModel } from '@/debug/menu/DebugMenuItemModel';
import type { OutOfPowerUpsUIStore } from '../out-of-power-ups/OutOfPowerUpsUIStore';

const gameTypes = [GameType.Classic, GameType.SoloSeries] as const;

const nameOf = (productId: string | null): string => (productId ? loc(productId) : '');

/** How things stand with the offer in each kind of game, and the offer for each power-up, over whatever is open. */
export function addOfferCells(
  section: DebugMenuItemModel,
  store: OutOfPowerUpsUIStore,
  productIds: readonly string[],
): void {
  for (const gameType of gameTypes) {
    const state = store.stateOf(gameType);
    if (!state) continue;
    const title = `Surfacing Type: ${gameType}`;
    const rows = new Map([
      ['Cooldown Move Count', String(state.moveSurfaceCooldown)],
      ['Last Product Surfaced', nameOf(state.lastSurfacedPowerUpId)],
      ['Next Expected Surface', nameOf(store.productIdToSurfaceForGameType(gameType))],
    ]);
    const State = () => <DebugMenuHorizontalMapCell title={title} data={rows} />;
    section.addCell(Object.assign(State, { title }));
  }
  const add = (title: string, onPress: () => unknown) => section.addCellModel({ title, onPress });
  for (const type of gameTypes) {
    add(`Increase - ${type} - Cooldown Move Count`, () => store.debugIncreaseMoveCount(type));
  }
  for (const type of gameTypes) add(`Reset - ${type} - Surfacing States`, () => store.debugResetSurfaceStates(type));
  for (const type of gameTypes) {
    for (const id of productIds) {
      add(`Show - ${type} - ${loc(id)} Dialog`, () => store.showDialogForGameTypeProductId(type, id));
    }
  }
}
