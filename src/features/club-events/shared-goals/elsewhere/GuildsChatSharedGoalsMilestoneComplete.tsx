/*
 * Draws the card in the club chat that tells of a reached milestone. The milestone is looked up by
 * its index in the domain store's config, and the same store decides whether the card shows a
 * claimed mark or a button. The button claims nothing itself: it opens the personal goals at the
 * club's section. Below stand the faces of the best contributors, which useBest picks from the
 * members' progress.
 */
import { observer } from 'mobx-react-lite';
import { Image, StyleSheet, View } from 'react-native';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { numberText } from '@/core/text/numberText';
import { sprintf } from '@/core/text/sprintf';
import { PersonalGoalsSection } from '@/features/personal-goals';
import { DoneMark } from '@/features/personal-goals/later';
import type { UserModel } from '@/features/players';
import { StandardButtonText } from '@/ui/buttons/StandardButtonText';
import { StandardGradientButton } from '@/ui/buttons/StandardGradientButton';
import { useComputed } from '@/ui/hooks/useComputed';
import { Gradient } from '@/ui/layout/Gradient';
import { FittingText } from '@/ui/platform/FittingText';
import { Avatar } from '@/ui/players/Avatar';
import { ClubNeutralColors, ClubPrimaryColors, FontNames, NeutralColors } from '@/ui/theme/tokens';
import { SharedGoalColors } from '../../featureColours';
import { rewardPicture } from '../cell/rewardPicture';
import '../texts/sharedGoalTexts';

const kFaces = 5;

/** The members who have done most, by their ids: the card changes only with their order. */
const useBest = (): readonly UserModel[] => {
  const userStore = DependencyContainer.get(DomainStoreTypes.User);
  // The ids are joined into one string because strings are compared by value: when counts change
  // but the order doesn't, the result is equal and the card has no reason to be drawn again. An
  // array would be a new one each time.
  const ids = useComputed(null, () => {
    // Before the goal's data has come, the empty default gives no ids instead of an error.
    const { userProgress = {} } = DependencyContainer.get(DomainStoreTypes.GuildsSharedGoals).sharedGoalData ?? {};
    // Highest count first; members with equal counts keep the order of the entries. Progress of 3
    // for id 7, 12 for id 9 and 0 for id 4 is sorted as 9, 7, 4 and ends as "9 7".
    const best = Object.entries(userProgress).toSorted(([, one], [, other]) => other - one);
    // Cutting to five before dropping the zeros loses nobody: after the sort, zeros stand behind
    // every positive count.
    return best
      .slice(0, kFaces)
      .flatMap(([id, count]) => (count > 0 ? id : []))
      .join(' ');
  });
  // The ids went through text, so they are made numbers again for the lookup. A member whom the
  // user store doesn't know is left out.
  const users = ids.split(' ').flatMap(id => userStore.getUserByPlid(Number(id)) ?? []);
  // Blocked players are taken out after the five were chosen, and nobody moves up: with one
  // unknown and one blocked among five, three faces remain.
  return users.filter(user => !user.isBlockedUser);
};

/**
 * The result is dropped on purpose, as a press has nothing to wait for.
 */
const openGoal = () =>
  void DependencyContainer.get(ScreenStoreTypes.PersonalGoals).showPersonalGoals(
    'club_chat',
    null,
    PersonalGoalsSection.GuildsSharedGoals,
  );

/** The club has reached a milestone: who has done most for it, and the way to its rewards. */
export const GuildsChatSharedGoalsMilestoneComplete = observer(function GuildsChatSharedGoalsMilestoneComplete({
  milestoneIndex,
}: {
  milestoneIndex: number;
}) {
  const store = DependencyContainer.get(DomainStoreTypes.GuildsSharedGoals);
  const best = useBest();
  const milestone = store.milestoneConfig?.milestones[milestoneIndex];
  // Covers both a config that isn't there yet and an index that it doesn't have. It must stay
  // below useBest, because hooks have to run in the same order at every drawing.
  if (!milestone) return null;
  const { threshold } = milestone;
  // Only the first reward is pictured, even if the milestone pays several. If no picture is found
  // for it, the image gets an empty source and the button stays usable.
  const [productId] = Object.keys(milestone.rewards);
  return (
    <Gradient colors={ground} style={styles.card}>
      <View style={styles.top}>
        <View style={styles.texts}>
          <FittingText numberOfLines={2} minimumFontScale={0.8} style={styles.title}>
            {sprintf(loc('guilds_shared_goal_reached'), numberText(milestoneIndex + 1))}
          </FittingText>
          <FittingText numberOfLines={2} minimumFontScale={0.8} style={styles.text}>
            {sprintf(loc('guilds_shared_goal_together', { count: threshold }), numberText(threshold))}
          </FittingText>
        </View>
        {store.isMilestoneClaimed(milestoneIndex) ? (
          <View style={styles.claimed}>
            <DoneMark />
            <FittingText numberOfLines={1} style={styles.claimedText}>
              {loc('guilds_shared_goal_chat_claimed')}
            </FittingText>
          </View>
        ) : (
          <View>
            <GoalButton canClaim={store.canClaimMilestone(milestoneIndex)} />
            <Image source={rewardPicture(productId) ?? {}} style={styles.reward} />
          </View>
        )}
      </View>
      {best.length > 0 && <Contributors users={best} />}
    </Gradient>
  );
});

/**
 * Only the label depends on canClaim; both labels lead to the same place, where the claim itself
 * is made.
 */
const GoalButton = ({ canClaim }: { canClaim: boolean }) => (
  <StandardGradientButton
    height={36}
    minWidth={84}
    maxWidth={130}
    shadowHeight={3}
    paddingHorizontal={22}
    buttonStyle={white}
    onPress={openGoal}
  >
    <StandardButtonText style={styles.label}>{loc(canClaim ? 'pgl_cell_claim' : 'pgl_cell_go')}</StandardButtonText>
  </StandardGradientButton>
);

/**
 * Drawn only for a list that isn't empty, so the line about contributors never stands without a
 * face.
 */
const Contributors = ({ users }: { users: readonly UserModel[] }) => (
  <View style={styles.bottom}>
    <View style={styles.faces}>
      {users.map(user => (
        <Avatar
          key={user.id}
          user={user}
          size={27}
          includeFrame={false}
          includeEmblem={false}
          includePresence={false}
        />
      ))}
    </View>
    <FittingText numberOfLines={2} minimumFontScale={0.8} style={styles.contributors}>
      {loc('guilds_shared_goal_chat_contributors')}
    </FittingText>
  </View>
);

/**
 * These constants stand below the components that use them. That works because they are read when
 * something is drawn, after the whole module has run.
 */
const ground = [ClubPrimaryColors.purple, ClubPrimaryColors.indigo];
/**
 * Both ends of the gradient are the same white, which makes the button flat.
 */
const white = {
  fontColor: ClubPrimaryColors.purple,
  gradientTopColor: NeutralColors.white,
  gradientBottomColor: NeutralColors.white,
  shadowColor: SharedGoalColors.whiteButtonBack,
};

const styles = StyleSheet.create({
  card: { marginVertical: 10, borderRadius: 15, overflow: 'hidden' },
  top: {
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 12,
    minHeight: 72,
    paddingVertical: 8,
    paddingHorizontal: 14,
  },
  texts: { flex: 1 },
  title: { fontFamily: FontNames.museo700, fontSize: 17, lineHeight: 21, color: NeutralColors.white },
  text: { fontFamily: FontNames.museo300, fontSize: 15, lineHeight: 19, color: NeutralColors.white },
  label: { fontFamily: FontNames.museo700, fontSize: 17, lineHeight: 20, color: ClubPrimaryColors.purple },
  /** It hangs over the button's left end. */
  reward: { position: 'absolute', left: -14, top: 2, width: 30, height: 30, resizeMode: 'contain' },
  claimed: { flexDirection: 'row', alignItems: 'center', gap: 6, opacity: 0.8 },
  claimedText: { fontFamily: FontNames.museo700, fontSize: 15, lineHeight: 19, color: ClubNeutralColors.bg },
  bottom: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    minHeight: 40,
    paddingVertical: 6,
    paddingHorizontal: 14,
    backgroundColor: '#2C214633',
  },
  faces: { flexDirection: 'row', gap: 3 },
  contributors: { flex: 1, fontFamily: FontNames.museo300, fontSize: 14, lineHeight: 17, color: NeutralColors.white },
});
