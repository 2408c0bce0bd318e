import { observer } from 'mobx-react-lite';
import { Image, StyleSheet, Text, View } from 'react-native';
import { Images } from '@/assets/images';
import { loc } from '@/core/text/loc';
import '../texts/profileTexts';
import { profileStyles } from './profileStyles';

/** Figures are a day old at most. */
export const UpdateInfoSection = observer(function UpdateInfoSection() {
  return <Note text={loc('stats_info_section_updated_daily')} iconSize={13} />;
});

/** What counts as a word in the figures above. */
export const InfoSection = observer(function InfoSection() {
  return <Note text={loc('profile_stats_valid_word_title')} iconSize={20} />;
});

const Note = ({ text, iconSize }: { text: string; iconSize: number }) => (
  <View style={styles.note}>
    <Image source={Images.icon_profile_info} style={{ width: iconSize, height: iconSize }} />
    <Text style={[profileStyles.note, styles.text]}>{text}</Text>
  </View>
);

const styles = StyleSheet.create({
  note: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 6, marginTop: 16 },
  text: { flexShrink: 1 },
});
