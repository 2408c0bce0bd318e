/*
 * Draws a notice about goals, in the season's look if there is one and in the default look
 * otherwise. Both looks share one set of texts and decorations. With a season, the right side
 * holds the caller's element or, failing that, the points of the goal.
 */
import { observer } from 'mobx-react-lite';
import { Image, StyleSheet, Text, View } from 'react-native';
import { Images } from '@/assets/images';
import { loc } from '@/core/text/loc';
import { spokenLabel } from '@/core/text/spokenLabel';
import type { PersonalGoalModel } from '@/features/challenges';
import { PointsPicture, SeasonPassInlineNotification, SeasonPassTheme } from '@/features/season-pass';
import { useIsNarrow } from '@/ui/hooks/useIsNarrow';
import { DefaultInlineNotification } from '@/ui/notices/DefaultInlineNotification';
import { FontNames, NeutralColors } from '@/ui/theme/tokens';
import { DoneMark } from '../cells/DoneMark';
import '../cells/texts/goalCellTexts';
import { currentGoalRowColours } from '../cells/goalRowColours';
import { PersonalGoalsRadialProgress } from '../cells/PersonalGoalsRadialProgress';
import { PglColors } from '../featureColours';
import type { GoalNoticeProps } from './goalNotices';

/**
 * Holds the message to two lines when something is drawn below it.
 */
const inTwoLines = { numberOfLines: 2 };

/** A reached goal shows what it asked and pays. */
export default observer(function GoalNotice({
  ctaElement,
  goal,
  lowerDecoration,
  message,
  season,
  title,
}: GoalNoticeProps) {
  const isNarrow = useIsNarrow();
  // Small phones have room for the title beside either the picture or the button.
  const picture = isNarrow && season && ctaElement ? undefined : checkBox;
  // The points are spoken only when they are also seen: with a goal, in a season, and without an
  // element of the caller's in their place.
  const texts = {
    title,
    message,
    spoken: spokenLabel(title, message, goal && season && !ctaElement && spokenKeys(goal)),
    messageProps: lowerDecoration && inTwoLines,
    // A goal's own ring goes before the general picture, on narrow phones too.
    renderLeftDecoration: () => (goal ? <ReachedGoal goal={goal} /> : picture),
    renderLowerDecoration: lowerDecoration,
  };
  // The gradient and the choice between light and dark below need a season, so without one it ends
  // here.
  if (!season) return <DefaultInlineNotification {...texts} />;
  // Each end of the gradient falls back to the plain colour by itself, so a season may bring both,
  // one or none.
  const ground = season.pglGameboardGradient;
  const { gameboardDialogBackground: plain } = PglColors;
  return (
    <SeasonPassInlineNotification
      {...texts}
      theme={season}
      ctaButton={ctaElement ?? (goal && <Points goal={goal} isOnDark={season.theme === SeasonPassTheme.Dark} />)}
      linearGradientProps={{ ...upwards, colors: [ground?.start ?? plain, ground?.end ?? plain] }}
    />
  );
});

/**
 * From the bottom to the top: the first colour is the lower one.
 */
const upwards = { start: { x: 0, y: 1 }, end: { x: 0, y: 0 } };

/**
 * A goal without personal points is read out as 0.
 */
const spokenKeys = ({ rewards }: PersonalGoalModel) => `${loc('pgl_cell_rewards')}: ${rewards.personal_points ?? 0}`;

/**
 * The mark is placed absolutely and reaches a little past the ring's lower right corner, so it
 * takes no room in the layout.
 */
const ReachedGoal = ({ goal }: { goal: PersonalGoalModel }) => (
  <View>
    <PersonalGoalsRadialProgress goal={goal} colours={currentGoalRowColours()} />
    <DoneMark style={styles.done} />
  </View>
);

/**
 * White on a dark season; otherwise the colour that the rows of the list use for points.
 */
const Points = ({ goal, isOnDark }: { goal: PersonalGoalModel; isOnDark: boolean }) => (
  <View style={styles.points}>
    <PointsPicture style={styles.key} />
    <Text
      allowFontScaling={false}
      style={[styles.count, { color: isOnDark ? NeutralColors.white : currentGoalRowColours().points }]}
    >
      {goal.rewards.personal_points}
    </Text>
  </View>
);

const styles = StyleSheet.create({
  checkBox: { width: 44, height: 44, resizeMode: 'contain' },
  done: { position: 'absolute', right: -4, bottom: -3 },
  points: { flexDirection: 'row', alignItems: 'center', gap: 4 },
  key: { width: 28, height: 22 },
  count: { fontFamily: FontNames.museo700, fontSize: 17 },
});
/**
 * One element for all notices. It has to stay below the styles, which it reads as soon as the
 * module is loaded.
 */
const checkBox = <Image source={Images.icon_checkbox_large} style={styles.checkBox} />;
