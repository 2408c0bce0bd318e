/*
 * Turns a table of flash events into challenges and joins them with a letter hunt, the word wheel
 * and the quick play weeks in one list, which the challenge state takes in when it is set up.
 * Start and end are worked out once, from the `now` that is passed in. Addresses of pictures and
 * pages hang on the current world's host, so getters build them anew at each read. Copying such a
 * challenge with a spread would freeze them at the values of that moment.
 */
import { ChallengeGoalType } from '@/core/catalogue/ChallengeGoalType';
import { ChallengeType } from '@/core/catalogue/ChallengeType';
import { kHourInMillis } from '@/core/time/TimeConstants';
import { type Badge, badges } from '../badges';
import { boxPackageId, filmPackageId } from '../catalogue';
import { coinPictureOf, orbitPackageId } from '../collections/collectionCoins';
import { localised } from '../localised';
import { askedLanguage } from '../spoken';
import { currentWorld } from '../worlds';
import { wordWheel } from '../wheel/plannedWheel';
import { quickPlayWeeks } from './quickPlayWeeks';
import type { Challenge, Goal } from './plannedChallenges';

/** Each text in all languages, as `localised` takes it. */
interface FlashEvent {
  /**
   * Standings are kept under this id together with the player's, so two challenges with the same
   * id would share their progress.
   */
  readonly id: number;
  readonly name: string;
  readonly picture: string;
  /**
   * Both numbers are positive and count from the moment the list is made: [3, 5] is an event that
   * began three hours ago and has five to go, eight in all.
   */
  readonly hours: readonly [sinceStart: number, untilEnd: number];
  /**
   * It becomes a list of one, so a standing holds a single count, at index 0.
   */
  readonly goal: Goal;
  /**
   * A package id. The purse is promised it once, by the move that first brings the count up to the
   * goal's value.
   */
  readonly reward: string;
  /** Boxes bring their own. */
  readonly rewardPicture?: () => string;
  /**
   * Six translations with bars between them, in the same order in each text of the table. A
   * missing part would shift the later languages.
   */
  readonly title: string;
  readonly message: string;
  /**
   * It is sent twice, as the completion text and as the banner.
   */
  readonly completion: string;
  readonly config?: object;
  readonly badge?: Badge;
}

export const kZDay = 7001;
/** Maya has reached its goal when the world begins, and it goes on showing. */
export const kXWeekend = 7003;

/**
 * A move whose text is ESSES adds 3 here: splitting it at S leaves four pieces, and the count is
 * one less. The goal of 20 is reached over several such moves.
 */
const kSnowflakes = 7301;

/**
 * Their times overlap, and a move counts for each running event that it fits: a word with both a Z
 * and an X brings one to the first and one to the third, and its points go to the second.
 */
const flashEvents: readonly FlashEvent[] = [
  {
    id: kZDay,
    name: 'z_day',
    picture: 'event_z_day',
    hours: [3, 5],
    goal: { type: ChallengeGoalType.PlayWordsWithLetter, subtype: 'Z', value: 5 },
    reward: boxPackageId('mystery_box_gold_06'),
    badge: badges.zest,
    title: 'Z day|Día de la Z|Jour du Z|Tag des Z|Giorno della Z|Dia do Z',
    message:
      'Play 5 words with a Z|Juega 5 palabras con Z|Joue 5 mots avec un Z|Lege 5 Wörter mit Z|Gioca 5 parole con la Z|Jogue 5 palavras com Z',
    completion:
      'Five words with a Z. Zesty!|Cinco palabras con Z. ¡Zas!|Cinq mots avec un Z. Bravo !|Fünf Wörter mit Z. Zauberhaft!|Cinque parole con la Z. Che forza!|Cinco palavras com Z. Que beleza!',
    config: { styles: { background_gradient: ['#55287C', '#B5376B', '#D95028'] } },
  },
  {
    id: 7002,
    name: 'coin_rain',
    picture: 'event_coin_rain',
    hours: [20, 50],
    goal: { type: ChallengeGoalType.Points, value: 150 },
    reward: orbitPackageId(15),
    // A function, so that the picture is looked up when the config is read and not while this
    // table is being built.
    rewardPicture: () => coinPictureOf('orbit'),
    title: 'Coin rain|Lluvia de monedas|Pluie de pièces|Münzregen|Pioggia di monete|Chuva de moedas',
    message: 'Score 150 points|Consigue 150 puntos|Marque 150 points|Hole 150 Punkte|Fai 150 punti|Faça 150 pontos',
    completion:
      'It’s raining coins!|¡Llueven monedas!|Il pleut des pièces !|Es regnet Münzen!|Piovono monete!|Está chovendo moedas!',
    config: { styles: { background_gradient: ['#0C5A66', '#1F8688', '#2CA58D'] } },
  },
  {
    id: kXWeekend,
    name: 'x_weekend',
    picture: 'event_x_week',
    hours: [30, 28],
    goal: { type: ChallengeGoalType.PlayWordsWithLetter, subtype: 'X', value: 3 },
    reward: boxPackageId('mystery_box_bronze_02'),
    title: 'X marks the spot|La X marca el lugar|Le X du trésor|X markiert den Schatz|La X del tesoro|O X do tesouro',
    message:
      'Play 3 words with an X|Juega 3 palabras con X|Joue 3 mots avec un X|Lege 3 Wörter mit X|Gioca 3 parole con la X|Jogue 3 palavras com X',
    completion:
      'You found the treasure!|¡Encontraste el tesoro!|Tu as trouvé le trésor !|Du hast den Schatz gefunden!|Hai trovato il tesoro!|Você achou o tesouro!',
    config: { display_when_completed: true, styles: { background_gradient: ['#3A3374', '#5243A8', '#1D70C1'] } },
  },
  // Only the tiles that it gives lead to it.
  {
    id: 7004,
    name: 'busy_bees',
    picture: 'event_coin_rain',
    hours: [5, 47],
    goal: { type: ChallengeGoalType.PlayWordsWithLetter, subtype: 'B', value: 10 },
    reward: filmPackageId(15),
    title: 'Busy bees|Abejas atareadas|Abeilles affairées|Fleißige Bienen|Api indaffarate|Abelhas ocupadas',
    message:
      'Play 10 words with a B|Juega 10 palabras con B|Joue 10 mots avec un B|Lege 10 Wörter mit B|Gioca 10 parole con la B|Jogue 10 palavras com B',
    completion:
      'What a busy bee!|¡Qué abeja más atareada!|Quelle abeille !|Was für eine fleißige Biene!|Che ape operosa!|Que abelha ocupada!',
    config: {
      feature_earned_tile: { tileset_id: 'tileset_honeycomb' },
      styles: { background_gradient: ['#8A4B08', '#D98B16', '#F2B233'] },
    },
  },
  // It shows while there is no quick play.
  {
    id: 7005,
    name: 'duel_day',
    picture: 'event_duel_day',
    hours: [2, 46],
    goal: { type: ChallengeGoalType.LightningDuelPointsGoal, value: 300 },
    reward: boxPackageId('mystery_box_silver_05'),
    title: 'Duel day|Día de duelos|Jour de duels|Tag der Duelle|Giorno dei duelli|Dia de duelos',
    message:
      'Score 300 points in duels|Consigue 300 puntos en duelos|Marque 300 points en duel|Hole 300 Punkte in Duellen|Fai 300 punti nei duelli|Faça 300 pontos em duelos',
    completion:
      'Nobody duels like you!|¡Nadie se bate como tú!|Personne ne duelle comme toi !|Niemand duelliert sich wie du!|Nessuno duella come te!|Ninguém duela como você!',
    config: { styles: { background_gradient: ['#8A2C12', '#C85008', '#F2872D'] } },
  },
];

/** What an event says, by language. */
function textsOf({ completion, message, title }: FlashEvent) {
  // The languages of the title decide which entries there are; the other two texts are looked up
  // by the same keys.
  const [titles, messages, completions] = [localised(title), localised(message), localised(completion)];
  return Object.fromEntries(
    Object.keys(titles).map(language => [
      language,
      {
        title: titles[language],
        message: messages[language],
        completion_text: completions[language],
        completion_banner_text: completions[language],
      },
    ]),
  );
}

/**
 * It asks for the host at each call, so call it from a getter rather than keep its result.
 */
const pictureOf = (name: string) => `http://${currentWorld().host}/api/pictures/${name}.webp`;

/**
 * For [20, 50] the start lies 20 hours back and the end 50 hours ahead. Should the event be begun
 * anew, it keeps this length of 70 hours.
 */
const running = (now: number, [sinceStart, untilEnd]: FlashEvent['hours']) => {
  const startsAt = now - sinceStart * kHourInMillis;
  // The last change is the start, which is past, so a player's first progress gets a later time
  // than the untouched record.
  return { startsAt, endsAt: now + untilEnd * kHourInMillis, changedAt: startsAt };
};

const flashEvent = (event: FlashEvent, now: number): Challenge => ({
  id: event.id,
  name: event.name,
  type: ChallengeType.FlashEvent,
  status: 'Published',
  ...running(now, event.hours),
  goals: [event.goal],
  reward: event.reward,
  ...(event.badge && { badge: event.badge }),
  // There is no setter. `begin` and `end` assign to the same object, but only status and times;
  // assigning a config there would throw.
  get config() {
    // The event's own entries come first, so the picture addresses win over entries of the same
    // name.
    return {
      ...event.config,
      logo_image_url: pictureOf(event.picture),
      ...(event.rewardPicture && { reward_image_url: event.rewardPicture() }),
    };
  },
  texts: textsOf(event),
});

/** Every S that is laid brings a snowflake. */
const snowflakes = (now: number): Challenge => ({
  id: kSnowflakes,
  name: 'snowflakes',
  type: ChallengeType.DooberEvent,
  status: 'Published',
  ...running(now, [26, 4 * 24]),
  goals: [{ type: ChallengeGoalType.PlaySpecificLetters, subtype: 'S', value: 20 }],
  badge: badges.zest,
  // `this.endsAt` is read each time, so once the event is ended or begun anew, the page's address
  // carries the new end. The language is also the one asked for at that moment.
  get config() {
    const { host } = currentWorld();
    return {
      event_url: `http://${host}/simulator/pages/event.html?lang=${askedLanguage()}&ends=${this.endsAt}`,
      web_view_nav_bar_color: '0x2B6EA8',
      doober_image_base_url: `http://${host}/api/events/`,
      doober_image_name: 'event_snowflakes',
    };
  },
  // A getter here, unlike the texts of flash events, because these contain an address with the
  // host.
  get texts() {
    const url = `http://${currentWorld().host}/api/events/`;
    // The three results come back in the order of the strings, so the names on the left must keep
    // that order too.
    const [widget, title, subtitle] = [
      'Winter fun|Diversión de invierno|Plaisirs d’hiver|Winterspaß|Divertimenti d’inverno|Diversão de inverno',
      'Snowflake hunt|A por los copos|Chasse aux flocons|Flockenjagd|Caccia ai fiocchi|Caça aos flocos',
      'Each S brings one|Cada S trae uno|Chaque S en apporte un|Jedes S bringt eine|Ogni S ne porta uno|Cada S traz um',
    ].map(localised);
    return Object.fromEntries(
      Object.keys(title!).map(language => {
        // The variable's name is also the key that is sent, so renaming it would change the
        // record.
        const game_events_widget = {
          game_event_widget_title: widget![language],
          game_event_title: title![language],
          game_event_subtitle: subtitle![language],
          game_event_widget_image_base_url: url,
          game_event_widget_image_name: 'event_snowflakes',
          widget_progress_bar_fill_color: '0x2C8FD6',
        };
        return [language, { native_client: { game_events_widget } }];
      }),
    );
  },
});

/**
 * Each call makes new challenges, whose times may then be changed without touching the table
 * above. All of them count from the same `now`.
 */
export const plannedEvents = (now: number): Challenge[] => [
  ...flashEvents.map(event => flashEvent(event, now)),
  snowflakes(now),
  wordWheel(now),
  ...quickPlayWeeks(now),
];
