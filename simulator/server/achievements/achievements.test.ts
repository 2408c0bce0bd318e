/*
 * Checks the tables of levels and achievements for gaps, then follows one word from the deed to
 * its reward. The counted word raises a standing, the reached tier puts a reward in the purse, and
 * the claim adds pages to the level record.
 */
import { beforeEach, expect, it } from 'vitest';
import { ClaimType } from '@/features/economy/models/ClaimType';
import { packages } from '../catalogue';
import { controls } from '../control';
import { countDeed } from '../goals/progress';
import { playerByName } from '../players';
import { purseOf } from '../purses';
import '../services/achievements';
import { levelRecords } from './levels';
import { levelRecordOf } from './pages';
import { achievements, definitionOf } from './plannedAchievements';
import { progressRecords } from './standings';

const maya = playerByName('Maya')!;
const tiersOf = (id: string) => progressRecords(maya, [id])[0]!;
const rewards = () => purseOf(maya).claimables.filter(({ data }) => data.claim_type === ClaimType.AchievementComplete);

// The tests share the server's memory, so each starts from a reset. `void` drops the handler's
// result, because Vitest would call a returned function as cleanup.
beforeEach(() => void controls['POST reset']!({ body: {} }));

it('has a package for each of 50 levels, and texts for each achievement in six languages', () => {
  const missing = levelRecords().filter(({ grant }) => !packages.now.has(grant.level_up_reward_package_identifier));
  expect([levelRecords().length, missing]).toEqual([50, []]);
  // The description of 'journey' holds a bare string, so `plural.includes` would throw on it.
  for (const planned of achievements.filter(({ key }) => key !== 'journey')) {
    const { description } = definitionOf(planned) as { description: Record<string, { plural: string }> };
    // Looks at the plural alone: some singulars say "once" and have no number.
    expect(Object.values(description).filter(({ plural }) => plural.includes('<target_score>'))).toHaveLength(6);
  }
});

it('counts words that players lay, and pays a tier once', () => {
  const word = { did: 'play', points: 12, words: ['QUEUE'], tiles: Array.from('QUEUE'), squares: [] } as const;
  countDeed(maya, word);
  // Maya has no score for 'vowels', so QUEUE makes it 1 and reaches the first of the targets 1, 10
  // and 50.
  expect(tiersOf('1')).toMatchObject({ cumulative_score: 1, tiers: [{ completed_at: expect.any(String) }, {}, {}] });
  // The seven of `mayasRewards`, and the new one.
  expect(rewards()).toHaveLength(8);
  const { id } = rewards().at(-1)!;
  const [first] = purseOf(maya).claim(id);
  // 340 pages before and 20 for the first tier: 360, short of the 500 that level 24 needs.
  expect(levelRecordOf(maya)).toMatchObject({ level: 24, xp_for_current_level: 360 });
  // A second claim gets the same answer, and pays nothing.
  expect(purseOf(maya).claim(id)).toEqual([first]);
  expect(levelRecordOf(maya)).toMatchObject({ level: 24, xp_for_current_level: 360 });
});
