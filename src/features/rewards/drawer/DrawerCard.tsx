/*
 * Draws a rounded card in the colours of the current edition and puts its children on top of a
 * gradient.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { SkuUtils } from '@/ui/edition/SkuUtils';
import { Gradient } from '@/ui/layout/Gradient';
import { velvetShadows } from '@/ui/theme/tokens';

/** A velvet card that holds one section. */
export const DrawerCard = ({ children }: { children?: ReactNode }) => {
  const { velvet, velvetBack } = SkuUtils.getColours();
  return (
    <View style={[styles.card, { boxShadow: velvetShadows.card(velvetBack) }]}>
      <Gradient colors={velvet} style={styles.velvet} />
      {children}
    </View>
  );
};

/**
 * The gradient comes before the children and fills the card, so it lies behind them. It repeats
 * the radius because the card doesn't clip what it holds.
 */
const styles = StyleSheet.create({
  card: { marginHorizontal: 11, marginTop: 11, paddingBottom: 12, borderRadius: 16 },
  velvet: { ...StyleSheet.absoluteFill, borderRadius: 16 },
});
