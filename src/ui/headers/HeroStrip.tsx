import { observer } from 'mobx-react-lite';
import { rightwards } from '../theme/linearGradient';
import { StyleSheet, View, type ViewProps } from 'react-native';
import { SkuUtils } from '../edition/SkuUtils';
import { Gradient } from '../layout/Gradient';
import { ShadowStyles, spacing } from '../theme/tokens';

/** Goes on below a screen's header, whose own shadow is to be off: `headerStyle: { boxShadow: 'none' }`. */
export const HeroStrip = observer(function HeroStrip({ style, children }: ViewProps) {
  const { hero, heroVeil } = SkuUtils.getColours();
  return (
    <View style={ShadowStyles.header}>
      <Gradient colors={hero} {...rightwards}>
        {heroVeil && <View style={[styles.veil, { backgroundColor: heroVeil }]} />}
        <View style={[styles.content, style]}>{children}</View>
      </Gradient>
    </View>
  );
});

const styles = StyleSheet.create({
  veil: { ...StyleSheet.absoluteFill },
  content: { paddingHorizontal: spacing.listSide, paddingBottom: 10 },
});
