import { ChallengeGoalType } from '@/core/catalogue/ChallengeGoalType';
import { ChallengeType } from '@/core/catalogue/ChallengeType';
import { kDayInMillis, kWeekInMillis } from '@/core/time/TimeConstants';
import { localised } from '../localised';
import { currentWorld } from '../worlds';
import type { Challenge } from './plannedChallenges';

const kFirst = 7401;

/** What the event says in the carousel and on the tab. */
const subtitles = localised(
  'Duel somebody for stars|Bátete por las estrellas|Un duel pour des étoiles|Duelliere dich um Sterne|Duella per le stelle|Duele por estrelas',
);
const texts = Object.fromEntries(
  Object.entries(subtitles).map(([language, carousel_subtitle_no_leaderboard_text]) => [
    language,
    { carousel_subtitle_no_leaderboard_text },
  ]),
);

/** For players whose experiment names it. Nobody has translated it into German yet. */
const kNight = 'night';
const { de: _untranslated, ...nightTexts } = Object.fromEntries(
  Object.entries(
    localised(
      'Night owls duel for stars|Duelos para noctámbulos|Duels pour couche-tard||Duelli per nottambuli|Duelos para notívagos',
    ),
  ).map(([language, text]) => [language, { carousel_subtitle_no_leaderboard_text: text }]),
);

const quickPlayWeek = (id: number, startsAt: number): Challenge => ({
  id,
  name: `quick_play_${id}`,
  type: ChallengeType.QuickPlayEvent,
  status: 'Published',
  startsAt,
  endsAt: startsAt + kWeekInMillis,
  changedAt: startsAt,
  // The leaderboard counts stars; this goal is out of reach.
  goals: [{ type: ChallengeGoalType.QuickPlayEventStar, value: 100_000 }],
  get config() {
    return {
      styles: { background_gradient: ['#FFD9A0', '#FF9A5C'] },
      assets: { icon_url: `http://${currentWorld().host}/api/pictures/event_quick_week.webp` },
      override_strings: { [kNight]: nightTexts },
      override_styles: { [kNight]: { background_gradient: ['#5243A8', '#1C1448'] } },
    };
  },
  texts,
});

/** A week that runs, longer than that of the leaderboard, and another one after a pause. */
export const quickPlayWeeks = (now: number): Challenge[] => [
  quickPlayWeek(kFirst, now - 3 * kDayInMillis),
  quickPlayWeek(kFirst + 1, now + 10 * kDayInMillis),
];
