/*
 * Draws the address rows of the profile form in one of two shapes. With the identity service, one
 * row combines the typed text, the account's address and the findings of EmailChange into a notice
 * and a button for verifying. Otherwise three plain rows edit the model's address, password and
 * repeated password. Both shapes pass address edits through the form's handler, which keeps the
 * rest of the form informed.
 */
import { observer } from 'mobx-react-lite';
import { useRef } from 'react';
import { StyleSheet } from 'react-native';
import { DependencyContainer, ScreenStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { StandardPrimaryButton } from '@/ui/buttons/StandardPrimaryButton';
import { HighlightText } from '@/ui/controls/HighlightText';
import { useIsNarrow } from '@/ui/hooks/useIsNarrow';
import { FontNames } from '@/ui/theme/tokens';
import { EditProfileError } from '../controls/EditProfileError';
import { EditProfileTextInputCell } from '../controls/EditProfileTextInputCell';
import type { EditProfileForm } from '../form/EditProfileForm';
import { showEmailVerificationDialog } from './emailDialogs';
import { emailRows, rowStateOf } from './emailRows';
import { EditProfileEmailState } from './EditProfileEmailState';

/**
 * Shared by both shapes, so that the keyboard and autofill treat the address alike, and no capital
 * is put in front of it.
 */
const address = {
  autoCapitalize: 'none',
  autoComplete: 'email',
  inputMode: 'email',
  keyboardType: 'email-address',
} as const;

/** The player's address, with what there is to say and to do about it. Without the identity service also a password. */
export const EditProfileEmailAndPasswordSection = observer(function EditProfileEmailAndPasswordSection({
  form,
}: {
  readonly form: EditProfileForm;
}) {
  // Read while drawing, so that the section follows the store's setting.
  const { updateEmailEnabled } = DependencyContainer.get(ScreenStoreTypes.VantrelIdentity);
  return updateEmailEnabled ? <EmailRow form={form} /> : <EmailAndPasswordRows form={form} />;
});

const EmailRow = observer(function EmailRow({ form }: { readonly form: EditProfileForm }) {
  const identityUIStore = DependencyContainer.get(ScreenStoreTypes.VantrelIdentity);
  const { emailChange } = form;
  // Null means there is nothing to say. The check is the one the cell gets too, so both judge the
  // same text.
  const state = rowStateOf(emailChange, form.checks.validateEmail);
  // Null takes the entry of an address known from before, which has neither notice nor button. For
  // a verified account with an unchanged address, the row is therefore just the text.
  const { hasError = false, verify, notice, color } = emailRows[state ?? EditProfileEmailState.EmailVerifiedInPast];
  // The focus comes back when the dialog closes: it is shown once a visit.
  const hasAsked = useRef(false);
  const handleFocus = () => {
    // Only an address still to be verified raises the question. The first such focus sets the ref,
    // and later ones return here; a ref does this without drawing the row again.
    if (state !== EditProfileEmailState.EmailUnverified || hasAsked.current) return;
    hasAsked.current = true;
    // It is an arrow function held by the object, so it can be handed on without losing its this.
    const onVerifyPressed = emailChange.onVerifyEmailButtonPressed;
    showEmailVerificationDialog({ email: emailChange.address, onVerifyPressed });
  };
  // Beside an address there is no room for it then.
  const isButtonBelow = useIsNarrow();
  // States without a verify entry get no button at all. A disabled one stays visible, and an
  // enabled one is blocked while a request about the typed address runs. In a narrow window the
  // button is drawn within the notice, which works because the states with a button also have a
  // notice.
  const button = verify && (
    <StandardPrimaryButton
      buttonSize="small"
      disableUpperCasing
      disabled={verify === 'disabled' || emailChange.isVerifying}
      onPress={emailChange.onVerifyEmailButtonPressed}
      style={isButtonBelow && styles.below}
    >
      {loc('rn_edit_profile_verify')}
    </StandardPrimaryButton>
  );
  return (
    <EditProfileTextInputCell
      {...address}
      label={loc('rn_edit_profile_email')}
      read={() => emailChange.address}
      onChangeText={form.handleEmailChange}
      onFocus={handleFocus}
      validator={form.checks.validateEmail}
      includeBottomBorder={false}
      notice={
        notice && (
          <>
            <HighlightText
              adjustsFontSizeToFit
              numberOfLines={3}
              style={[styles.notice, { color }]}
              onPress={() => identityUIStore.openHelpshiftChat()}
            >
              {loc(notice)}
            </HighlightText>
            {isButtonBelow && button}
          </>
        )
      }
      end={
        <>
          {hasError && <EditProfileError />}
          {!isButtonBelow && button}
        </>
      }
    />
  );
});

const EmailAndPasswordRows = observer(function EmailAndPasswordRows({ form }: { readonly form: EditProfileForm }) {
  // These rows read the model itself and do not use the findings of EmailChange, so a row is wrong
  // here only where its validator says so.
  const { checks, editProfileModel, setter } = form;
  // For both password rows: the characters are hidden, and no capital is put first, which the
  // player could not see.
  const hidden = { autoCapitalize: 'none', secureTextEntry: true } as const;
  return (
    <>
      <EditProfileTextInputCell
        {...address}
        label={loc('rn_edit_profile_email')}
        read={() => editProfileModel.email}
        onChangeText={form.handleEmailChange}
        validator={checks.validateEmail}
      />
      <EditProfileTextInputCell
        {...hidden}
        autoComplete="new-password"
        label={loc('rn_edit_profile_password')}
        read={() => editProfileModel.password}
        onChangeText={setter('password')}
        validator={checks.validatePassword}
      />
      <EditProfileTextInputCell
        {...hidden}
        autoComplete="new-password"
        label={loc('rn_edit_profile_confirm_password')}
        read={() => editProfileModel.confirmPassword}
        onChangeText={setter('confirmPassword')}
        validator={checks.validateConfirmPassword}
        includeBottomBorder={false}
      />
    </>
  );
});

const styles = StyleSheet.create({
  below: { alignSelf: 'flex-start', marginTop: 8, marginBottom: 4 },
  notice: { fontFamily: FontNames.museo700, fontSize: 14, lineHeight: 18 },
});
