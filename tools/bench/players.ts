/*
 * Measures how the user store takes in 500 players it has met before, against parsing the same
 * text. The ids are the same in each run, so from the second merge on nobody is new.
 */
import { DependencyContainer, DomainStoreTypes } from '@/core/container';
import { UserGroup, type UserRecord } from '@/features/players';
import { compare, type Bench } from './Bench';
import { bindGames } from './bindAll';

const kCount = 500;
const text = JSON.stringify(
  Array.from({ length: kCount }, (_, index): UserRecord => ({
    id: 1000 + index,
    vantrel_account_id: 10_000 + index,
    name: `player${index}`,
    first_name: 'Ann',
    last_name: 'Smith',
    image: `https://pictures.example/${index}.png`,
    created_at: '2020-01-01',
    achievement_level: { WordGame: 7 },
    user_locales: { WordGame: 'en' },
    user_enabled_locales: { WordGame: ['en', 'de'] },
    last_active_at_times: { WordGame: '2026-01-01T12:00:00Z' },
    last_played_time: 1_790_000_000,
    reactivated_times: {},
    mutual_opponents: [1, 2, 3],
    xp_for_current_level: 5,
  })),
);

export default {
  name: `Merging ${kCount} players whom the app knows`,
  baseline: 'JSON.parse of the same text',
  aim: 6,
  run() {
    // Has to come before the user store is asked for, since it sets up the bindings.
    bindGames();
    const userStore = DependencyContainer.get(DomainStoreTypes.User);
    return compare(60, {
      // Parses anew each time, so an aim of 6 leaves five parses' time for the merge.
      ours: () => userStore.mergeUserResponses(JSON.parse(text), UserGroup.RecentOpponents),
      baseline: () => JSON.parse(text) as unknown,
    });
  },
} satisfies Bench;
