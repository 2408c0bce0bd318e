import { loc } from '@/core/text/loc';
import type { GameModel } from '@/features/games';
import { WordListSectionModel } from './wordListModels';
import '../texts/dictionaryTexts';

/** All words of a game, newest move first. The points and the player stand at a move's first word. */
export function wordsPlayed(game: GameModel | undefined): readonly WordListSectionModel[] {
  const section = new WordListSectionModel(loc('dictionary_word'), loc('dictionary_points'));
  const moves = (game?.moves ?? []).filter(move => (move?.words?.length ?? 0) > 0);
  for (const move of moves.toReversed()) {
    for (const [index, word] of move!.words!.entries()) {
      const isFirst = index === 0;
      section.addData({
        id: `${move!.move_index}-${index}`,
        textMain: word,
        textSecondary: isFirst ? String(move!.points) : '',
        opponent: isFirst ? game!.users.find(({ id }) => id === move!.user_id) : undefined,
        game,
        indentWord: !isFirst,
        showColorAccent: move === moves.at(-1),
      });
    }
  }
  return section.data.length > 0 ? [section] : [];
}
