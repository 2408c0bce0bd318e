/*
 * Draws the ring and the two lines of text beside it, either for the milestone that is shown or
 * for players without a club. MilestoneTexts takes the live progress from the screen store, turns
 * it into a title and a description with textsOf, and fills the ring from useShare. NoClubTexts
 * uses the same layout with fixed texts and an empty ring.
 */
import { observer } from 'mobx-react-lite';
import { Image, StyleSheet, Text, View } from 'react-native';
import { Images } from '@/assets/images';
import { DependencyContainer, ScreenStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { numberText } from '@/core/text/numberText';
import { sprintf } from '@/core/text/sprintf';
import { kRingSize, kRingWidth } from '@/features/personal-goals/later';
import { FittingText } from '@/ui/platform/FittingText';
import { ProgressRing } from '@/ui/progress/ProgressRing';
import { FontNames } from '@/ui/theme/tokens';
import { textHeight } from '../sharedGoalHeights';
import type { ShownMilestone } from '../stores/SharedGoalRow';
import { useShare } from './MilestoneSteps';
import type { SharedGoalColours } from './sharedGoalColours';

/**
 * The bare number goes to loc, which picks the text by it; only its written form is put into the
 * sentence.
 */
const counted = (key: string, count: number) => sprintf(loc(key, { count }), numberText(count));

/** What is missing until the milestone, and what the club has done together once it is reached. */
function textsOf({ config, index, milestone: { threshold } }: ShownMilestone, progress: number) {
  const number = numberText(index + 1);
  // Exactly the threshold counts as reached: with threshold 300, progress 299 still says that 1 is
  // missing, and 300 takes this branch. The text then names the threshold and not the progress, so
  // it stays at 300 when the club goes on to 320.
  if (progress >= threshold) {
    return [sprintf(loc('guilds_shared_goal_reached'), number), counted('guilds_shared_goal_together', threshold)];
  }
  // The text is picked by the threshold but filled with four values, whose order must fit its
  // placeholders. For index 1 of 5 milestones, threshold 300 and progress 120, the title counts
  // 180 and the description gets 2, 5, 300 and 120.
  const description = loc('guilds_pgl_shared_goal_description', { count: threshold });
  const count = numberText(config.milestones.length);
  return [
    counted('guilds_shared_goal_missing', threshold - progress),
    sprintf(description, number, count, numberText(threshold), numberText(progress)),
  ];
}

interface TextsProps {
  texts: readonly (string | undefined)[];
  colours: SharedGoalColours;
}
/**
 * Goes by position: the title comes first, the longer text second. Both callers must keep that
 * order.
 */
const Texts = ({ colours, texts: [title, text] }: TextsProps) => (
  <View style={styles.texts}>
    <FittingText numberOfLines={1} style={[styles.title, { color: colours.title }]}>
      {title}
    </FittingText>
    <FittingText numberOfLines={2} minimumFontScale={0.8} style={[styles.text, { color: colours.text }]}>
      {text}
    </FittingText>
  </View>
);

/** Each goal that a member reaches changes this, and nothing around it. */
export const MilestoneTexts = observer(function MilestoneTexts({
  colours,
  shown,
}: {
  colours: SharedGoalColours;
  shown: ShownMilestone;
}) {
  const { progress } = DependencyContainer.get(ScreenStoreTypes.GuildsSharedGoals).row;
  // The ring measures from the milestone's start, the texts from zero: with start 100, threshold
  // 300 and progress 150 the ring is a quarter full while the title says that 150 are missing.
  const share = useShare(shown);
  return (
    <View style={[styles.row, { height: textHeight() }]}>
      <ProgressRing size={kRingSize} width={kRingWidth} share={share} colors={colours.fill} trackColor={colours.track}>
        <Text allowFontScaling={false} style={[styles.number, { color: colours.number }]}>
          {numberText(shown.index + 1)}
        </Text>
      </ProgressRing>
      <Texts texts={textsOf(shown, progress)} colours={colours} />
    </View>
  );
});

/** In their place for players without a club. */
export const NoClubTexts = observer(function NoClubTexts({ colours }: { colours: SharedGoalColours }) {
  // Height and ring size are those of MilestoneTexts, so changing one for the other moves nothing
  // around them.
  return (
    <View style={[styles.row, { height: textHeight() }]}>
      <ProgressRing size={kRingSize} width={kRingWidth} share={0} trackColor={colours.track}>
        <Image source={Images.icon_goal_locked} style={styles.lock} />
      </ProgressRing>
      <Texts texts={[loc('guilds_shared_goal_no_club'), loc('guilds_shared_goal_no_club_text')]} colours={colours} />
    </View>
  );
});

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 12, paddingLeft: 12, paddingRight: 14 },
  number: { fontFamily: FontNames.museo900, fontSize: 20 },
  lock: { width: 24, height: 26, resizeMode: 'contain' },
  texts: { flex: 1, gap: 1 },
  /** The box hangs down to its end. */
  title: { marginRight: 48, fontFamily: FontNames.museo700, fontSize: 17, lineHeight: 20 },
  text: { fontFamily: FontNames.museo300, fontSize: 15, lineHeight: 18 },
});
