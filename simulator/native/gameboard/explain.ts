/*
 * Turns a key from the script into an explanation on the gameboard. Two keys have their own
 * introductions and leave early; the others are looked up in a table that names the part of the
 * board, the text and, for some, a callback that reports the showing. The callbacks are built with
 * the table but run only when their key is asked for.
 */
import type { PowerupType } from '@/core/bridge/PowerupGameboardRequest';
import { showChatIsBack } from './chatIsBack';
import { meter } from './meter';
import { tellPowerUp } from './script';
import { introduceStickers } from './stickers';
import { tips, type Tip } from './tips';

/** The script counts how often these are explained. */
const count = (powerup: PowerupType) => () =>
  tellPowerUp({ table: 'powerup', action: 'incrementFtueSurfaceCount', powerup });

/**
 * Without noteShown a tip is shown and nothing is reported, as with the reminders.
 */
type Explanation = Tip & { readonly noteShown?: () => void };

/** By the names under which the script asks for them. */
const explanations: Readonly<Record<string, Explanation | undefined>> = {
  VisionFtue: { about: 'finder', text: 'tipFinder', noteShown: count('vision') },
  SwapPlusFtue: { about: 'swapPlus', text: 'tipSwapPlus', noteShown: count('swapPlus') },
  HeatMapFtue: { about: 'heatMap', text: 'tipHeatMap', noteShown: count('heatMap') },
  HindsightFtue: { about: 'hindsight', text: 'tipHindsight' },
  WordStrengthFtue: { about: 'meter', text: 'meterIsNew', noteShown: meter.noteIntroduced },
  HeatMapReminderTooltip: { about: 'heatMap', text: 'tipHeatMapLeft' },
  SwapPlusReminderTooltip: { about: 'swapPlus', text: 'tipSwapPlusLeft' },
  HindsightReminderTooltip: { about: 'hindsight', text: 'tipHindsightLeft' },
  DictionaryFtue: { about: 'dictionary', text: 'tipDictionary' },
  VisitGameMenuFtue: { about: 'more', text: 'tipMore' },
  CustomTileButtonFtue: { about: 'more', text: 'tipTiles' },
  SoloPlayToaster: { about: 'rack', text: 'tipSolo' },
  DailyChallengeFtue: { about: 'rack', text: 'tipDaily' },
  DailyChallengeTooltipFtue: { about: 'goal', text: 'tipDailyGoal' },
  DailyChallengeLimitReached: { about: 'goal', text: 'tipDailyOver' },
  GameboardMasteryFtue: { about: 'points', text: 'tipStars' },
  LightningRoundFtue: { about: 'goal', text: 'tipMatch' },
  LightningRoundMoreWords: { about: 'goal', text: 'tipMatchWords' },
};

/**
 * The two early returns must come before the lookup, as their keys have no entry in the table. The
 * note goes out before the tip is handed over, so it does not wait for the player to see or close
 * it. An unknown key skips the note and passes undefined on to the tips.
 */
export function explain(popupKey: string): void {
  if (popupKey === 'StickersFtue') return introduceStickers();
  if (popupKey === 'PlayerSafetyChatReenabledTooltip') return showChatIsBack();
  const explanation = explanations[popupKey];
  explanation?.noteShown?.();
  return tips.show(explanation);
}
