/*
 * Gathers the scenes of many modules into one record, in which a picture is found by its name
 * alone. Each module brings an object of named scenes, and the spreads copy them into `scenes`
 * when this module loads; markup comes into being only when a scene's `draw` is called. The scene
 * modules take the type Scene back from here with `import type`, which vanishes at run time, so
 * the modules do not load each other in a circle.
 */
import { achievementScenes } from './achievements.ts';
import { adScenes } from './ads.ts';
import { askScenes } from './asks.ts';
import { badgeScenes } from './badges.ts';
import { challengeScenes } from './challenges.ts';
import { clubPuzzleScenes } from './clubPuzzle.ts';
import { clubScenes } from './clubs.ts';
import { clubStoreScenes } from './clubStore.ts';
import { collectionScenes } from './collections.ts';
import { commsScenes } from './comms.ts';
import { discoverScenes } from './discover.ts';
import { editionScenes } from './editions.ts';
import { eventScenes } from './events.ts';
import { flagScenes } from './flags.ts';
import { friendScenes } from './friends.ts';
import { inboxScenes } from './inbox.ts';
import { goalScenes } from './goals.ts';
import { interfaceScenes } from './interface.ts';
import { introductionScenes } from './introductions.ts';
import { inventoryScenes } from './inventory.ts';
import { leaderboardScenes } from './leaderboards.ts';
import { leagueScenes } from './leagues.ts';
import { levelMapScenes } from './levelMap.ts';
import { linkScenes } from './links.ts';
import { matchOfTheDayScenes } from './matchOfTheDay.ts';
import { minigameBoardScenes } from './minigameBoards.ts';
import { minigameEventScenes } from './minigameEvents.ts';
import { minigameGoodsScenes } from './minigameGoods.ts';
import { minigameSlideScenes } from './minigameSlides.ts';
import { momentScenes } from './moments.ts';
import { notificationScenes } from './notifications.ts';
import { navigationScenes } from './navigation.ts';
import { offerScenes } from './offers.ts';
import { ottoScenes } from './otto.ts';
import { profileScenes } from './profile.ts';
import { quickPlayScenes } from './quickPlay.ts';
import { rewardScenes } from './rewards.ts';
import { seasonScenes } from './seasons.ts';
import { signInScenes } from './signIn.ts';
import { soloSeriesScenes } from './soloSeries.ts';
import { tileSetScenes } from './tileSets.ts';
import { wordWheelScenes } from './wordWheel.ts';

/** A picture drawn by hand, in a box of its own size. A manifest entry names it as its `scene` and may show it larger or smaller. */
export interface Scene {
  /**
   * The box in which the markup is laid out, in the markup's own units: with [36, 24], x runs from
   * 0 to 36 and y from 0 to 24.
   */
  size: [width: number, height: number];
  /**
   * Gives SVG elements without an svg element around them. Ids such as f, which the flags share,
   * are not made unique across pictures.
   */
  draw: () => string;
}

/**
 * All names share one space. If two modules use the same name, the later spread replaces the
 * earlier one without an error, so a new name has to be unique among all modules.
 */
export const scenes: Record<string, Scene> = {
  ...achievementScenes,
  ...adScenes,
  ...askScenes,
  ...badgeScenes,
  ...challengeScenes,
  ...clubPuzzleScenes,
  ...clubScenes,
  ...clubStoreScenes,
  ...collectionScenes,
  ...commsScenes,
  ...discoverScenes,
  ...editionScenes,
  ...eventScenes,
  ...flagScenes,
  ...friendScenes,
  ...goalScenes,
  ...inboxScenes,
  ...interfaceScenes,
  ...introductionScenes,
  ...inventoryScenes,
  ...leaderboardScenes,
  ...leagueScenes,
  ...levelMapScenes,
  ...linkScenes,
  ...matchOfTheDayScenes,
  ...minigameBoardScenes,
  ...minigameEventScenes,
  ...minigameGoodsScenes,
  ...minigameSlideScenes,
  ...momentScenes,
  ...notificationScenes,
  ...navigationScenes,
  ...offerScenes,
  ...ottoScenes,
  ...profileScenes,
  ...quickPlayScenes,
  ...rewardScenes,
  ...seasonScenes,
  ...signInScenes,
  ...soloSeriesScenes,
  ...tileSetScenes,
  ...wordWheelScenes,
};
