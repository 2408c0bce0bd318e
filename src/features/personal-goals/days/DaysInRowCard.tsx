import { useFocusEffect } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { useCallback, useEffect } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { Images } from '@/assets/images';
import { DependencyContainer, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { sprintf } from '@/core/text/sprintf';
import { BetterTouchableOpacity } from '@/ui/controls/BetterTouchableOpacity';
import { Gradient } from '@/ui/layout/Gradient';
import { FittingText } from '@/ui/platform/FittingText';
import { FontNames, radii } from '@/ui/theme/tokens';
import { withTooltip } from '@/ui/tooltip/withTooltip';
import { currentGoalRowColours } from '../cells/goalRowColours';
import { daysPadding, daysTitleHeight, kDaysMargin } from './dayHeights';
import { PersonalDailyGoalsStreaksProgressBar } from './PersonalDailyGoalsStreaksProgressBar';
import { PersonalDailyGoalsStreaksStatus as Status } from './PersonalDailyGoalsStreaksStatus';

const ProgressBarWithTooltip = withTooltip(PersonalDailyGoalsStreaksProgressBar);
const kTooltipEvent = 'PersonalDailyGoalsStreaksTooltip';
const kHideTooltipEvent = 'PersonalDailyGoalsStreaksTooltipHide';
/** Milliseconds: the screen has come in. */
const kUntilSettled = 600;

const dayScreens = () => DependencyContainer.get(ScreenStoreTypes.PersonalDailyGoalsStreaks);
const explain = () => void dayScreens().showInfoDialog();

/** The player's days in a row, above the goals of the day. It also stands in the list while there is nothing to show. */
export const DaysInRowCard = observer(function DaysInRowCard() {
  const { shouldShowDays } = DependencyContainer.get(ScreenStoreTypes.PersonalDailyGoalsStreaks);
  useFocusEffect(
    useCallback(() => {
      const timer = setTimeout(welcome, kUntilSettled);
      return () => clearTimeout(timer);
    }, []),
  );
  return shouldShowDays ? <Card /> : null;
});

function welcome(): void {
  const days = dayScreens();
  days.celebrateIfDue();
  if (!days.shouldShowDays) return;
  const isTooltipDue = days.shouldAutopopTooltip;
  days.markStreakUIView();
  if (isTooltipDue) DependencyContainer.get(ServiceTypes.EventEmitter).emit(kTooltipEvent);
}

const Card = observer(function Card() {
  const days = DependencyContainer.get(ScreenStoreTypes.PersonalDailyGoalsStreaks);
  const { back, ground, text, title } = currentGoalRowColours();
  const { currentDisplayStreak: count, nextKeysDay } = days;
  const isDayCounted = days.todayStatus === Status.Completed;
  // The tooltip asks for a claim. It may still wait among the popups when the player has made one.
  useEffect(() => {
    if (isDayCounted) DependencyContainer.get(ServiceTypes.EventEmitter).emit(kHideTooltipEvent);
  }, [isDayCounted]);
  const headline = count
    ? sprintf(loc('personal_daily_goals_streaks_title', { count }), count)
    : loc('personal_daily_goals_streaks_start');
  const nextKeys = sprintf(loc('personal_daily_goals_streaks_next_keys'), nextKeysDay);
  return (
    <BetterTouchableOpacity
      accessibilityLabel={`${headline}, ${nextKeys}`}
      onPress={explain}
      style={[styles.back, { boxShadow: `0 3px 0 ${back}` }]}
    >
      <Gradient colors={[ground[0]!, ground.at(-1)!]} end={kRight} style={styles.card}>
        <View style={[styles.titleRow, { height: daysTitleHeight() }]}>
          <Image source={Images.icon_streaks_18x24_3} style={styles.flame} />
          <FittingText numberOfLines={1} style={[styles.title, { color: title }]}>
            {headline}
          </FittingText>
          <FittingText numberOfLines={1} maxFontSizeMultiplier={1} style={[styles.next, { color: text }]}>
            {nextKeys}
          </FittingText>
        </View>
        <ProgressBarWithTooltip
          event={kTooltipEvent}
          hideEvent={kHideTooltipEvent}
          tooltipText={loc(
            days.shouldShowExpiringHudState
              ? 'personal_daily_goals_streaks_tooltip_expiring'
              : 'personal_daily_goals_streaks_tooltip',
          )}
          tooltipPosition="below"
          arrowAlignment="center"
          onTooltipShown={() => days.setTooltipAutopopSeen()}
          onPressed={explain}
          // It comes by itself, also while the player is about to press something.
          goesWithTouch
          shouldAnimateDoobers
        />
      </Gradient>
    </BetterTouchableOpacity>
  );
});

const kRight = { x: 1, y: 0 };

const styles = StyleSheet.create({
  back: {
    marginBottom: kDaysMargin,
    borderRadius: radii.card,
  },
  card: { ...daysPadding, borderRadius: radii.card },
  titleRow: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  flame: { width: 18, height: 24 },
  title: { flexShrink: 1, fontFamily: FontNames.museo700, fontSize: 17, lineHeight: 21 },
  next: {
    marginLeft: 'auto',
    fontFamily: FontNames.museo500,
    fontSize: 14,
    lineHeight: 18,
    textAlign: 'right',
  },
});
