import { misfit } from '../misfit';
import type { Answer } from '../service';
import { addClub, allClubs, clubOf, leads, newClub, nextClubId } from './clubs';
import { kinds, type Club } from './clubWords';
import { enter } from './joining';
import { clubRecord, done, refusal } from './records';
import { tellMeta } from './tellClub';

const kShortestName = 3;
const kLongestName = 24;
const kLongestText = 140;

/** Nobody writes anything worse here. English ones are refused everywhere, others where the country speaks the language. */
const rudeWords: Readonly<Record<string, RegExp>> = {
  en_GB: /\b(damn|bloody)\b/i,
  de_DE: /\bmist\b/i,
  fr_FR: /\bmerde\b/i,
  it_IT: /\bcazzo\b/i,
};
const isRude = (text: string, locales: string) =>
  locales.split(',').some(locale => rudeWords[locale.trim()]?.test(text) ?? false);

const isShort = (text: unknown) => typeof text === 'string' && text.length <= kLongestText;
const isKind = (kind: unknown) => kinds.includes(kind);
const isSign = (sign: unknown) => typeof sign === 'string' && /^\w+$/.test(sign);
const isCountry = (code: unknown) => typeof code === 'string' && /^[A-Z]{2}$/.test(code);
const isName = (name: unknown) => {
  const length = typeof name === 'string' ? name.trim().length : 0;
  return length >= kShortestName && length <= kLongestName;
};

/** What the leader can change later, too. */
interface Details {
  readonly description: string;
  readonly inviteStatus: Club['kind'];
  readonly countryCode: string;
  readonly guildIcon: string;
}

function refusalOf(details: Details, locales: string): Answer | undefined {
  const rules = { description: isShort, inviteStatus: isKind, countryCode: isCountry, guildIcon: isSign };
  const message = misfit(rules, details);
  if (message) return refusal('INVALID_PARAMETERS', message);
  const { description } = details;
  return isRude(description, locales)
    ? refusal('INVALID_PARAMETERS', 'description contains a profanity word')
    : undefined;
}

export function found(founder: number, name: unknown, details: Details, locales = ''): Answer {
  if (clubOf(founder)) return refusal('PLAYER_IN_ANOTHER_GUILD', 'The player has a club');
  if (!isName(name)) return refusal('INVALID_PARAMETERS', 'name has a wrong length');
  const wanted = String(name).trim();
  if (isRude(wanted, locales)) return refusal('INVALID_PARAMETERS', 'name contains a profanity word');
  const refused = refusalOf(details, locales);
  if (refused) return refused;
  const isTaken = allClubs().some(other => other.name.toLowerCase() === wanted.toLowerCase());
  if (isTaken) return refusal('GUILD_NAME_IN_USE', 'Another club has this name');
  const club = newClub({ id: nextClubId(), name: wanted, members: new Map() });
  addClub(club);
  take(club, details);
  enter(club, founder, ['CREATOR', 'LEADER', 'MEMBER']);
  return done('CREATE_SUCCESS', clubRecord(club));
}

export function edit(club: Club, by: number, details: Details, locales = ''): Answer {
  if (!leads(club, by)) return refusal('NOT_ALLOWED', 'This is for the leader to decide');
  const refused = refusalOf(details, locales);
  if (refused) return refused;
  take(club, details);
  tellMeta(club);
  return done('UPDATE_SUCCESS', clubRecord(club));
}

function take(club: Club, { countryCode, description, guildIcon, inviteStatus }: Details): void {
  Object.assign(club, { country: countryCode, description, sign: guildIcon, kind: inviteStatus });
}
