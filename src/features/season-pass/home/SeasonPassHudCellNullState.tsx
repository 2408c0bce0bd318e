import { StyleSheet, View } from 'react-native';
import type { HeadsUpCardProps } from '@/features/games-list';
import { HangingCard } from '@/ui/layout/HangingCard';
import { FittingText } from '@/ui/platform/FittingText';
import { FontNames, NeutralColors, semantic } from '@/ui/theme/tokens';
import type { ReactNode } from 'react';

interface SeasonPassHudCellNullStateProps extends HeadsUpCardProps {
  message: string;
  /** Below it. */
  note: string;
  onPress: () => unknown;
  before?: ReactNode;
  after?: ReactNode;
}

/** The card while there is no season to show. */
export const SeasonPassHudCellNullState = ({
  after,
  before,
  message,
  note,
  ...card
}: SeasonPassHudCellNullStateProps) => (
  <HangingCard {...card} style={styles.card}>
    {before}
    <View style={styles.texts}>
      <FittingText numberOfLines={1} maxFontSizeMultiplier={kLargest} style={styles.message}>
        {message}
      </FittingText>
      <FittingText numberOfLines={1} maxFontSizeMultiplier={kLargest} style={styles.note}>
        {note}
      </FittingText>
    </View>
    {after}
  </HangingCard>
);

/** Both lines must fit into the card. */
const kLargest = 1.2;

const styles = StyleSheet.create({
  card: { flexDirection: 'row', alignItems: 'center', gap: 14, paddingRight: 16, paddingLeft: 12 },
  texts: { flex: 1 },
  message: { fontFamily: FontNames.museo700, fontSize: 17, lineHeight: 21, color: NeutralColors.white },
  note: { fontFamily: FontNames.museo500, fontSize: 15, lineHeight: 19, color: semantic.quietTextOnVelvet },
});
