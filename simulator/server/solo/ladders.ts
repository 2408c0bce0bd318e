/*
 * Plans the two lasting ladders, the sequence that links them and the state in which Maya finds
 * them. A bot's row becomes a goal through goalOf, whose fields carry difficulty, price, rewards
 * and star thresholds to devices and back to the code that books games. Ladders and sequence are
 * tied by ids: each goal of the sequence names a ladder as its subtype. Attempt is the shape in
 * which the games for a goal are remembered.
 */
import { ChallengeGoalType } from '@/core/catalogue/ChallengeGoalType';
import { ChallengeType } from '@/core/catalogue/ChallengeType';
import { kDayInMillis, kHourInMillis, kMinuteInMillis } from '@/core/time/TimeConstants';
import { type BadgeName, badges } from '../badges';
import { boxPackageId } from '../catalogue';
import type { Standing } from '../challenges/records';
import type { Challenge, Goal } from '../challenges/plannedChallenges';
import { localised } from '../localised';
import { kMaya } from '../people';
import type { Player } from '../players';
import { currentWorld } from '../worlds';

/**
 * The id of the sequence, which is a challenge like the ladders in it.
 */
export const kSequence = 6000;
export const kLadder = 6001;
const kExpertLadder = 6002;
/** In the order in which they open. */
export const ladderIds: readonly number[] = [kLadder, kExpertLadder];
/** All bots of the ladders are this player. */
export const kLadderBot = 11;

/** By difficulty, what bots say before a game. */
const greetings = [
  'I’m new here. Be nice!|Soy nuevo aquí. ¡Sé amable!|Je débute. Sois gentil !|Ich bin neu hier. Sei nett!|Sono nuovo qui. Sii gentile!|Sou novo aqui. Pega leve!',
  'I know some words. Do you?|Sé unas cuantas palabras. ¿Y tú?|Je connais quelques mots. Et toi ?|Ein paar Wörter kann ich. Du auch?|So qualche parola. E tu?|Sei algumas palavras. E você?',
  'This could get close.|Esto puede estar reñido.|Ça pourrait être serré.|Das könnte knapp werden.|Sarà una partita tirata.|Isso pode ser apertado.',
  'I read dictionaries for fun.|Leo diccionarios por gusto.|Je lis des dictionnaires pour le plaisir.|Ich lese Wörterbücher zum Spaß.|Leggo dizionari per divertimento.|Leio dicionários por diversão.',
  'You came far. It ends here.|Llegaste lejos. Aquí se acaba.|Quel beau parcours ! Il s’arrête ici.|Weit gekommen. Hier ist Schluss.|Hai fatto tanta strada. Finisce qui.|Você foi longe. Acaba aqui.',
  'Every word is mine.|Todas las palabras son mías.|Tous les mots sont à moi.|Jedes Wort gehört mir.|Ogni parola è mia.|Toda palavra é minha.',
] as const;

/**
 * A row of a ladder. Its place in the list is the index of its goal, by which progress and
 * attempts are kept, so moving a row moves what players have reached.
 */
interface Bot {
  readonly name: string;
  readonly picture: string;
  /**
   * Also picks the greeting, so there must be as many greetings as levels.
   */
  readonly difficulty: 1 | 2 | 3 | 4 | 5 | 6;
  /** The box for a win. */
  readonly box?: string;
  /**
   * Given with the first win; without one the goal's list of badges is empty.
   */
  readonly badge?: BadgeName;
  /**
   * Has the game played on the small board in place of the usual one.
   */
  readonly hasOwnBoard?: boolean;
}

const easy: readonly Bot[] = [
  { name: 'Dot', picture: 'dot', difficulty: 1 },
  { name: 'Dash', picture: 'dash', difficulty: 1 },
  { name: 'Comma', picture: 'comma', difficulty: 2, box: 'mystery_box_bronze_01' },
  { name: 'Tilde', picture: 'tilde', difficulty: 2 },
  { name: 'Quote', picture: 'quote', difficulty: 3, hasOwnBoard: true },
  { name: 'Plus', picture: 'plus', difficulty: 3, box: 'mystery_box_bronze_02' },
  { name: 'Caret', picture: 'caret', difficulty: 4 },
  { name: 'Query', picture: 'query', difficulty: 5 },
  { name: 'Bang', picture: 'bang', difficulty: 5, box: 'mystery_box_bronze_03' },
];

const experts: readonly Bot[] = [
  { name: 'Dot XL', picture: 'bronze_dot', difficulty: 4 },
  { name: 'Dash XL', picture: 'bronze_dash', difficulty: 4 },
  { name: 'Comma XL', picture: 'bronze_comma', difficulty: 4, box: 'mystery_box_bronze_04' },
  { name: 'Tilde XL', picture: 'silver_tilde', difficulty: 5 },
  { name: 'Quote XL', picture: 'silver_quote', difficulty: 5 },
  { name: 'Plus XL', picture: 'silver_plus', difficulty: 5, box: 'mystery_box_silver_05' },
  { name: 'Caret XL', picture: 'gold_caret', difficulty: 6 },
  { name: 'Query XL', picture: 'gold_query', difficulty: 6 },
  { name: 'Bang XL', picture: 'gold_bang', difficulty: 6, box: 'mystery_box_gold_06' },
];

/** The name of a small board. */
export const kOwnBoard = 'fast play';

/** The only goal that costs no tickets. Players wait between games, or pay. */
export const kWaitingGoal = 1;
/**
 * A goal with these fields is one whose bot rests: the booking of games sets a wait wherever the
 * coin price is above zero.
 */
const prices = { bypass_attempt_wait_coin_cost: 20, bypass_attempt_wait_token_cost: 1 };

/** In milliseconds. */
export const kWait = 2 * kHourInMillis;

/** What devices are told of a bot. Its picture lies where the device has asked. */
function fieldsOf({ badge, box, difficulty, hasOwnBoard, name, picture }: Bot, isWaiting: boolean) {
  // Needs a current world, whose host goes into the address.
  const bot_picture_url = `http://${currentWorld().host}/api/pictures/bot_${picture}.webp`;
  // A bot that rests costs no ticket, since its price is the wait; the others cost one.
  const config = {
    difficulty,
    energy_cost: isWaiting ? 0 : 1,
    ...(hasOwnBoard && { custom_gameboard: kOwnBoard }),
  };
  // Difficulty counts from 1 and the list from 0, so difficulty 1 takes the first greeting. The
  // result has one entry per language, each with the same name and picture.
  const texts = Object.entries(localised(greetings[difficulty - 1]!)).map(
    ([language, bot_versus_copy]) => [language, { bot_name: name, bot_picture_url, bot_versus_copy }] as const,
  );
  // The points for two and three stars grow with difficulty: 195 and 260 at difficulty 1, 270 and
  // 360 at difficulty 6. The settings travel as JSON text with the languages beside config, and
  // must be parsed before use.
  return {
    // Every game that is won brings a star.
    star_thresholds: [1, 180 + 15 * difficulty, 240 + 20 * difficulty],
    rewards: { badges: badge ? [badges[badge]] : [], packages: [], claimables: box ? [{ id: boxPackageId(box) }] : [] },
    ...(isWaiting && prices),
    goal_config_data: JSON.stringify({ config, configData: {}, ...Object.fromEntries(texts) }),
  };
}

/**
 * One win fulfils the goal. Whether the bot rests is up to the ladder, not to the bot's row.
 */
export const goalOf = (bot: Bot, isWaiting: boolean): Goal => ({
  type: ChallengeGoalType.DefeatSoloSeriesBot,
  value: 1,
  // Built at each read, because the picture's address depends on the world that asks. Reading it
  // outside of a world's context would leave it without the right host.
  get more() {
    return fieldsOf(bot, isWaiting);
  },
});

/**
 * Turns one text with all languages into the form that challenges carry: a name under each
 * language.
 */
export const namesOf = (names: string) =>
  Object.fromEntries(Object.entries(localised(names)).map(([language, name]) => [language, { name }]));

function ladder(
  id: number,
  bots: readonly Bot[],
  times: Pick<Challenge, 'startsAt' | 'endsAt' | 'changedAt'>,
): Challenge {
  // The id alone decides on name, title, colours and whether a bot rests; the expert ladder has no
  // resting bot.
  const isEasy = id === kLadder;
  return {
    id,
    name: isEasy ? 'winter_climb' : 'winter_climb_expert',
    type: ChallengeType.SoloSeries,
    status: 'Published',
    ...times,
    goals: bots.map((bot, index) => goalOf(bot, isEasy && index === kWaitingGoal)),
    config: { bot_id: kLadderBot, ...(!isEasy && { is_sponsored: true, ladder_tab_selected_color: '#F68462' }) },
    texts: namesOf(
      isEasy ? 'Normal|Normal|Normal|Normal|Normale|Normal' : 'Expert|Experto|Expert|Experte|Esperto|Expert',
    ),
  };
}

/** Two ladders, one after the other, and boxes for stars on both. */
export function plannedLadders(now: number): Challenge[] {
  // Shared by all three challenges so that they start and end together: they have run for two days
  // and go on for twelve.
  const times = {
    startsAt: now - 2 * kDayInMillis,
    endsAt: now + 12 * kDayInMillis,
    changedAt: now - 2 * kDayInMillis,
  };
  // The keys of the interval rewards are numbers of stars, over both ladders together. A key with
  // a dot is a share in percent after the dot: 0.100 means 100 percent, which is every star of
  // both ladders.
  return [
    {
      id: kSequence,
      name: 'winter_climb_sequence',
      type: ChallengeType.SoloSeriesSequence,
      status: 'Published',
      ...times,
      goals: ladderIds.map(subtype => ({ type: ChallengeGoalType.SoloSeriesChallengeCompletion, subtype, value: 1 })),
      config: { sequence_type: 'standard' },
      texts: namesOf(
        'Winter climb|Escalada de invierno|Ascension d’hiver|Winteraufstieg|Scalata d’inverno|Escalada de inverno',
      ),
      more: {
        interval_rewards: {
          9: { id: boxPackageId('mystery_box_bronze_01') },
          18: { id: boxPackageId('mystery_box_silver_05') },
          '0.100': { id: boxPackageId('mystery_box_gold_06'), badge: badges.summit },
        },
      },
    },
    ladder(kLadder, easy, times),
    ladder(kExpertLadder, experts, times),
  ];
}

/** What the record of a goal says of the games for it. */
export interface Attempt {
  /** The latest game, the most stars so far, and points by player. Missing where the bot only rests. */
  readonly attempt_meta?: {
    /**
     * Names the latest game, even where an earlier one brought more stars.
     */
    readonly game_id: number;
    /**
     * Never falls when a later game goes worse, unlike the scores, which are those of the latest
     * game.
     */
    readonly stars: number;
    readonly scores: Readonly<Record<string, number>>;
  };
  /**
   * Anything but a win counts as failed.
   */
  readonly last_attempt_failed: boolean;
  /**
   * An ISO time. The bot rests while it lies ahead; a wait that was paid for is moved to the
   * present, not removed.
   */
  readonly next_attempt_at?: string | undefined;
}

/**
 * The scores stand in the order Maya, bot.
 */
const won = (game_id: number, stars: number, scores: readonly [number, number]) => ({
  attempt_meta: { game_id, stars, scores: { [kMaya]: scores[0], [kLadderBot]: scores[1] } },
  last_attempt_failed: false,
});

/** The player has lost to the first bot, and knows ladders. */
export const firstTry = ({ id }: Pick<Player, 'id'>): Readonly<Record<number, Attempt>> => ({
  0: { attempt_meta: { game_id: 3003, stars: 0, scores: { [id]: 140, [kLadderBot]: 190 } }, last_attempt_failed: true },
});

/** Maya has beaten two bots when the world begins. The second one rests. */
export function mayasClimb(now: number): Standing {
  // Twenty minutes less than the full wait of two hours, as if the game had ended twenty minutes
  // ago.
  const next_attempt_at = new Date(now + 100 * kMinuteInMillis).toISOString();
  // The stars agree with the thresholds for difficulty 1, which are 1, 195 and 260: 264 points
  // earn three, 212 earn two.
  const goals: Readonly<Record<number, Attempt>> = {
    0: won(3001, 3, [264, 131]),
    1: { ...won(3002, 2, [212, 178]), next_attempt_at },
  };
  // Gives 1, 1 and then seven zeros. As a bot opens once the one before it is beaten, the third is
  // open at the start.
  return { progress: easy.map((_, index) => (index < 2 ? 1 : 0)), changedAt: now - kDayInMillis, goals };
}
