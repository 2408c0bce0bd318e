import { autorun, observable, runInAction } from 'mobx';
import { describe, expect, it, vi } from 'vitest';
import { createActor, createMachine, type AnyMachineSnapshot } from 'xstate';
import {
  alias,
  challengeObject,
  custom,
  date,
  identifier,
  lazyObservable,
  list,
  map,
  mapAsArray,
  mapAsArrayWithFilter,
  mapOrNull,
  Model,
  object,
  optional,
  plainOf,
  plainRecord,
  raw,
  reference,
  challengeKinds,
  serialisable,
  set,
  SKIP,
  type Schema,
  takeFields,
} from '.';
import { readJson } from './mapping';
import { stateMachine } from './stateMachine';

class Badge extends Model {
  @serialisable(alias('badge_id', identifier())) @lazyObservable accessor id = 0;
  @serialisable() @lazyObservable accessor isSeen = false;
}
class GoldBadge extends Badge {}

const badge = (id: number, isSeen = false) => Badge.fromJson({ badge_id: id, isSeen });
const throughJson = (schema: Schema, value: unknown) => {
  const json: unknown = schema.serializer(value, 'field', {});
  return { json, value: readJson(schema, JSON.parse(JSON.stringify(json) ?? 'null')) };
};

describe('schemas', () => {
  it.each<[string, Schema, unknown, unknown]>([
    ['a set', set(), new Set([3, 1, 2]), [3, 1, 2]],
    ['an empty set', set(), new Set(), []],
    ['a map', map(object(Badge), Number), new Map([[7, badge(7)]]), { 7: { badge_id: 7, isSeen: false } }],
    ['a map as a list', mapAsArray(object(Badge), 'id'), new Map([[7, badge(7)]]), [{ badge_id: 7, isSeen: false }]],
    ['a list of dates', list(date()), [new Date(5), null], [5, null]],
    ['a raw value', raw(), { any: [1] }, { any: [1] }],
    ['a missing record', object(Badge), null, null],
    [
      'a value in cents',
      custom(
        (euros: number) => euros * 100,
        cents => Number(cents) / 100,
      ),
      1.5,
      150,
    ],
  ])('write and read %s', (_what, schema, value, json) => {
    const passed = throughJson(schema, value);
    expect(passed.json).toEqual(json);
    expect(passed.value).toEqual(value);
  });

  it('read null as an empty collection', () => {
    const inSameJson = reference(Badge);
    const schemas = [list(), list(inSameJson), set(), set(inSameJson), map(), mapAsArray(object(Badge), 'id')];
    const values = schemas.map(schema => readJson(schema, null));
    expect(values).toEqual([[], [], new Set(), new Set(), new Map(), new Map()]);
  });

  it('take a plain value of one kind alone, and leave the field where another comes', () => {
    class Price extends Model {
      @serialisable(plainOf('number')) @lazyObservable accessor coins: number | undefined;
      @serialisable(plainOf('boolean')) @lazyObservable accessor isNew: boolean | undefined;
    }
    const price = Price.fromJson({ coins: '240', isNew: 1 });
    expect([price.coins, price.isNew]).toEqual([240, true]);
    for (const coins of ['', 'many', {}, [7]]) price.updateFromJson({ coins });
    expect(price.coins).toBe(240);
    takeFields(price, { coins: 'many' });
    expect(price.coins).toBe(240);
    price.updateFromJson({ coins: null });
    expect(price.coins).toBeUndefined();
  });

  it('take a plain record with what fits, and defaults for the rest', () => {
    class Best extends Model {
      @serialisable(plainRecord({ word: '', score: 0 })) @lazyObservable accessor word: object | undefined;
    }
    const best = new Best();
    const cases = [
      [
        { word: 'TIDE', score: '12', tiles: [] },
        { word: 'TIDE', score: 12 },
      ],
      [{ word: 7 }, { word: '', score: 0 }],
      ['TIDE', undefined],
      [null, undefined],
    ] as const;
    for (const [told, word] of cases) {
      takeFields(best, { word: told });
      expect(best.word).toEqual(word);
      expect(Best.fromJson({ word: told }).word).toEqual(word);
    }
  });

  it('refill an observable collection, so that those who follow it hear of later changes', () => {
    class Marks extends Model {
      @serialisable(list()) readonly list = observable.array<string>(['old']);
      @serialisable(set()) readonly set = observable.set<string>(['old']);
      @serialisable(map()) readonly map = observable.map<string, string>({ old: '' });
    }
    const marks = new Marks();
    const seen = vi.fn();
    autorun(() => seen([...marks.list, ...marks.set, ...marks.map.keys()].join()));
    marks.updateFromJson({ list: ['a'], set: ['b'], map: { c: '' } });
    expect(seen).toHaveBeenLastCalledWith('a,b,c');
    runInAction(() => marks.set.add('d'));
    expect(seen).toHaveBeenLastCalledWith('a,b,d,c');
  });

  it('leave out what is missing or refused, and write a missing map as an empty one', () => {
    const seenOnly = mapAsArrayWithFilter<Badge>(object(Badge), 'id', each => each.isSeen);
    const badges = new Map([badge(1), badge(2, true)].map(each => [each.id, each]));
    expect(throughJson(seenOnly, badges).value).toEqual(new Map([[2, badge(2, true)]]));
    expect(set().serializer(null, '', {})).toBe(SKIP);
    expect(optional().serializer(undefined, '', {})).toBe(SKIP);
    expect(throughJson(mapOrNull(), null)).toEqual({ json: {}, value: new Map() });
  });

  it.each<[string, Schema, unknown]>([
    ['a text for a list', list(), 'x'],
    ['a text for a record', object(Badge), 'x'],
    ['an object for a plain value', list(), [{}]],
    ['a list of lists for a set', set(), [[]]],
    ['a text for a map', map(), 'x'],
  ])('refuse %s', (_what, schema, json) => {
    expect(() => readJson(schema, json)).toThrow(TypeError);
    const done = vi.fn();
    schema.deserializer(json, done, {} as never, undefined);
    expect(done.mock.calls[0]?.[0]).toBeInstanceOf(TypeError);
  });
});

describe('references', () => {
  class Prize extends Model {
    @serialisable(reference(Badge)) @lazyObservable accessor badge: Badge | null = null;
    @serialisable(list(reference(Badge))) @lazyObservable accessor others: readonly Badge[] = [];
  }
  class Cupboard extends Model {
    @serialisable(object(Prize)) @lazyObservable accessor prize = new Prize();
    @serialisable(list(object(GoldBadge))) @lazyObservable accessor badges: readonly GoldBadge[] = [];
  }

  it('find records of the same JSON, also later ones and those of subclasses', () => {
    const json = { prize: { badge: 2, others: [1, 2] }, badges: [1, 2].map(id => ({ badge_id: id, isSeen: true })) };
    const cupboard = Cupboard.fromJson(json);
    expect(cupboard.prize.badge).toBe(cupboard.badges[1]);
    expect(cupboard.prize.others).toEqual(cupboard.badges);
    expect(cupboard.toJSON()).toEqual(json);
    expect(() => Cupboard.fromJson({ ...json, badges: [] })).toThrow('Unresolvable references');
  });

  it('are looked up in what the restore was given, and may arrive late', () => {
    let deliver = () => {};
    const inStore = reference(Badge, (id, found, { args }) => {
      const { badges } = args as { badges: Map<unknown, Badge> };
      deliver = () => found(null, badges.get(id));
    });
    class Wish extends Model {
      @serialisable(inStore) @lazyObservable accessor badge: Badge | null = null;
    }
    const wanted = badge(7);
    const wish = Wish.fromJson({ badge: 7 }, { badges: new Map([[7, wanted]]) });
    const seen: unknown[] = [];
    autorun(() => void seen.push(wish.badge));
    deliver();
    expect(seen).toEqual([null, wanted]);
  });
});

describe('a challenge', () => {
  class Challenge extends Model {
    @serialisable() @lazyObservable accessor group = 'Classic';
    @serialisable() @lazyObservable accessor type = 'Words';
  }
  class Personal extends Challenge {}
  class DailyGoal extends Personal {}
  challengeKinds.register({
    ChallengeGroup: { Classic: 'Classic', Personal: 'Personal' },
    ChallengeType: { PersonalDailyGoal: 'Goal' },
    ChallengeModel: Challenge,
    PersonalChallengeModel: Personal,
    PersonalDailyGoalChallengeModel: DailyGoal,
  });

  it.each([
    [{ group: 'Classic', type: 'Goal' }, Challenge],
    [{ group: 'Personal', type: 'Goal' }, DailyGoal],
    [{ group: 'Personal', type: 'Words' }, Personal],
    [{ group: 'Unknown', type: 'Words' }, Challenge],
    [{}, Challenge],
  ])('of %j is read as its own kind', (json, kind) => {
    expect(readJson<object>(challengeObject(), json).constructor).toBe(kind);
  });

  it('of an unknown group is not written, nor does it leave a hole', () => {
    const challenges = ['Unknown', 'Classic'].map(group => Challenge.fromJson({ group }));
    expect(throughJson(list(challengeObject()), challenges).value).toEqual([challenges[1]]);
  });
});

describe('the state of a machine', () => {
  const light = { initial: 'red', states: { red: { on: { GO: 'green' } }, green: {} } };
  const actor = createActor(createMachine(light)).start();
  actor.send({ type: 'GO' });
  const text = stateMachine(light).serializer(actor.getSnapshot(), '', {}) as string;

  it('is kept as text and goes on from there', () => {
    expect(readJson<AnyMachineSnapshot>(stateMachine(light), text).matches('green')).toBe(true);
    expect(readJson(stateMachine(light), '')).toBe('');
  });

  it.each([text, '{"val'])('is nothing when it no longer fits', stored => {
    const onError = vi.fn();
    const dark = { initial: 'off', states: { off: {} } };
    expect(readJson(stateMachine(dark, {}, onError), stored)).toBeNull();
    expect(onError).toHaveBeenCalledOnce();
  });
});
