import { loc } from '@/core/text/loc';
import type { ProfileModel } from '@/features/players';
import { ProfileUtils } from '@/features/profile/later';

type Options = Readonly<Record<string, string>>;

/** Some accounts hold this letter, others nothing. */
const kGenderUnanswered = 'o';
export const genderKeyOf = ({ gender }: Pick<ProfileModel, 'gender'>): string => gender || kGenderUnanswered;

const kGenders = ['f', 'm', 'n', 'l', 'p'];

/** Players who have answered once cannot take it back, but can say that they prefer not to. */
export const genderOptions = (profile: Pick<ProfileModel, 'gender'>): Options => ({
  ...(genderKeyOf(profile) === kGenderUnanswered && { [kGenderUnanswered]: '' }),
  ...Object.fromEntries(kGenders.map(code => [code, ProfileUtils.getGenderDisplayString(code, code)])),
});

/** Stands for all ages below it, too. */
const kYoungest = 18;
const kOldest = 130;

export const ageKeyOf = ({ age }: Pick<ProfileModel, 'age'>): string =>
  Number(age) > 0 ? String(Math.max(kYoungest, Number(age))) : '';

export const ageOptions = (): Options => {
  const ages = Array.from({ length: kOldest - kYoungest }, (_, index) => String(kYoungest + 1 + index));
  return {
    [kYoungest]: loc('rn_edit_profile_age_under_eighteen'),
    ...Object.fromEntries(ages.map(age => [age, age])),
  };
};
