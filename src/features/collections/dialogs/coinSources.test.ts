/*
 * Plays the app in memory and checks which coin sources are named as rewards are added, earned and
 * claimed. The steps build on each other: each one changes the state that the next expectation
 * starts from, so they cannot be reordered.
 */
import { expect, it } from 'vitest';
import { DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { kSecondInMillis } from '@/core/time/TimeConstants';
import { pass, turn } from '../../../../tools/test/playInMemory';
import { phone } from '../../../../tools/test/player';
import { play } from '../../../../tools/test/players';

// Stands outside the test so that the features are there before the app starts; coinSourcesOf
// skips a feature whose stores it cannot find.
phone.addFeatures('personal-goals', 'season-pass');

const [kOrbit, kPicnic] = ['901', '902'];

it('names what still pays a collection’s coins, and nothing that has paid them', async () => {
  await phone.reset();
  turn('Goals', 'Maya’s progress', 'season');
  const { app } = await play();
  const { coinSourcesOf } = await import('./coinSources');
  const collections = app.get(DomainStoreTypes.Collections);
  // Looks the collection up and computes the sources afresh on each call, so nothing is left over
  // from an earlier step.
  const sources = (id = kOrbit) => coinSourcesOf(collections.getCollectionById(id)!).map(({ key }) => key);
  // The comparison includes the order, which is the order of the rows in the dialog.
  expect([sources(), sources(kPicnic)]).toEqual([['goals', 'season', 'event'], []]);

  const { activeDailyGoalChallenge: day } = app.get(ScreenStoreTypes.PersonalGoals);
  const [coin] = collections.getCollectionById(kPicnic)!.collection_coins;
  // Gives the day's last goal a reward in the other collection's coin, which until now had no
  // source.
  day!.progress.at(-1)!.rewards.collection_coins = [
    { collection_coin_product_identifier: coin!.product_identifier, amount: 5 },
  ];
  expect(sources(kPicnic)).toEqual(['goals']);

  // Reaching the levels is not enough to drop the season: their rewards still have to be claimed.
  turn('Season', 'Add 15 levels', null);
  await pass(5 * kSecondInMillis);
  expect(sources()).toContain('season');
  // Not awaited; the time passed on the next line lets the claim run.
  void app.get(ScreenStoreTypes.SeasonPass).claimAllUnlockedRewards();
  await pass(5 * kSecondInMillis);
  expect(sources()).toEqual(['goals', 'event']);

  // Acknowledging the completion is what takes an event off the list, even though it is still
  // among the visible ones.
  for (const event of app.get(DomainStoreTypes.FlashEvent).currentVisibleChallenges) {
    event.challengeModel.markCompletionAcknowledged();
  }
  expect(sources()).toEqual(['goals']);
});
