/*
 * Makes four stores of the solo series known to the debug menu, at run time and in its types, as
 * soon as this module is imported.
 */
import { DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { debugStores, type StoresOf } from '@/debug/DebugMenuStores';
import { kAutoStart } from '../auto-start/AutoStartStore';

export { DebugMenuSectionBotNotice } from './DebugMenuSectionBotNotice';
export { DebugMenuSectionSoloChallenge } from './DebugMenuSectionSoloChallenge';

/**
 * The debug sections take the stores by these keys.
 */
const tokens = {
  autoStartStore: kAutoStart,
  flashSoloChallengeUIStore: ScreenStoreTypes.FlashSoloChallenge,
  soloChallengeStore: DomainStoreTypes.SoloChallenge,
  soloChallengeUIStore: ScreenStoreTypes.SoloChallenge,
};
debugStores.register(tokens);

declare module '@/debug/DebugMenuStores' {
  interface DebugMenuStores extends StoresOf<typeof tokens> {}
}
