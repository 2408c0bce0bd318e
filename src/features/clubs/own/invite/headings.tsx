/*
 * Renders one row above a card's players: a heading on the left and, where one is passed, a
 * smaller note on the right, both on the same text baseline.
 */
import { StyleSheet, View } from 'react-native';
import { FittingText } from '@/ui/platform/FittingText';
import { FontNames, NeutralColors } from '@/ui/theme/tokens';

interface SectionHeaderProps {
  readonly content: string;
  /**
   * Left out, no second text is rendered. An empty string still renders one, as the check is
   * against undefined alone.
   */
  readonly note?: string;
}

/** Over the players of a kind, at the top of their card. */
export const GuildsInviteSectionHeader = ({ content, note }: SectionHeaderProps) => (
  <View style={styles.header}>
    <FittingText role="heading" numberOfLines={1} maxFontSizeMultiplier={1.3} style={styles.title}>
      {content}
    </FittingText>
    {note !== undefined && (
      <FittingText numberOfLines={1} maxFontSizeMultiplier={1.3} style={styles.note}>
        {note}
      </FittingText>
    )}
  </View>
);

/**
 * The title has flexShrink and the note has none, so a long heading gives way first.
 */
const styles = StyleSheet.create({
  header: {
    flexDirection: 'row',
    alignItems: 'baseline',
    justifyContent: 'space-between',
    gap: 12,
    paddingTop: 11,
    paddingHorizontal: 16,
    paddingBottom: 2,
  },
  title: { flexShrink: 1, fontFamily: FontNames.museo700, fontSize: 18, lineHeight: 23, color: NeutralColors.quillInk },
  note: { fontFamily: FontNames.museo300, fontSize: 14, lineHeight: 18, color: NeutralColors.slate },
});
