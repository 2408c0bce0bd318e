/*
 * Turns a goal into a small description of what its ring should show. `goalSignOf` looks up a
 * maker by the goal's type and hands it the subtype as text, the target and the goal itself. The
 * `kind` of the result tells which other field it carries. A goal without a type, or with one that
 * the table doesn't list, gets a medal.
 */
import { ChallengeGoalType as Goal } from '@/core/catalogue/ChallengeGoalType';
import { kPowerupProductIdentifiers } from '@/core/catalogue/productIds';
import type { Images } from '@/assets/images';
import { BonusTileType } from '@/features/board/later';
import type { PersonalGoalModel } from '@/features/challenges';

/** What the ring of a goal shows: what is asked for, at a glance. */
export type GoalSign =
  | { readonly kind: 'tile'; readonly text: string }
  | { readonly kind: 'points'; readonly text: string }
  | { readonly kind: 'square'; readonly square: BonusTileType }
  | { readonly kind: 'product'; readonly productId: string }
  | { readonly kind: 'picture'; readonly picture: keyof typeof Images };

const tile = (text: string): GoalSign => ({ kind: 'tile', text });
/**
 * Takes numbers too, as a target is a number while a subtype is text: 40 becomes '40'.
 */
const points = (text: string | number): GoalSign => ({ kind: 'points', text: String(text) });
const picture = (name: keyof typeof Images): GoalSign => ({ kind: 'picture', picture: name });

/** Two letters fit on a tile. */
const letters = (text: string): GoalSign => tile((text.length > 2 ? text.slice(0, 1) : text).toUpperCase());

/**
 * Widened to plain strings, so that any text from the server can be looked up in it.
 */
const squares: readonly string[] = Object.values(BonusTileType);

/** The letters of a word to spell: those that the player has laid already, wherever they stand in it. */
export function lettersToSpell(goal: PersonalGoalModel): readonly { letter: string; isLaid: boolean }[] {
  // A list of its own, from which letters are taken as they are matched.
  const laid = Array.from((goal.word_to_spell_progress ?? '').toUpperCase());
  return Array.from(String(goal.subtype ?? '').toUpperCase(), letter => {
    const place = laid.indexOf(letter);
    // A laid letter counts only once. For HELLO with L and O laid, the first L and the O are
    // marked, but the second L stays open.
    if (place >= 0) laid.splice(place, 1);
    return { letter, isLaid: place >= 0 };
  });
}

/** A single power-up has its own picture. The server names them in a list. */
function productSign(subtype: string): GoalSign {
  // Picks the names out of whatever brackets, quotes or commas surround them. No name, several
  // names or an unknown one lead to the general picture.
  const ids = subtype.match(/\w+/g) ?? [];
  const productId = ids.length === 1 ? kPowerupProductIdentifiers[ids[0]!] : undefined;
  return productId ? { kind: 'product', productId } : picture('icon_info_reward_power_up');
}

/**
 * `subtype` is empty where the goal has none, so makers can fall back with `||`.
 */
type Maker = (subtype: string, target: number, goal: PersonalGoalModel) => GoalSign;

const signs: Partial<Record<Goal, Maker>> = {
  [Goal.PlayWordsWithLetter]: letters,
  [Goal.PlaySpecificLetters]: letters,
  [Goal.PlayWordsStartingWithLetters]: letters,
  [Goal.PlayWordsEndingWithLetters]: letters,
  // Only what stands before the first comma is the letter: 'E,3' gives E.
  [Goal.PlayWordsWithLetterNTimes]: subtype => letters(subtype.split(',')[0]!),
  // Shows the next letter to lay: for HELLO with H, L and O laid that is E. Once all are laid it
  // goes back to the first letter of the word.
  [Goal.PlayLettersFromWord]: (subtype, _target, goal) =>
    letters(lettersToSpell(goal).find(({ isLaid }) => !isLaid)?.letter ?? subtype.slice(0, 1)),
  [Goal.JQXZ]: () => tile('Q'),
  [Goal.PlayVowels]: () => tile('A'),
  [Goal.PlayConsonants]: () => tile('B'),
  [Goal.TwoLetter]: () => tile('2'),
  [Goal.Bingo]: () => tile('7'),
  // Without a subtype this reads '5+', with '7' it reads '7+'.
  [Goal.WordLength]: subtype => tile(`${subtype || 5}+`),
  [Goal.MultipleWordsInTurn]: subtype => tile(`${subtype || 2}×`),
  // Follows `target`, so a goal that goes on from another shows what is left, not its full value.
  [Goal.Points]: (_subtype, target) => points(target),
  // The subtype holds the score to beat; the target steps in only where it is empty.
  [Goal.GreaterThanPoint]: (subtype, target) => points(subtype || target),
  [Goal.WinDeltaScoreGame]: (subtype, target) => points(`+${subtype || target}`),
  // The cast is a mere claim until `includes` has checked it. An unknown square is shown as a
  // triple word.
  [Goal.AnyBonusTile]: subtype => {
    const square = subtype.toUpperCase() as BonusTileType;
    return { kind: 'square', square: squares.includes(square) ? square : BonusTileType.TripleWord };
  },
  [Goal.UseConsumable]: productSign,
  [Goal.UseMultipleConsumable]: productSign,
  // From here to the end of the table the type alone decides; subtype and target don't matter.
  [Goal.GamesWon]: () => picture('icon_pgl_win'),
  [Goal.Game]: () => picture('icon_games_on'),
  [Goal.ClassicGameMoves]: () => picture('icon_games_on'),
  [Goal.New]: () => picture('icon_pgl_new_game'),
  [Goal.NewGamesCreated]: () => picture('icon_pgl_new_game'),
  [Goal.NewPeople]: () => picture('icon_create_friends'),
  [Goal.DiscoverGamesCreated]: () => picture('icon_pick_my_match'),
  [Goal.RematchGamesCreated]: () => picture('button_rematch_off'),
  [Goal.SmartMatchGamesCreated]: () => picture('icon_create_smartmatch'),
  [Goal.CompletePartyGames]: () => picture('icon_create_tvt'),
  [Goal.PlayPartyGames]: () => picture('icon_create_tvt'),
  [Goal.PlayPartyGameMoves]: () => picture('icon_create_tvt'),
  [Goal.ConsecutiveDaysPlayed]: () => picture('icon_wotd_calendar'),
  [Goal.DaysPlayedInPeriod]: () => picture('icon_wotd_calendar'),
  [Goal.DailyBoardGoal]: () => picture('icon_daily_word_play'),
  [Goal.WeeklyChallengeCompletion]: () => picture('icon_weekly_challenge'),
  [Goal.DefeatSoloSeriesBot]: () => picture('icon_soloseries'),
  [Goal.SoloSeriesChallengeCompletion]: () => picture('icon_soloseries'),
  [Goal.SoloSeriesTierCompletion]: () => picture('icon_soloseries'),
  [Goal.SoloSeriesTierUnlockGoal]: () => picture('icon_soloseries'),
  [Goal.SoloSeriesMasteryStarsGoal]: () => picture('icon_star_mastery_small_on'),
  [Goal.QuickPlayEventStar]: () => picture('qpe_icon_star_small'),
  [Goal.QuickPlayEventWins]: () => picture('icon_fastplay'),
  [Goal.LightningDuelPointsGoal]: () => picture('icon_fastplay'),
  [Goal.CasualGames]: () => picture('word_wheel_thumbnail'),
  [Goal.ClubMatesMove]: () => picture('icon_guilds_on'),
  [Goal.ClubCollectXTrophiesGoal]: () => picture('trophy_clubs_medium'),
  [Goal.ClaimDailyGoals]: () => picture('icon_pgl_collectible'),
  [Goal.ClaimPersonalDailyGoals]: () => picture('icon_pgl_collectible'),
};

/** `target` is what is still to do of a goal that goes on from the one before it. */
export function goalSignOf(goal: PersonalGoalModel, target = goal.goal_value): GoalSign {
  // Both a missing type and an unlisted one leave `make` empty.
  const make = goal.type && signs[goal.type];
  return make ? make(String(goal.subtype ?? ''), target, goal) : picture('icon_medal_total_words_on');
}
