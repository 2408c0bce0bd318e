import { expect, it } from 'vitest';
import type { LocaleCode } from '@/core/text/LocaleCode';
import { LocUtils } from '@/core/text/LocUtils';
import { faultOf } from '@simulator/rules/faultOf';
import type { Language } from '@simulator/rules/letters';
import type { Move } from '@simulator/rules/Move';
import { plannedTiles, type ExtraRule } from '@simulator/rules/plan';
import { replay, type PlayedGame } from '@simulator/rules/replay';
import { playOf } from '@simulator/rules/spell';
import { wordsOf } from '@simulator/rules/words/wordsOf';
import { kOnboardingExtraRules } from './onboardingExtraRules';

const rulesOf = (locale: LocaleCode) => kOnboardingExtraRules[locale] as readonly ExtraRule[];

/** Plays the first moves as they are laid down, each with the tiles that its player has by then. */
function playScript(game_lang: Language): readonly Move[] {
  const moves: Move[] = [];
  const game: PlayedGame = {
    random_seed: 7,
    created_by_user_id: 0,
    game_data: { game_lang, extra_rules: rulesOf(game_lang) },
    moves,
  };
  for (let planned = plannedTiles(replay(game), game); planned; planned = plannedTiles(replay(game), game)) {
    const play = playOf(replay(game), planned)!;
    moves.push({ ...play, id: 0, game_id: -1, user_id: moves.length % 2, move_index: moves.length, created_at: '' });
  }
  return moves;
}

it.each(LocUtils.supportedLocales)(
  'lays down four words that are legal in %s, and then lets the game go',
  async locale => {
    const language = locale as Language;
    const [bag, ...scripts] = rulesOf(locale);
    const words = scripts.map(rule => rule.ScriptedMoveRule!.word);
    expect(bag!.FixedTileBagRule!.letters).toHaveLength(14 + words[0]!.length);

    const moves = playScript(language);
    // A move that spells more than its own word would have a second one here.
    expect(moves.map(move => move.words)).toEqual(words.map(word => [word]));
    const game = {
      random_seed: 7,
      created_by_user_id: 0,
      game_data: { game_lang: language, extra_rules: rulesOf(locale) },
    };
    const list = await wordsOf(language);
    for (const [index, move] of moves.entries()) {
      const position = replay({ ...game, moves: moves.slice(0, index) });
      expect(faultOf(position, position.turn, move, list)).toBeUndefined();
    }
  },
);
