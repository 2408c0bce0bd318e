/*
 * Draws the top of a section's card: a heading and, before it, a bubble with a count when there is
 * something new. The plain header is the badged one with a count of 0, so both share one layout
 * and one height.
 */
import { StyleSheet } from 'react-native';
import { NotificationBadgeKey } from '@/shell/tabs/badges/NotificationBadgeKey';
import { NewsBubble } from '@/ui/controls/BadgeBubble';
import { CardTop } from '@/ui/controls/cards';
import { FittingText } from '@/ui/platform/FittingText';
import { FontNames, NeutralColors, spacing } from '@/ui/theme/tokens';
import { FriendConstants } from '../models/FriendConstants';

interface SocialSectionHeaderProps {
  /**
   * When undefined, the heading is empty but the top keeps its height.
   */
  readonly title: string | undefined;
}

/** The top of a card, with its name. */
export const SocialSectionHeader = ({ title }: SocialSectionHeaderProps) => (
  <BadgedSocialSectionHeader title={title} badgeCount={0} />
);

interface BadgedSocialSectionHeaderProps extends SocialSectionHeaderProps {
  /**
   * The bubble needs a count above 0. The comparison yields false, which React skips, whereas a
   * bare 0 would be rendered as text.
   */
  readonly badgeCount: number;
  readonly badgeKey?: string;
}

/** The same, with how much of it is new. */
export const BadgedSocialSectionHeader = ({
  title,
  badgeCount,
  badgeKey = NotificationBadgeKey.Social,
}: BadgedSocialSectionHeaderProps) => (
  <CardTop style={styles.header}>
    {badgeCount > 0 && <NewsBubble badgeKey={badgeKey} value={badgeCount} fontSize={12} style={styles.badge} />}
    <FittingText role="heading" numberOfLines={1} style={styles.title}>
      {title}
    </FittingText>
  </CardTop>
);

/**
 * An undefined value still overrides an earlier one when styles are flattened, so boxShadow here
 * drops a shadow set before it in the list. flexShrink lets a long title give way to the bubble.
 */
const styles = StyleSheet.create({
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    height: FriendConstants.sectionHeight,
    marginTop: FriendConstants.sectionMargin,
    marginHorizontal: spacing.listSide,
    paddingHorizontal: 16,
    boxShadow: undefined,
  },
  badge: { minWidth: 20, height: 20, marginRight: 7, paddingHorizontal: 4, borderRadius: 10 },
  title: {
    flexShrink: 1,
    fontFamily: FontNames.museo700,
    fontSize: 17,
    textAlign: 'left',
    color: NeutralColors.quillInk,
  },
});
