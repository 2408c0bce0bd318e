/*
 * Turns what is known about an address into what the row shows. One function picks the state, from
 * the findings of EmailChange first and then from the text and the account; the table gives that
 * state its mark, button, notice and color. The table's type demands an entry for every state, so
 * a new state does not compile without one.
 */
import { FieldColors, semantic } from '@/ui/theme/tokens';
import type { Validator } from '../form/validateStringLength';
import type { EmailChange } from './EmailChange';
import { EditProfileEmailState } from './EditProfileEmailState';

interface EmailRow {
  readonly hasError?: boolean;
  /**
   * Left out, there is no button. Disabled, it is shown but cannot be pressed.
   */
  readonly verify?: 'enabled' | 'disabled';
  /**
   * A key for loc, not the text itself.
   */
  readonly notice?: string;
  readonly color?: string;
}

/** What stands beside the address, and below it. */
export const emailRows: Readonly<Record<EditProfileEmailState, EmailRow>> = {
  [EditProfileEmailState.EmailInvalid]: {},
  [EditProfileEmailState.EmailVerifiedInPast]: {},
  [EditProfileEmailState.NoEmailProvided]: { notice: 'rn_edit_profile_verify_add_email', color: semantic.actOnPaper },
  [EditProfileEmailState.EmailUnverified]: {
    verify: 'enabled',
    notice: 'rn_edit_profile_email_unverified',
    color: FieldColors.advice,
  },
  [EditProfileEmailState.EmailTaken]: {
    hasError: true,
    notice: 'rn_edit_profile_email_already_taken',
    color: FieldColors.wrongText,
  },
  [EditProfileEmailState.EmailVerified]: {
    verify: 'disabled',
    notice: 'rn_edit_profile_email_verified',
    color: semantic.good,
  },
  [EditProfileEmailState.EmailAttachedDuringSession]: {
    verify: 'enabled',
    notice: 'edit_profile_link_sent',
    color: FieldColors.advice,
  },
  [EditProfileEmailState.AttemptsExhausted]: {
    verify: 'disabled',
    notice: 'rn_edit_profile_email_verification_attempts_exhausted',
    color: FieldColors.wrongText,
  },
  [EditProfileEmailState.VessikInvalidEmail]: {
    hasError: true,
    notice: 'vessik_invalid_email_notice',
    color: FieldColors.wrongText,
  },
};

/** What was found out in this visit, or else what the text and the account tell. */
export function rowStateOf(
  { accountEmail, address, emailState }: EmailChange,
  validateEmail: Validator,
): EditProfileEmailState | null {
  // A finding goes first, because text and account alone cannot tell that an address is taken.
  if (emailState) return emailState;
  // Stands before the empty test, so an empty text counts as missing only where the validator
  // accepts it.
  if (!validateEmail(address).isValid) return EditProfileEmailState.EmailInvalid;
  if (!address) return EditProfileEmailState.NoEmailProvided;
  // An account without an address has no verified flag, so a typed address counts as unverified.
  return accountEmail?.verified ? null : EditProfileEmailState.EmailUnverified;
}
