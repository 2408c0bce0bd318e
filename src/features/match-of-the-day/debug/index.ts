import { DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { debugStores, type StoresOf } from '@/debug/DebugMenuStores';

export { DebugMenuSectionMatchOfTheDay } from './DebugMenuSectionMatchOfTheDay';

const tokens = {
  matchOfTheDayStore: DomainStoreTypes.MatchOfTheDay,
  matchOfTheDayUIStore: ScreenStoreTypes.MatchOfTheDay,
  userGameUIStore: ScreenStoreTypes.UserGame,
};
debugStores.register(tokens);

declare module '@/debug/DebugMenuStores' {
  interface DebugMenuStores extends StoresOf<typeof tokens> {}
}
