import type { ReactNode } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { Gradient } from '@/ui/layout/Gradient';
import { boxShadows, FontNames, MainColors, NeutralColors, PrimaryColors, radii } from '@/ui/theme/tokens';

interface GamesCardProps {
  title: string;
  /** The games in it wait for the player. */
  isOwnTurn?: boolean;
  children: ReactNode;
}

/** A part of the games list. */
export const GamesCard = ({ title, isOwnTurn = false, children }: GamesCardProps) => (
  <View style={[styles.card, isOwnTurn && styles.own]}>
    <View style={styles.clip}>
      <Gradient colors={isOwnTurn ? ['#FFF3DA', '#FFEFD0'] : [MainColors.cardBackground]} style={styles.header}>
        <Text role="heading" style={styles.title}>
          {title}
        </Text>
      </Gradient>
      {children}
      <View style={styles.stripe} />
    </View>
  </View>
);

const styles = StyleSheet.create({
  card: { borderRadius: radii.card, backgroundColor: MainColors.cardBackground, boxShadow: boxShadows.card },
  own: { boxShadow: boxShadows.cardToActOn },
  clip: { overflow: 'hidden', borderRadius: radii.card },
  header: { justifyContent: 'center', height: 40, paddingLeft: 19, paddingRight: 14 },
  title: { fontFamily: FontNames.museo700, fontSize: 18, color: NeutralColors.quillInk },
  stripe: { position: 'absolute', top: 0, bottom: 0, left: 0, width: 5, backgroundColor: PrimaryColors.sunflower },
});
