/*
 * Resets flags on the minigame events screen store to their unseen values. Nearly all exports are
 * built with `clear`, which looks the store up and runs the change as one MobX action. The
 * remaining one takes a value from its caller and does the same by hand. Some flags sit on the
 * store itself and others on the records of its two maps, where a reset reaches just the records
 * that exist.
 */
import { runInAction } from 'mobx';
import { DependencyContainer, ScreenStoreTypes } from '@/core/container';

/**
 * Looked up on each call, so importing this module does not need the store to be registered yet.
 */
const store = () => DependencyContainer.get(ScreenStoreTypes.MinigameEvents);
/**
 * Returns a handler without arguments. The action groups all writes of one change, so observers
 * react once at the end and not to a half-cleared state.
 */
const clear = (change: (screens: ReturnType<typeof store>) => void) => () => runInAction(() => change(store()));

/** Each makes the app forget something that it has told the player, on all devices. */

export const debugClearHasEarnedEventPoints = clear(screens => {
  screens.hasEarnedEventPointsFTUE = false;
  screens.hasBeenGrantedEventPointsFTUE = false;
});
export const debugClearLandingPageFTUETooltips = clear(screens => {
  screens.hasSeenPlayClassicFTUEForMemoryMatch = false;
  // This state goes back to 1, unlike the other numbers reset here, which go to 0.
  screens.hasSeenPlaySoloChallengeFTUEState = 1;
  screens.hasSeenLandingPageKeepPlayingTooltipState = false;
  for (const record of screens.minigameEventData.values()) record.hasSeenLandingScreenPartOne = false;
});
/** On the board of ordinary games, and on those of events. */
export const debugClearGameboardFTUETooltips = clear(screens => {
  screens.gameboardEarnEventPointTooltipFTUEState = 0;
  screens.hasShownPreGameDialogState = false;
  screens.lastSeenReminderTooltip = 0;
  for (const kind of screens.minigameEventTypeData.values()) {
    kind.hasSeenMinigameBoardFTUE = false;
    kind.hasSeenMinigameBoardFTUEB = false;
  }
});
export const debugClearCollectionsFTUE = clear(screens => {
  screens.hasSeenCollectionsFTUETooltip = false;
});
export const debugClearAtuxBuythroughCooldown = clear(screens => {
  for (const kind of screens.minigameEventTypeData.values()) kind.lastSeenBuythroughAtux = 0;
});
export const debugClearStartDialogSurfaceFlags = clear(screens => {
  for (const record of screens.minigameEventData.values()) record.hasShownStartOfEventDialog = false;
});
export const debugClearIntroFTUE = clear(screens => {
  for (const kind of screens.minigameEventTypeData.values()) kind.hasShownGameTypeIntroFTUE = false;
});
/**
 * `void` drops the value of the assignment, so the action returns nothing, as the signature says.
 */
export const debugSetSoloChallengeFTUEState = (state: number): void =>
  runInAction(() => void (store().hasSeenPlaySoloChallengeFTUEState = state));
export const debugClearSeenStage = clear(screens => {
  for (const record of screens.minigameEventData.values()) {
    record.lastStageShownComplete = 0;
    record.hasSeenLandingScreen = false;
  }
});
