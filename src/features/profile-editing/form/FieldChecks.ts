/*
 * Judges the texts in the form's model and pairs each verdict with a message to show. Names,
 * username, address and postcode pass at once when they match what is already held; otherwise
 * their format is tested. For username, address and postcode, a refusal from the server is laid
 * over a good format. Such refusals come in through refuse after a save and go out through forget
 * when the player edits the field, so an old one does not block the next attempt.
 */
import { computed, observableRef, runInAction } from 'mobx';
import { validateEmail } from '@/core/utils/texts';
import { loc } from '@/core/text/loc';
import type { ProfileModel } from '@/features/players';
import type { EditProfileModel } from './EditProfileModel';
import { validateStringLength, type Validation } from './validateStringLength';

type Field = 'email' | 'username' | 'zip';

/** What the server has refused, by field, in its own words. */
export type ServerErrors = Readonly<Partial<Record<Field, string>>>;

const kTaken = 'has already been taken';
const kValid: Validation = { isValid: true };

/** Where postcodes are numbers. */
const kNumericZips = ['US', 'IN'];

/**
 * Tells of each field whether it may be saved. What the player already has may always stay, and so may what the form was
 * filled with: another device may have changed the profile since.
 */
export class FieldChecks {
  /**
   * Replaced whole by refuse and forget, not edited in place; a change made inside the object
   * would go unnoticed by observers.
   */
  @observableRef accessor serverErrors: ServerErrors = {};

  /**
   * The profile comes as a function, so each check compares with the profile of that moment, or
   * with none.
   */
  constructor(
    private readonly model: EditProfileModel,
    private readonly profile: () => ProfileModel | undefined,
  ) {}

  @computed get doesSelectedCountryUseNumericZip(): boolean {
    return kNumericZips.includes(this.model.countryCode);
  }

  /**
   * Drops earlier refusals as well: a field missing from the new errors counts as accepted.
   */
  refuse(errors: ServerErrors): void {
    runInAction(() => (this.serverErrors = errors));
  }

  /** The player goes on typing there. */
  forget(field: Field): void {
    if (this.serverErrors[field] === undefined) return;
    const { [field]: _gone, ...others } = this.serverErrors;
    runInAction(() => (this.serverErrors = others));
  }

  readonly validateUsername = (text: string): Validation => {
    // Comes before the length check, so a player already called "Bob" can save other fields
    // despite the minimum of 5.
    if (text === this.profile()?.username || text === this.model.filledWith.username) return kValid;
    const format = validateStringLength(text, 5, 25, loc('rn_edit_profile_username_format'), true);
    return this.orRefused('username', format, () => loc('rn_edit_profile_username_in_use'));
  };

  readonly validateEmail = (text: string): Validation => {
    // Before the form is filled there is no address to compare with, and an empty text counts as
    // unchanged.
    if (text === (this.model.filledWith.email ?? '')) return kValid;
    const isValid = text === '' || validateEmail(text);
    const format = { isValid, errorMessage: isValid ? undefined : loc('rn_edit_profile_email_format') };
    return this.orRefused('email', format, word =>
      word === kTaken ? loc('rn_edit_profile_email_taken') : loc('rn_edit_profile_email_generic'),
    );
  };

  /** A postcode of another country is none here. */
  readonly validateZip = (text: string): Validation => {
    const { countryCode, filledWith } = this.model;
    const { location } = this.profile() ?? {};
    // Text and country must match together: 90210 kept under US passes here, but after a switch to
    // IN it is checked anew. The model holds country codes in capitals, so the profile's is raised
    // too.
    if (text === location?.zip && countryCode === (location.countryCode?.toUpperCase() ?? '')) return kValid;
    if (text === filledWith.zip && countryCode === filledWith.countryCode) return kValid;
    const message = loc('rn_edit_profile_zip_code_format');
    // Letters can still be here although typing strips them: K1A entered under CA stays in the
    // field when the country becomes US.
    const isNumber = !this.doesSelectedCountryUseNumericZip || /^\d*$/.test(text);
    const format = isNumber
      ? validateStringLength(text, 0, 9, message, false)
      : { isValid: false, errorMessage: message };
    return this.orRefused('zip', format, () => loc('rn_edit_profile_invalid_zip'));
  };

  readonly validateFirstName = (text: string): Validation => this.validateName(text, 'firstName');
  readonly validateLastName = (text: string): Validation => this.validateName(text, 'lastName');

  readonly validatePassword = (text: string): Validation =>
    validateStringLength(text, 8, Infinity, loc('edit_profile_password_format'), false);

  readonly validateConfirmPassword = (text: string): Validation => {
    // Two empty fields match, so a player who sets no new password passes.
    const isValid = text === this.model.password;
    return { isValid, errorMessage: isValid ? undefined : loc('edit_profile_passwords_differ') };
  };

  /** Also checks fields that do not show: they are as they were filled. */
  validateFields(): boolean {
    const { email, username, firstName, lastName, zip, password, confirmPassword } = this.model;
    return (
      this.validateEmail(email).isValid &&
      this.validateUsername(username).isValid &&
      this.validateFirstName(firstName).isValid &&
      this.validateLastName(lastName).isValid &&
      this.validateZip(zip).isValid &&
      this.validatePassword(password).isValid &&
      this.validateConfirmPassword(confirmPassword).isValid
    );
  }

  private validateName(text: string, field: 'firstName' | 'lastName'): Validation {
    if (text === this.profile()?.[field] || text === this.model.filledWith[field]) return kValid;
    return validateStringLength(text, 0, 25, loc('edit_profile_name_format'), false);
  }

  private orRefused(field: Field, format: Validation, reason: (word: string) => string): Validation {
    // A format error wins over the server's word, and the reason is looked up just when it is
    // needed.
    const word = this.serverErrors[field];
    return format.isValid && word !== undefined ? { isValid: false, errorMessage: reason(word) } : format;
  }
}
