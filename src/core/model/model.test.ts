import { autorun, observable, runInAction } from 'mobx';
import { describe, expect, it } from 'vitest';
import { alias, identifier, lazyObservable, list, map, Model, object, reference, serialisable, set } from '.';

class Player extends Model {
  @serialisable(alias('user_id', identifier())) @lazyObservable accessor id = 0;
  @serialisable() @lazyObservable accessor name = '';
}

class Move extends Model {
  @serialisable() @lazyObservable accessor word = '';
  @serialisable(reference(Player)) @lazyObservable accessor player: Player | null = null;
}

class Game extends Model {
  @serialisable(list(object(Move))) @lazyObservable accessor moves: readonly Move[] = [];
  @serialisable(map(object(Player), Number)) @observable accessor players = new Map<number, Player>();
  @serialisable(set()) @observable accessor seen = new Set<string>();
}

class RatedGame extends Game {
  @serialisable() @lazyObservable accessor rating = 1200;
}

const json = {
  moves: [
    { word: 'QUIZ', player: 7 },
    { word: 'OX', player: null },
  ],
  players: { 7: { user_id: 7, name: 'Ada' } },
  seen: ['board'],
  rating: 1300,
};

describe('a record', () => {
  it('is read and written with all fields of its parents, records in it and references between them', () => {
    const game = RatedGame.fromJson({ ...json, unknown: 1 });
    expect(game.moves[0]?.player).toBe(game.players.get(7));
    expect(JSON.parse(JSON.stringify(game))).toEqual(json);
    expect(Object.keys(Game.fromJson(json).toJSON())).not.toContain('rating');
  });

  it('reruns the reactions that read a field, whether it is set or read from JSON', () => {
    const player = Player.fromJson({ user_id: 1, name: 'Ada' });
    const names: string[] = [];
    const whole: unknown[] = [];
    autorun(() => void names.push(player.name));
    autorun(() => void whole.push(player.toJSON().name));
    runInAction(() => (player.id = 2));
    player.updateFromJson({ user_id: 3, name: 'Bea' });
    expect(names).toEqual(['Ada', 'Bea']);
    expect(whole).toEqual(['Ada', 'Ada', 'Bea']);
  });

  it.each([undefined, null, 'x', [{ user_id: 1 }, 'x']])('is not made of %j', json => {
    expect(() => (Array.isArray(json) ? Player.listFromJson(json) : Player.fromJson(json))).toThrow(TypeError);
  });

  it('equals another of the same JSON only', () => {
    const ada = Player.fromJson({ user_id: 1, name: 'Ada' });
    expect([ada]).toEqual([Player.fromJson({ user_id: 1, name: 'Ada' })]);
    expect([ada]).not.toEqual([Player.fromJson({ user_id: 1, name: 'Bea' })]);
    expect(ada).not.toEqual({});
  });

  it('may declare a field of its parent anew', () => {
    class NamedPlayer extends Player {
      @serialisable(alias('nick')) @observable override accessor name = 'Nobody';
    }
    const player = NamedPlayer.fromJson({ nick: 'Ada', name: 'Bea' });
    expect([player.name, player.toJSON()]).toEqual(['Ada', { user_id: 0, nick: 'Ada' }]);
  });

  it('does not compile with what would be missed or leak', () => {
    class Wrong extends Model {
      // @ts-expect-error a list that can be pushed to
      @lazyObservable accessor moves: Move[] = [];
      // @ts-expect-error a record has no keychain
      @serialisable(undefined, { secret: true }) accessor token = '';
    }
    expect(new Wrong()).toBeDefined();
  });
});
