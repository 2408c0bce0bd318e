import { action, observable } from 'mobx';
import type { ProfileModel } from '@/features/players';
import { ageKeyOf, genderKeyOf } from './choices';

/** A player's profile as its form holds it: texts, and the keys of choices. */
const valuesOf = (profile: ProfileModel) => ({
  username: profile.username,
  firstName: profile.firstName,
  lastName: profile.lastName,
  email: profile.email,
  zip: profile.location.zip ?? '',
  countryCode: profile.location.countryCode?.toUpperCase() ?? '',
  gender: genderKeyOf(profile),
  age: ageKeyOf(profile),
});

type Values = ReturnType<typeof valuesOf>;
export type FormFieldName = keyof Values | 'password' | 'confirmPassword';

/** By the profile's own names. */
export type ChangedFields = {
  readonly username?: string;
  readonly firstName?: string;
  readonly lastName?: string;
  readonly email?: string;
  readonly gender?: string;
  readonly age?: number;
  readonly password?: string;
  readonly location?: { readonly zip?: string; readonly countryCode?: string };
};

/** What the player types. A change counts against what the form was filled with, and against the profile of now. */
export class EditProfileModel {
  @observable accessor username = '';
  @observable accessor firstName = '';
  @observable accessor lastName = '';
  @observable accessor email = '';
  @observable accessor zip = '';
  @observable accessor countryCode = '';
  @observable accessor gender = '';
  @observable accessor age = '';
  @observable accessor password = '';
  @observable accessor confirmPassword = '';
  /** What the player found, or has saved since. */
  @observable accessor filledWith: Partial<Values> = {};

  @action initialize(profile: ProfileModel): void {
    const values = valuesOf(profile);
    Object.assign(this, values, { password: '', confirmPassword: '' });
    this.filledWith = values;
  }

  /** The address may be another one than the profile's. */
  @action fillEmail(email: string): void {
    this.email = email;
    this.filledWith = { ...this.filledWith, email };
  }

  /** The player may stay, and take any of it back. */
  @action noteSaved({ age, location, password, ...texts }: ChangedFields): void {
    this.filledWith = { ...this.filledWith, ...texts, ...location, ...(age !== undefined && { age: String(age) }) };
    if (password !== undefined && password === this.password) this.password = this.confirmPassword = '';
  }

  @action set(field: FormFieldName, text: string): void {
    this[field] = text;
  }

  calculateChangedFields(profile: ProfileModel): ChangedFields {
    const { email, password } = this;
    const saved = valuesOf(profile);
    const isChanged = (name: keyof Values) => this[name] !== this.filledWith[name] && this[name] !== saved[name];
    const changed = <Name extends keyof Values>(...names: Name[]) =>
      Object.fromEntries(names.filter(isChanged).map(name => [name, this[name]])) as Partial<Pick<Values, Name>>;
    const location = changed('zip', 'countryCode');
    return {
      ...changed('username', 'firstName', 'lastName', 'gender'),
      ...(isChanged('age') && this.age !== '' && { age: Number(this.age) }),
      ...(email !== this.filledWith.email && { email }),
      ...(password !== '' && { password }),
      ...(Object.keys(location).length > 0 && { location }),
    };
  }
}
