/*
 * Measures how fast the friend search follows a changed query, against a plain filter over texts
 * joined beforehand. An autorun keeps the results observed, so each change computes them again
 * within the measured call.
 */
import { autorun, observable, runInAction } from 'mobx';
import type { UserModel } from '@/features/players';
import { FriendSearch } from '@/features/friends/stores/FriendSearch';
import { compare, type Bench } from './Bench';

const kFriends = 3000;

/** Their names are put into small letters each time that somebody asks, as those of players are. */
const friendNamed = (index: number) => {
  const [name, fullName] = [`Player${index}`, `Ann Marie ${index * 7919} Smith`];
  return {
    get nameLowerCase() {
      return name.toLowerCase();
    },
    get unsafeDisplayNameLowerCase() {
      return fullName.toLowerCase();
    },
  } as UserModel;
};

export default {
  name: `Another letter in a search through ${kFriends} friends`,
  baseline: 'filtering as many plain texts',
  aim: 4,
  run() {
    const friends = Array.from({ length: kFriends }, (_, index) => friendNamed(index));
    // Not deep, so MobX leaves the array and the friends in it as they are.
    const search = new FriendSearch(observable({ friends }, {}, { deep: false }));
    autorun(() => search.results);
    const texts = friends.map(friend => `${friend.unsafeDisplayNameLowerCase}\n${friend.nameLowerCase}`);
    let letter = 0;
    return compare(200, {
      // The digit moves on with each run, so no query equals the one before: 1 to 9, then 0.
      ours: () => runInAction(() => search.change(`ann marie ${(letter += 1) % 10}`)),
      baseline: () => texts.filter(text => text.includes(`ann marie ${letter % 10}`)),
    });
  },
} satisfies Bench;
