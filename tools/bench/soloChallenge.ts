/*
 * Measures how the rows of a solo challenge follow one new move while the store holds 5000 games,
 * few of them from the ladder. Games go through `GameRecords` into a game store of this bench's
 * own, and the challenge store finds them through the container. One autorun for each goal keeps
 * looking for its game. Each run then merges game 1 again, one move longer.
 */
import { autorun } from 'mobx';
import { ChallengeType } from '@/core/catalogue/ChallengeType';
import { DependencyContainer, DomainStoreTypes } from '@/core/container';
import { experimentRegistry } from '@/core/experiments/ExperimentDefaults';
import { ChallengeModel } from '@/features/challenges/models/ChallengeModel';
import type { GameRecord } from '@/features/games';
import { GameRecords } from '@/features/games/stores/GameRecords';
import { GameStore } from '@/features/games/stores/GameStore';
import { experimentDefaults } from '@/features/solo-challenge/experimentDefaults';
import { SoloChallengeStore } from '@/features/solo-challenge/stores/SoloChallengeStore';
import { compare, type Bench } from './Bench';
import { bindGames } from './bindAll';

experimentRegistry.register(experimentDefaults);

const kGames = 5000;
const kMe = 101;
const kBot = 11;
const kLadder = 6001;
/** One in a hundred was played on the ladder. The first one still is. */
const isOnLadder = (id: number) => id % 100 === 1;

const users = [kMe, kBot].map(id => ({ id, vantrel_account_id: 9000 + id, name: `Player ${id}` }));
const minutesAgo = (minutes: number) => new Date(Date.now() - minutes * 60_000).toISOString();

function recordOf(id: number, moveCount: number): GameRecord {
  const moves = Array.from({ length: moveCount }, (_, move_index) => ({
    from_x: 3,
    to_x: 8,
    from_y: move_index,
    to_y: move_index,
    text: 'QUARTZ',
    points: 74,
    id: id * 1000 + move_index,
    game_id: id,
    user_id: move_index % 2 ? kBot : kMe,
    move_index,
    created_at: minutesAgo(10 * id - move_index),
  }));
  // Ladder games have the ids 1, 101, 201 and so on, 50 in all. As 100 % 9 is 1, they go round the
  // goals in turn: game 1 is for goal 1, game 101 for goal 2, game 801 for goal 0.
  const kind = isOnLadder(id)
    ? { create_type: 'SoloSeries', game_data: { challenge_id: kLadder, goal_index: id % 9 } }
    : { create_type: 'InviteFriend', game_data: { game_lang: 'en' } };
  const fields = { ...kind, id, created_by_user_id: kMe, created_at: minutesAgo(10 * id + 60) };
  return { ...fields, random_seed: id, users, moves } as unknown as GameRecord;
}

function ladder(): ChallengeModel {
  const model = new ChallengeModel();
  // Nine goals with the indices 0 to 8, the range of `id % 9` in the records.
  const progress = Array.from({ length: 9 }, (_, index) => ({ index, completed: false }));
  // Minus 6000 minutes is 100 hours ahead, so the challenge is still on during the bench.
  const times = { started_at: minutesAgo(60), ended_at: minutesAgo(-6000) };
  model.update({ id: kLadder, type: ChallengeType.SoloSeries, progress, ...times });
  return model;
}

export default {
  name: `Following one move on a ladder beside ${kGames} games`,
  baseline: 'finding its games among as many plain objects',
  aim: 3,
  run() {
    bindGames();
    // Other benches have games of their own.
    const gameStore = new GameStore();
    // The overrides stand before the challenge store is made, so that it meets these stores
    // whenever it first asks for them.
    DependencyContainer.override(DomainStoreTypes.Game, gameStore);
    const records = new GameRecords(gameStore);
    records.merge(Array.from({ length: kGames }, (_, index) => recordOf(index + 1, 2)));
    const soloChallenges = [ladder()];
    DependencyContainer.override(DomainStoreTypes.Challenges, {
      soloChallenges,
      soloChallengeSequences: [],
      getEarliestActiveChallenge: ([first]: readonly ChallengeModel[]) => first ?? null,
    } as never);
    DependencyContainer.override(DomainStoreTypes.Economy, {} as never);
    const store = new SoloChallengeStore();
    // Starting is replaced by nothing and the store is marked as ready by hand, so it works with
    // just what was put in here.
    store.init = async () => {};
    store.markInitialized();
    // Without a current challenge there would be no rows to follow. The error makes the run report
    // a failure instead of a good time.
    if (!store.currentChallenge) throw new Error('There is no ladder');
    // Each row of the ladder looks for its game.
    for (const goal of store.currentChallenge.challengeModel.progress) {
      // Keeps each search observed, so that the merge has to bring the rows up to date before it
      // returns.
      autorun(() => store.getGameForGoal(goal, store.currentChallenge!));
    }
    const plain = gameStore.games.map(({ create_type, id }) => ({ id, create_type }));
    let moveCount = 2;
    return compare(100, {
      // Starts at three moves, since two were merged above. The record is built within the
      // measured time, with all its earlier moves.
      ours: () => records.merge([recordOf(1, (moveCount += 1))]),
      baseline: () => plain.filter(({ create_type }) => create_type.toLowerCase().includes('soloseries')),
    });
  },
} satisfies Bench;
