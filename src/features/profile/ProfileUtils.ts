import { format } from 'date-fns/format';
import { isValid } from 'date-fns/isValid';
import { loc } from '@/core/text/loc';
import { LocUtils } from '@/core/text/LocUtils';
import { sprintf } from '@/core/text/sprintf';
import type { ProfileModel } from '@/features/players';
import './texts/profileTexts';

type Profile = ProfileModel | null | undefined;

export const kSeparator = ' | ';

/** The parts of a date as texts write them, and as the date library does. */
const dateParts: Readonly<Record<string, string>> = { '%b': 'LLLL', '%d': 'dd', '%Y': 'yyyy' };

const genders: Readonly<Record<string, string>> = {
  f: 'rn_gender_woman',
  m: 'rn_gender_man',
  n: 'rn_gender_non_binary',
  l: 'rn_gender_not_listed',
  p: 'rn_gender_prefer_not_to_answer',
};

/** What stands under a player's name. */
export class ProfileUtils {
  static getSchoolOrJoinDateDisplay(profile: Profile): string {
    if (!profile) return loc('qv_user_plays_vantrel_games');
    const { school } = profile;
    if (typeof school === 'string' && school) return school;
    return ProfileUtils.getJoinDate(profile, loc('profile_join_date_format'));
  }

  /** `dateFormat` knows "%b", "%d" and "%Y": month, day and year. */
  static getJoinDate(profile: Profile, dateFormat: string): string {
    const date = new Date(profile?.creationTime || Number.NaN);
    if (!isValid(date)) return '';
    const text = dateFormat.replace(/%[bdY]/g, part => format(date, dateParts[part]!));
    return sprintf(loc('qv_user_playing_since'), text);
  }

  static getLocationDisplay(profile: Profile, isOwn: boolean): string {
    return locationOf(profile, isOwn) + kSeparator + ProfileUtils.getJoinDate(profile, '%Y');
  }

  static getLocationAndGenderDisplay(profile: Profile, isOwn: boolean): string {
    const location = locationOf(profile, isOwn);
    const gender = ProfileUtils.getGenderDisplayString(profile?.gender, isOwn ? loc('profile_user_add_gender') : '');
    return location && gender ? location + kSeparator + gender : location;
  }

  static getLocationDisplayName(
    state: string | null | undefined,
    countryCode: string | null | undefined,
    fallback: string,
  ): string {
    const country = countryCode ? LocUtils.getCountryDisplayNameForCountryCode(countryCode) : '';
    const stateName = countryCode === 'US' ? stateNameOf(state ?? '') : '';
    return [stateName, country].filter(Boolean).join(', ') || fallback;
  }

  static getGenderDisplayString(gender: string | null | undefined, fallback: string): string {
    const key = Object.hasOwn(genders, gender ?? '') ? genders[gender!] : undefined;
    return key ? loc(key) : fallback;
  }
}

/** Some accounts hold the state's name, most its code. */
const stateNameOf = (state: string): string =>
  state.length === 2 ? LocUtils.getUSStateDisplayNameForCode(state) : state.length > 2 ? state : '';

function locationOf(profile: Profile, isOwn: boolean): string {
  const fallback = loc(isOwn ? 'profile_user_add_location' : 'profile_user_no_location');
  const { state, countryCode } = profile?.location ?? {};
  return ProfileUtils.getLocationDisplayName(state, countryCode, fallback);
}
