/*
 * Draws the plate on the case's upper edge, with the owner's name and the number of badges beside
 * it. The name comes from the store and follows the current user, while the number is handed in by
 * the list. CaseTop puts the plate in its place.
 */
import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';
import { DependencyContainer, ScreenStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { sprintf } from '@/core/text/sprintf';
import { Gradient } from '@/ui/layout/Gradient';
import { FittingText } from '@/ui/platform/FittingText';
import { FontNames } from '@/ui/theme/tokens';
import { BadgeColors } from '../featureColours';
import { CaseTop } from './caseFrame';

/** The case's upper edge: whose badges lie in it, and how many. */
export const BadgeCaseListHeader = observer(function BadgeCaseListHeader({ numOfBadges }: { numOfBadges: number }) {
  // The list passes the number of badges left by the filter, without the empty slots: 5 badges in
  // 12 places show a 5. Screen readers get a whole phrase in place of the bare number. Until a
  // user is set, the name is empty.
  const { currentUser } = DependencyContainer.get(ScreenStoreTypes.BadgeCase);
  return (
    <CaseTop>
      <Gradient colors={BadgeColors.plate} style={styles.plate}>
        <FittingText role="heading" numberOfLines={1} style={styles.text}>
          {sprintf(loc('badge_case_owner'), currentUser?.displayName ?? '')}
        </FittingText>
        <View
          accessible
          role="img"
          accessibilityLabel={sprintf(loc('badge_case_weekly_challenge_header', { count: numOfBadges }), numOfBadges)}
          style={styles.count}
        >
          <FittingText numberOfLines={1} maxFontSizeMultiplier={1} style={styles.number}>
            {String(numOfBadges)}
          </FittingText>
        </View>
      </Gradient>
    </CaseTop>
  );
});

/**
 * Only the name may shrink, so a long one gives way and the number stays whole. The number also
 * ignores the system's larger text sizes, because its box is just 22 high.
 */
const styles = StyleSheet.create({
  plate: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 9,
    maxWidth: '88%',
    height: 36,
    paddingLeft: 18,
    paddingRight: 12,
    borderRadius: 10,
    boxShadow: `0 4px 0 ${BadgeColors.goldBack}, inset 0 2px 0 rgba(255,255,255,0.7)`,
  },
  text: { flexShrink: 1, fontFamily: FontNames.museo700, fontSize: 17, lineHeight: 22, color: BadgeColors.plateText },
  count: {
    alignItems: 'center',
    justifyContent: 'center',
    minWidth: 24,
    height: 22,
    paddingHorizontal: 5,
    borderRadius: 7,
    backgroundColor: BadgeColors.plateCount,
  },
  number: { fontFamily: FontNames.museo700, fontSize: 15, lineHeight: 19, color: BadgeColors.plateText },
});
