import { StyleSheet, View } from 'react-native';
import { FittingText } from '@/ui/platform/FittingText';
import { Fonts, layout, NeutralColors, ShadowStyles, spacing } from '@/ui/theme/tokens';
import { HeroBand } from '@/ui/headers/HeroBand';

/** A tab's name over its page. */
export const TabHeader = ({ title }: { title: string }) => (
  <View style={styles.header}>
    <HeroBand style={styles.band}>
      <FittingText role="heading" numberOfLines={1} style={styles.title}>
        {title}
      </FittingText>
    </HeroBand>
  </View>
);

const styles = StyleSheet.create({
  header: ShadowStyles.header,
  band: { justifyContent: 'center', height: layout.kNavigationHeaderHeight, paddingHorizontal: spacing.cellSide },
  title: { ...Fonts.label4, color: NeutralColors.white, textAlign: 'center' },
});
