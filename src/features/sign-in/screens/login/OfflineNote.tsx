/*
 * Draws a small badge with the no-connection text while the Connectivity store says the device is
 * offline, and nothing otherwise.
 */
import { observer } from 'mobx-react-lite';
import { StyleSheet, Text, View } from 'react-native';
import { DependencyContainer, DomainStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import '@/ui/texts/uiTexts';
import { FontNames, MainColors, NeutralColors } from '@/ui/theme/tokens';

/** Why signing in will not work now. */
export const OfflineNote = observer(function OfflineNote() {
  // This must be read while rendering: the observer tracks that read, and a change of the
  // observable value then shows or removes the note.
  const { isOnline } = DependencyContainer.get(DomainStoreTypes.Connectivity);
  return isOnline ? null : (
    <View role="status" style={styles.note}>
      <Text style={styles.text}>{loc('no_connection_toaster_message')}</Text>
    </View>
  );
});

const styles = StyleSheet.create({
  note: {
    alignSelf: 'center',
    paddingHorizontal: 18,
    paddingVertical: 7,
    borderRadius: 17,
    backgroundColor: MainColors.badge,
  },
  text: { fontFamily: FontNames.museo700, fontSize: 16, color: NeutralColors.white, textAlign: 'center' },
});
