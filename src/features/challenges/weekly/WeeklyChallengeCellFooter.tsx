import { observer } from 'mobx-react-lite';
import { StyleSheet, type StyleProp, type ViewStyle } from 'react-native';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { showPlayerCards } from '@/features/discover';
import { BetterTouchableOpacity } from '@/ui/controls/BetterTouchableOpacity';
import { FittingText } from '@/ui/platform/FittingText';
import { PackageThumbnail } from '@/ui/progress/PackageThumbnail';
import { WeeklyChallengeColors } from '../featureColours';
import { WeeklyChallengeFacePile } from './WeeklyChallengeFacePile';
import { weeklyChallengeStyles } from './weeklyChallengeStyles';
import { WeeklyChallengeTaxonomy } from './WeeklyChallengeTaxonomy';

/** Friends who have reached the goal, or what waits there. */
export const WeeklyChallengeCellFooter = observer(function WeeklyChallengeCellFooter({
  style,
}: {
  style?: StyleProp<ViewStyle>;
}) {
  const challenge = DependencyContainer.get(DomainStoreTypes.Challenges).currentWeeklyChallenge;
  const { facepileUsers } = DependencyContainer.get(ScreenStoreTypes.WeeklyChallenge);
  if (!challenge) return null;
  const showFriends = () => {
    WeeklyChallengeTaxonomy.trackWeeklyChallengeFacePilePress(facepileUsers.length);
    void showPlayerCards({ users: facepileUsers });
  };
  return (
    <BetterTouchableOpacity disabled={facepileUsers.length === 0} onPress={showFriends} style={[styles.strip, style]}>
      {facepileUsers.length > 0 ? <WeeklyChallengeFacePile users={facepileUsers} size={26} /> : <Reward />}
    </BetterTouchableOpacity>
  );
});

const Reward = observer(function Reward() {
  const { isCurrentChallengeComplete, rewardPackage } = DependencyContainer.get(ScreenStoreTypes.WeeklyChallenge);
  return (
    <>
      <FittingText numberOfLines={1} style={[weeklyChallengeStyles.footerText, styles.text]}>
        {loc(
          isCurrentChallengeComplete
            ? 'weekly_challenge_footer_completed_text'
            : 'weekly_challenge_facepile_earn_box_long',
        )}
      </FittingText>
      {!isCurrentChallengeComplete && rewardPackage && (
        <PackageThumbnail packageModel={rewardPackage} style={styles.box} />
      )}
    </>
  );
});

const styles = StyleSheet.create({
  strip: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 9,
    height: '100%',
    paddingLeft: 19,
    paddingRight: 14,
    backgroundColor: WeeklyChallengeColors.footer,
  },
  text: { flexShrink: 1 },
  box: { width: 34, height: 30 },
});
