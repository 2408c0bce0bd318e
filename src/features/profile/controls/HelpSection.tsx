import { observer } from 'mobx-react-lite';
import { Image, StyleSheet, View, type ImageSourcePropType } from 'react-native';
import { Images } from '@/assets/images';
import { loc } from '@/core/text/loc';
import { BetterTouchableHighlight } from '@/ui/controls/BetterTouchableHighlight';
import { FittingText } from '@/ui/platform/FittingText';
import { FontNames, MainColors, semantic } from '@/ui/theme/tokens';
import '../texts/profileTexts';
import { kProfileUnderlayColor, profileStyles } from './profileStyles';
import { useHalfCardFontSize } from './useHalfCardFontSize';

interface HelpSectionProps {
  onSettingsPress: () => void;
  onHelpPress: () => void;
}

/** Settings and help, side by side. */
export const HelpSection = observer(function HelpSection({ onSettingsPress, onHelpPress }: HelpSectionProps) {
  const titles = [loc('settings_collection_title'), loc('lrm2_profile_view_info_local_user_help')] as const;
  const fontSize = useHalfCardFontSize(titles);
  return (
    <View style={styles.section}>
      <Half icon={Images.icon_profile_settings} title={titles[0]} fontSize={fontSize} onPress={onSettingsPress} />
      <View style={profileStyles.divider} />
      <Half icon={Images.icon_profile_help} title={titles[1]} fontSize={fontSize} onPress={onHelpPress} />
    </View>
  );
});

interface HalfProps {
  icon: ImageSourcePropType;
  title: string;
  fontSize: number;
  onPress: () => void;
}

const Half = ({ fontSize, icon, title, onPress }: HalfProps) => (
  <BetterTouchableHighlight underlayColor={kProfileUnderlayColor} onPress={onPress} style={styles.half}>
    <View style={styles.content}>
      <Image source={icon} style={styles.icon} />
      <FittingText numberOfLines={1} allowFontScaling={false} style={[styles.title, { fontSize }]}>
        {title}
      </FittingText>
    </View>
  </BetterTouchableHighlight>
);

const styles = StyleSheet.create({
  section: {
    flexDirection: 'row',
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: MainColors.cellDivider,
  },
  half: { flex: 1 },
  content: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 8, height: 52, padding: 8 },
  icon: { width: 22, height: 22 },
  title: { flexShrink: 1, fontFamily: FontNames.museo500, color: semantic.actOnPaper },
});
