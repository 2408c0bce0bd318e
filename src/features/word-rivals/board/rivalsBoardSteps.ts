import { WordRivalsGameboardAction } from '@/core/bridge/QuickPlayGameboardRequest';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';

const { Cleanup, Log, RematchGame, WordRivalsLeaveGame } = WordRivalsGameboardAction;

const store = () => DependencyContainer.get(DomainStoreTypes.WordRivals);
const screenStore = () => DependencyContainer.get(ScreenStoreTypes.WordRivals);

/** The board knows racks and words: only numbers and switches get into the log. */
function log(data: object = {}): void {
  const isHarmless = ([, value]: readonly [string, unknown]) => typeof value === 'number' || typeof value === 'boolean';
  const message = 'message' in data ? String(data.message) : '';
  store().log(`Gameboard ${message}`, Object.fromEntries(Object.entries(data).filter(isHarmless)));
}

/** What the board asks of word rivals. */
export const rivalsBoardSteps = {
  [`wordRivals ${Cleanup}`]: () => screenStore().handleCleanup(),
  [`wordRivals ${Log}`]: log,
  [`wordRivals ${RematchGame}`]: () => screenStore().rematch(),
  [`wordRivals ${WordRivalsLeaveGame}`]: () => screenStore().leaveGame(),
};
