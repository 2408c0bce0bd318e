/*
 * Takes a ten-digit phone number and the player's consent, sends the number and then asks the
 * store for the coins. The dialog holds the bare digits, and the field shows them in groups. Coins
 * bring the reward overlay, and no coins a dialog of thanks; a player who has closed the dialog
 * meanwhile gets the coins through the reward queue instead. If the player has changed by the time
 * the answer comes, nothing is shown.
 */
import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { Image, Keyboard, StyleSheet, Text, TextInput, View } from 'react-native';
import { Images } from '@/assets/images';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { samePlayer } from '@/core/life-cycle/samePlayer';
import { loc } from '@/core/text/loc';
import { CheckBox } from '@/ui/controls/CheckBox';
import { DialogAboveKeyboard } from '@/ui/dialog/DialogAboveKeyboard';
import { useDialogController } from '@/ui/dialog/stack/DialogContext';
import { StandardDialog } from '@/ui/dialog/standard/StandardDialog';
import { LoadingSpinner } from '@/ui/loading/LoadingSpinner';
import { buttons, FontNames, semantic } from '@/ui/theme/tokens';
import { openPrivacyPolicy } from './openPrivacyPolicy';
import { PhoneCollectionColors } from './PhoneCollectionColors';
import { PhoneCollectionRewardOverlay } from './PhoneCollectionRewardOverlay';
import { PhoneCollectionTaxonomy } from './PhoneCollectionTaxonomy';
import { queueReward } from './queueReward';
import './texts/phoneTexts';

/**
 * The digits that follow +1. A pasted '+1 (415) 555-0123' is reduced to 14155550123, loses its
 * leading 1 and becomes 4155550123; whatever comes after the tenth digit is cut off.
 */
const kDigits = 10;

/** A pasted number may begin with the country, which no area code does. */
const digitsOf = (typed: string): string => typed.replaceAll(/\D/g, '').replace(/^1/, '').slice(0, kDigits);

/** 415 555 0123 */
const grouped = (digits: string): string =>
  [digits.slice(0, 3), digits.slice(3, 6), digits.slice(6)].filter(Boolean).join(' ');

const show = (render: () => React.ReactElement) => DependencyContainer.get(ScreenStoreTypes.Dialog).show(render);

/** Settles when the coins are on their way to the screen. */
async function sendNumber(digits: string, controller: ReturnType<typeof useDialogController>): Promise<void> {
  const store = DependencyContainer.get(DomainStoreTypes.PhoneCollection);
  const isSamePlayer = samePlayer();
  // The order matters: the grant is asked for once the number has been logged, and not at all if
  // logging it rejects.
  await store.logPhoneNumber(digits);
  const coins = await store.grantReward();
  if (!isSamePlayer()) return;
  // A player who has gone on meanwhile may be on the board.
  if (controller?.isDismissed) {
    // Without coins there is nothing to tell a player who has already left the dialog.
    if (coins > 0) void queueReward(coins);
    return;
  }
  // Taken after the grant and kept in a constant, so the text of the thanks does not change with
  // the store while it is on screen.
  const isPaid = store.isRewardPaid;
  show(() => (coins > 0 ? <PhoneCollectionRewardOverlay coinsGranted={coins} /> : <ThanksDialog isPaid={isPaid} />));
  // Not awaited: the send is over once the next dialog has been shown and this one has been told
  // to go.
  void controller?.dismiss();
}

interface NumberFieldProps {
  /**
   * Digits without spaces, ten at most; the grouping exists for display alone.
   */
  readonly digits: string;
  readonly onChange: (digits: string) => void;
  readonly onFocus: (isFocused: boolean) => void;
}

function NumberField({ digits, onChange, onFocus }: NumberFieldProps) {
  // The text arrives with the spaces that `grouped` put in, so it is reduced to digits again: '415
  // 5' becomes 4155 and is shown as '415 5'.
  const type = (typed: string) => {
    // `digits` still holds the number from before this change. The keyboard therefore closes on
    // the step from fewer than ten digits to ten, and stays open when a full number is edited and
    // remains full.
    const next = digitsOf(typed);
    onChange(next);
    // The keyboard covers what comes next: the consent.
    if (next.length === kDigits && digits.length < kDigits) Keyboard.dismiss();
  };
  return (
    <View style={styles.field}>
      <Text style={styles.text}>+1</Text>
      <TextInput
        autoFocus
        accessibilityLabel={loc('vip_phone_collection_entry_title')}
        autoComplete="tel"
        keyboardType="phone-pad"
        textContentType="telephoneNumber"
        placeholder="415 555 0123"
        placeholderTextColor={PhoneCollectionColors.placeholderTextColor}
        value={grouped(digits)}
        onChangeText={type}
        onFocus={() => onFocus(true)}
        onBlur={() => onFocus(false)}
        style={[styles.text, styles.input]}
      />
    </View>
  );
}

/** Takes the number and the player's consent, and then brings the coins. */
export const PhoneCollectionEntryDialog = observer(function PhoneCollectionEntryDialog() {
  const controller = useDialogController();
  const [digits, setDigits] = useState('');
  // True from the start, because the field takes the focus by itself.
  const [isTyping, setTyping] = useState(true);
  const [isAllowed, setAllowed] = useState(false);
  const [isSending, setSending] = useState(false);
  // Nine digits or a missing tick keep the button disabled, and `isSending` keeps a second press
  // from sending the number again.
  const canSend = digits.length === kDigits && isAllowed && !isSending;
  const send = () => {
    setSending(true);
    return sendNumber(digits, controller);
  };
  return (
    <DialogAboveKeyboard isTyping={isTyping}>
      <StandardDialog
        debugBreadcrumbName="PhoneCollectionEntryDialog"
        title={loc('vip_phone_collection_entry_title')}
        message={loc('vip_phone_collection_entry_purpose')}
        middleContent={
          <View style={styles.middle}>
            <NumberField digits={digits} onChange={setDigits} onFocus={setTyping} />
            <Consent isGiven={isAllowed} onChange={setAllowed} />
          </View>
        }
        buttonText={loc('vip_phone_collection_entry_cta')}
        buttonProps={{
          keepOpenOnPress: true,
          disabled: !canSend,
          style: !canSend && { opacity: buttons.kStandardButtonDisabledOpacity },
          ...(isSending && { drawFace: () => <LoadingSpinner style={styles.spinner} /> }),
        }}
        onPress={send}
        secondaryButtonText={loc('vip_phone_collection_privacy_policy_cta')}
        secondaryButtonProps={{ keepOpenOnPress: true }}
        onPressSecondary={openPrivacyPolicy}
        onClosePress={PhoneCollectionTaxonomy.trackDismiss}
      />
    </DialogAboveKeyboard>
  );
});

/**
 * The tick lives in the dialog's state, not here, because the send button depends on it. The
 * sentence beside the box is also its label for screen readers.
 */
const Consent = ({ isGiven, onChange }: { isGiven: boolean; onChange: (isGiven: boolean) => void }) => (
  <View style={styles.consent}>
    <CheckBox accessibilityLabel={loc('vip_phone_collection_entry_consent')} value={isGiven} onValueChange={onChange} />
    <Text style={styles.small}>{loc('vip_phone_collection_entry_consent')}</Text>
  </View>
);

/** The number has arrived, the coins have not, or the player has got them on another device. */
const ThanksDialog = ({ isPaid }: { readonly isPaid: boolean }) => (
  <StandardDialog
    topOverflowContent={<Image source={Images.image_phone_collection} />}
    title={loc('vip_phone_collection_owed_title')}
    message={loc(isPaid ? 'vip_phone_collection_paid_message' : 'vip_phone_collection_owed_message')}
    buttonText={loc('dialog_ok')}
  />
);

/**
 * `flex: 1` in `small` makes a long consent wrap beside its box instead of running out of the row,
 * and `minWidth: 0` lets the input shrink to the room that +1 leaves.
 */
const styles = StyleSheet.create({
  middle: { gap: 18, marginHorizontal: 25 },
  field: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    height: 48,
    borderBottomWidth: 2,
    borderColor: PhoneCollectionColors.textInputUnderline,
  },
  text: { fontFamily: FontNames.museo700, fontSize: 22, color: semantic.text },
  input: { flex: 1, minWidth: 0, padding: 0, outlineStyle: 'solid', outlineWidth: 0 },
  consent: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  small: { flex: 1, fontFamily: FontNames.museo500, fontSize: 15, lineHeight: 20, color: semantic.text },
  spinner: { width: 28, height: 28 },
});
