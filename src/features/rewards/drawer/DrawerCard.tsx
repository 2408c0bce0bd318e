import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { Gradient } from '@/ui/layout/Gradient';
import { boxShadows, semantic } from '@/ui/theme/tokens';

/** A velvet card that holds one section. */
export const DrawerCard = ({ children }: { children?: ReactNode }) => (
  <View style={styles.card}>
    <Gradient colors={semantic.velvet} style={styles.velvet} />
    {children}
  </View>
);

const styles = StyleSheet.create({
  card: { marginHorizontal: 11, marginTop: 11, paddingBottom: 12, borderRadius: 16, boxShadow: boxShadows.velvet },
  velvet: { ...StyleSheet.absoluteFill, borderRadius: 16 },
});
