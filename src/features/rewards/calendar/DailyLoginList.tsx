import { reaction } from 'mobx';
import { observer } from 'mobx-react-lite';
import { useRef } from 'react';
import { FlatList, type FlatListInstance, StyleSheet, useWindowDimensions, View } from 'react-native';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { isMotionReduced } from '@/ui/animation/reducedMotion';
import { useMountEffect } from '@/ui/hooks/useMountEffect';
import { kListStart } from '@/ui/layout/kListStart';
import { smoothList } from '@/ui/layout/smoothList';
import type { CalendarDay, DailyCalendar } from './dailyCalendars';
import { DailyLoginBonusCell } from './DailyLoginBonusCell';
import { DailyLoginBonusConstants, DailyLoginStatus } from './DailyLoginBonusConstants';
import { DailyLoginTaxonomy } from './DailyLoginTaxonomy';
import { nameOfReward } from './nameOfReward';

const { padding, width } = DailyLoginBonusConstants;
const getItemLayout = (_: unknown, index: number) => ({ length: width, offset: width * index + padding, index });
const Spacer = () => <View style={styles.spacer} />;

/** Milliseconds that the month's end shows before the calendar rolls back to its beginning. */
const kIntroPause = 1000;

interface DailyLoginListProps {
  id: string;
  calendar: DailyCalendar;
}

/** Rolls a new month from its end to its beginning, and keeps the next day to claim in the middle. */
function useRolling(lastIndex: number) {
  const list = useRef<FlatListInstance>(null);
  const intro = useRef<ReturnType<typeof setTimeout>>(undefined);
  const screenStore = DependencyContainer.get(ScreenStoreTypes.DailyLoginBonus);
  const bonusStore = DependencyContainer.get(DomainStoreTypes.DailyLoginBonus);
  const endIntro = () => {
    clearTimeout(intro.current);
    screenStore.setIntroAnimationShowing(false);
  };
  useMountEffect(() => endIntro);

  const center = (animated: boolean) => {
    const index = Math.min(screenStore.lastCollectedDayUI, lastIndex);
    list.current?.scrollToIndex({ index, viewPosition: 0.5, animated });
  };
  // The next day takes the middle when one has been claimed.
  useMountEffect(() =>
    reaction(
      () => screenStore.lastCollectedDayUI,
      () => center(!isMotionReduced()),
    ),
  );

  const place = () =>
    requestAnimationFrame(() => {
      if (bonusStore.hasSeenIntro || isMotionReduced()) return center(false);
      bonusStore.markIntroSeen();
      list.current?.scrollToEnd({ animated: false });
      screenStore.setIntroAnimationShowing(true);
      intro.current = setTimeout(() => {
        list.current?.scrollToOffset({ offset: kListStart, animated: true });
        screenStore.setIntroAnimationShowing(false);
      }, kIntroPause);
      return undefined;
    });
  return { endIntro, list, place };
}

/** The days of the month side by side. A new one introduces itself from its end. */
export const DailyLoginList = ({ id, calendar }: DailyLoginListProps) => {
  const { calendar_days: days } = calendar;
  const { endIntro, list, place } = useRolling(days.length - 1);
  const { lastCollectedDayUI } = DependencyContainer.get(ScreenStoreTypes.DailyLoginBonus);
  const { hasSeenIntro } = DependencyContainer.get(DomainStoreTypes.DailyLoginBonus);
  const count = Math.ceil(useWindowDimensions().width / width) + 1;
  const first = hasSeenIntro ? lastCollectedDayUI - Math.floor(count / 2) : days.length - count;
  return (
    <FlatList
      ref={list}
      horizontal
      showsHorizontalScrollIndicator={false}
      data={days}
      keyExtractor={({ day }) => String(day)}
      getItemLayout={getItemLayout}
      {...smoothList}
      // The whole month would be half of all that a store draws.
      windowSize={3}
      initialNumToRender={count}
      initialScrollIndex={Math.max(0, Math.min(first, days.length - 1))}
      ListHeaderComponent={Spacer}
      ListFooterComponent={Spacer}
      onLayout={place}
      onScrollBeginDrag={endIntro}
      onScrollEndDrag={() => DailyLoginTaxonomy.trackScrolled(id, days.length)}
      renderItem={({ item }) => <Day day={item} calendar={calendar} />}
      style={styles.list}
    />
  );
};

const Day = observer(({ day: record, calendar }: { day: CalendarDay; calendar: DailyCalendar }) => {
  const store = DependencyContainer.get(ScreenStoreTypes.DailyLoginBonus);
  const { hasSeenIntro } = DependencyContainer.get(DomainStoreTypes.DailyLoginBonus);
  const { day, id, image_name, is_milestone } = record;
  return (
    <DailyLoginBonusCell
      dayOfMonth={day}
      imageName={image_name}
      name={nameOfReward(id)}
      isMilestone={is_milestone}
      isBonusDay={day > calendar.last_official_day}
      status={statusOf(day, store.lastCollectedDayUI, store.hasCollectedTodayUI)}
      isFirst={day === 1}
      isLast={day === calendar.calendar_days.length}
      disabled={store.isCollectionSequenceInProgress}
      isAtRest={(hasSeenIntro || isMotionReduced()) && !store.isIntroAnimationShowing}
      onClaimPress={claimed => void store.claimDailyBonus(claimed)}
    />
  );
});

function statusOf(day: number, last: number, hasCollectedToday: boolean): DailyLoginStatus {
  if (day < last) return DailyLoginStatus.Collected;
  if (day === last) return DailyLoginStatus.LastCollected;
  if (day > last + 1) return DailyLoginStatus.Locked;
  return hasCollectedToday ? DailyLoginStatus.Pending : DailyLoginStatus.Available;
}

const styles = StyleSheet.create({ list: { marginTop: 8 }, spacer: { width: padding } });
