import { expect, it } from 'vitest';
import '@/core/text/places/placeTexts';
import { ProfileModel } from '@/features/players';
import { ProfileUtils } from './ProfileUtils';

const profileOf = (fields: Readonly<Record<string, unknown>>) => {
  const profile = new ProfileModel();
  profile.update(fields);
  return profile;
};

it.each([
  ['CA', 'US', 'California, United States'],
  ['Oregon', 'US', 'Oregon, United States'],
  ['X', 'US', 'United States'],
  ['CA', 'CA', 'Canada'],
  ['Bavaria', 'DE', 'Germany'],
  [undefined, undefined, 'nowhere'],
])('says where a player of %s, %s lives', (state, country, text) => {
  expect(ProfileUtils.getLocationDisplayName(state, country, 'nowhere')).toBe(text);
});

it('says since when somebody plays, unless their school is known', () => {
  const creationTime = new Date(2020, 2, 4).toISOString();
  expect(ProfileUtils.getSchoolOrJoinDateDisplay(profileOf({ creationTime }))).toBe('Playing since March 2020');
  expect(ProfileUtils.getSchoolOrJoinDateDisplay(profileOf({ creationTime, school: 'Tide High' }))).toBe('Tide High');
  expect(ProfileUtils.getSchoolOrJoinDateDisplay(profileOf({}))).toBe('');
  expect(ProfileUtils.getSchoolOrJoinDateDisplay(undefined)).toBe('Plays word games');
});

it('asks only players themselves for what is missing', () => {
  const german = profileOf({ location: { countryCode: 'DE' }, gender: 'constructor' });
  expect(ProfileUtils.getLocationAndGenderDisplay(german, false)).toBe('Germany');
  expect(ProfileUtils.getLocationAndGenderDisplay(german, true)).toBe('Germany | Add gender');
  expect(ProfileUtils.getLocationAndGenderDisplay(profileOf({ gender: 'f' }), true)).toBe('Add location | Woman');
});
