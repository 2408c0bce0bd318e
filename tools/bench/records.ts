import { alias, identifier, lazyObservable, Model, serialisable } from '@/core/model';
import { compare, type Bench } from './Bench';

class GameRecord extends Model {
  @serialisable(alias('game_id', identifier())) @lazyObservable accessor id = 0;
  @serialisable(alias('created_by')) @lazyObservable accessor creator = 0;
  @serialisable(alias('opponent')) @lazyObservable accessor opponentName = '';
  @serialisable(alias('created_at')) @lazyObservable accessor createdAt = '';
  @serialisable() @lazyObservable accessor language = 'en';
  @serialisable() @lazyObservable accessor score = 0;
  @serialisable(alias('opponent_score')) @lazyObservable accessor opponentScore = 0;
  @serialisable(alias('is_over')) @lazyObservable accessor isOver = false;
  @serialisable(alias('is_seen')) @lazyObservable accessor isSeen = false;
  @serialisable(alias('last_word')) @lazyObservable accessor lastWord: string | null = null;
  @serialisable(alias('tiles_left')) @lazyObservable accessor tilesLeft = 100;
  @serialisable() @lazyObservable accessor rack = '';
}

const kCount = 5000;
const text = JSON.stringify(
  Array.from({ length: kCount }, (_, index) => ({
    game_id: 7_000_000_000 + index,
    created_by: 1_000_000 + (index % 300),
    opponent: `Player ${index % 300}`,
    created_at: `2026-03-${10 + (index % 20)}T12:00:00+00:00`,
    language: 'en',
    score: index % 500,
    opponent_score: (index * 7) % 500,
    is_over: index % 3 === 0,
    is_seen: true,
    last_word: index % 5 ? 'QUIZ' : null,
    tiles_left: index % 100,
    rack: 'AEINRST',
  })),
);

export default {
  name: `Restoring ${kCount.toLocaleString('en')} records of 12 fields`,
  baseline: 'JSON.parse of the same text',
  aim: 5,
  run: () =>
    compare(60, {
      ours: () => GameRecord.listFromJson(JSON.parse(text)),
      baseline: () => JSON.parse(text) as unknown,
    }),
} satisfies Bench;
