/*
 * Checks the fields that the season's analytics calls hand to count. Before each test the
 * container gets a fake analytics store and a season on level 4, and a test overrides further
 * stores where a record depends on them. The checks read the last call, so the spy needs no
 * clearing in between.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { lastSeasonPlayerLevel, SeasonPassTaxonomy } from './SeasonPassTaxonomy';
import { SeasonPassDialogTaxonomy, SeasonPassPurchaseDialogTaxonomy as Origin } from './words';

const count = vi.fn();
/**
 * The cast lets this small object pass for a whole season; it holds the fields that the taxonomy
 * reads.
 */
const season = (level: number) => ({ id: 7, level, numberOfLevels: 10 }) as never;

beforeEach(() => {
  DependencyContainer.override(DomainStoreTypes.Analytics, { count } as never);
  DependencyContainer.override(DomainStoreTypes.SeasonPass, { currentSeasonPassChallenge: season(4) });
  DependencyContainer.override(ScreenStoreTypes.PersonalGoals, { isPremiumGoalsMysteryEnabled: true });
});

it('names the season and the player’s level with all that is counted', () => {
  SeasonPassTaxonomy.trackDialogViewed(SeasonPassDialogTaxonomy.EndingSoon);
  const common = { counter: 'season_pass', class: '7', genus: '5' };
  const view = { kingdom: 'view', phylum: 'overlay', family: 'ending_soon', attribute: '' };
  // Level 4 is counted from 0 and becomes the genus 5.
  expect(count).toHaveBeenLastCalledWith({ ...common, ...view });
  SeasonPassTaxonomy.trackExitGoalsScreen();
  expect(count.mock.lastCall![0]).not.toHaveProperty('genus');
});

it.each([
  [Origin.PremiumGoal, 'premium_goal_indirect', ''],
  [Origin.StoreOfferCell, 'store_offer_cell', ''],
  [Origin.StartOfSeasonRepop, 'start_of_season_repop', 3],
])('tells where the VIP side was offered: %s', (origin, family, value) => {
  // Set for all three origins, but only the repeated start dialog may report the 3; the others
  // send an empty value.
  DependencyContainer.override(ScreenStoreTypes.SeasonPass, { timesSeenSeasonStartDialog: 3 });
  SeasonPassTaxonomy.trackPurchaseClicked(origin, 'vip');
  expect(count.mock.lastCall![0]).toMatchObject({ phylum: 'purchase_overlay', family, value, attribute: 'vip' });
});

it('counts what an earlier season has paid with the level the player had come to', () => {
  SeasonPassTaxonomy.trackEndOfSeasonRewardClaimed('box', '6', 0);
  // The class is the 6 that was passed and not the running season 7. No last season is set here,
  // hence the unknown level.
  expect(count.mock.lastCall![0]).toMatchObject({ class: '6', genus: 'unknown_level', value: '' });
  const levels = [9, 12].map(level => {
    DependencyContainer.override(DomainStoreTypes.SeasonPass, { lastSeasonPassChallenge: season(level) });
    return lastSeasonPlayerLevel();
  });
  // Level 9 reads as 10. Level 12 would read as 13 but is held at the ten regular levels.
  expect(levels).toEqual(['10', '10']);
});

it('says 0 for a claim that failed without an answer', () => {
  SeasonPassTaxonomy.trackClaimUnlockedRewardError('claim', new Error('offline'));
  expect(count.mock.lastCall![0]).toMatchObject({ genus: 'claim', value: 0 });
});
