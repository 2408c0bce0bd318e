import { StyleSheet, View } from 'react-native';
import { FittingText } from '../platform/FittingText';
import { Fonts, layout, NeutralColors, ShadowStyles, spacing } from '../theme/tokens';
import { HeroBand, type HeroBandProps } from './HeroBand';

interface TabHeaderProps extends Pick<HeroBandProps, 'colors'> {
  readonly title: string;
}

/** A tab's name over its page. */
export const TabHeader = ({ title, colors }: TabHeaderProps) => (
  <View style={styles.header}>
    <HeroBand colors={colors} style={styles.band}>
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
