/*
 * Serves the achievements, their levels and each player's progress, and lets the panel bring them
 * about. The routes answer for whoever is signed in, whereas the switches act on the player and
 * the achievement chosen on the panel. Both work on the same state, so what a switch changes shows
 * in the next answer.
 */
import { DomainStoreTypes } from '@/core/container/DomainStoreTypes';
import { signedIn } from '../accounts';
import { levelCount, levelCounts, levelRecords } from '../achievements/levels';
import { addPages } from '../achievements/pages';
import { achievements, definitionOf, type AchievementKey } from '../achievements/plannedAchievements';
import { progressRecords } from '../achievements/standings';
import { completeTier, creditEarlierGames, messageFate, messageFates } from '../achievements/tiers';
import { playerCalled, type Player } from '../players';
import { tellPurse } from '../purses';
import { action, choice, memory, service } from '../service';
import { changeBlob } from './storage';

/**
 * Kept between two switches: one picks the player or the achievement, a later one acts on the
 * pick.
 */
const chosen = memory(() => ({ name: 'Maya', key: 'vowels' as AchievementKey }));
/**
 * Has to name an existing player, since the result is not checked. The panel offers three fixed
 * names for that reason.
 */
const player = (): Player => playerCalled(chosen.now.name)!;

/**
 * Without `achievement_ids` the progress route passes on undefined rather than an empty list. The
 * number of levels travels as text, because choices are made of strings, and is turned back when
 * written.
 */
export default service({
  title: 'Achievements',
  routes: {
    'GET hubix/achievements/levels': signedIn(() => ({ levels: levelRecords() })),
    'GET hubix/achievements': signedIn(() => ({ achievements: achievements.map(definitionOf) })),
    'GET hubix/achievements/progress': signedIn((asker, { query }) => ({
      achievements: progressRecords(asker, query.achievement_ids?.split(',')),
    })),
  },
  switches: {
    Player: choice(
      ['Maya', 'Greta', 'Leo'],
      () => chosen.now.name,
      name => (chosen.now.name = name),
    ),
    Achievement: choice(
      achievements.filter(({ key }) => key !== 'journey').map(({ key }) => key),
      () => chosen.now.key,
      key => (chosen.now.key = key),
    ),
    'The message': choice(
      messageFates,
      () => messageFate.now,
      fate => (messageFate.now = fate),
    ),
    'Complete a tier': action(() => completeTier(player(), chosen.now.key)),
    Levels: choice(
      levelCounts.map(String),
      () => String(levelCount.now),
      count => (levelCount.now = Number(count) as typeof levelCount.now),
    ),
    'Add 160 pages': action(() => {
      // The pages are booked by the player's id first, and the purse is told afterwards.
      addPages(player().id, 160);
      tellPurse(player());
    }),
    'The introduction is due again': action(() =>
      changeBlob(player(), DomainStoreTypes.Achievements, { achievementLaunchFTUEShown: false }),
    ),
    'Credit earlier games': action(() => creditEarlierGames(player())),
  },
});
