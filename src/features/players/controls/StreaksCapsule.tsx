/*
 * Shows the length of a streak beside a flame, or nothing when there is no streak to show. The
 * streak store decides the state and the level; the capsule turns them into an image, colours and
 * a spoken label. It works without that store too, by drawing nothing.
 */
import { computed } from 'mobx';
import { observer } from 'mobx-react-lite';
import { useMemo } from 'react';
import { Image, StyleSheet, Text, View, type StyleProp, type ViewStyle } from 'react-native';
import { Images } from '@/assets/images';
import { DependencyContainer, ScreenStoreTypes } from '@/core/container';
import { FontNames, StreakColors } from '@/ui/theme/tokens';
import type { RivalryStatsModel } from '../models/RivalryStatsModel';
import { spokenStreak } from '../streaks/spokenStreak';

interface StreaksCapsuleProps {
  rivalryStat: RivalryStatsModel;
  style?: StyleProp<ViewStyle>;
}

/** How long the player and an opponent have played day after day. Without a streak nothing shows. */
export const StreaksCapsule = observer(function StreaksCapsule({ rivalryStat, style }: StreaksCapsuleProps) {
  // The clock ticks in here: the capsule is drawn again only when its state is another one.
  const shown = useMemo(() => computed(() => stateOf(rivalryStat)), [rivalryStat]).get();
  // Looked up with find, as in stateOf, so that a missing store leads to an empty result below.
  const streaksUIStore = DependencyContainer.find(ScreenStoreTypes.Streaks);
  // No state and the state 'Hidden' are treated alike. This return must stay below useMemo, since
  // hooks have to run in the same order on every render.
  if (!shown || !streaksUIStore || shown === 'Hidden') return null;
  const isExpiring = shown === 'Expiring';
  const flame = streaksUIStore.getImageUriForStreakLevel(streaksUIStore.getLevelForStreak(rivalryStat));
  const { streak } = rivalryStat;
  return (
    <View
      accessible
      role="img"
      accessibilityLabel={spokenStreak(streak, isExpiring)}
      style={[styles.capsule, isExpiring && styles.expiring, style]}
    >
      <Image source={isExpiring ? Images.icon_streaks_expiring : flame} style={styles.flame} />
      <Text style={[styles.count, isExpiring && styles.expiringCount]}>{streak}</Text>
    </View>
  );
});

/**
 * Called inside the computed value, so what it reads is tracked there: a change that yields the
 * same state does not redraw the capsule.
 */
const stateOf = (rivalryStat: RivalryStatsModel) =>
  DependencyContainer.find(ScreenStoreTypes.Streaks)?.getStateForStreak(rivalryStat);

/**
 * The radius is half of the height of 28, which makes the ends round.
 */
const styles = StyleSheet.create({
  capsule: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 3,
    height: 28,
    paddingLeft: 6,
    paddingRight: 10,
    borderWidth: 1.5,
    borderColor: StreakColors.edge,
    borderRadius: 14,
    backgroundColor: StreakColors.ground,
  },
  expiring: { borderColor: StreakColors.expiringEdge, backgroundColor: StreakColors.expiringGround },
  flame: { width: 18, height: 24 },
  count: { fontFamily: FontNames.museo700, fontSize: 15, color: StreakColors.text },
  expiringCount: { color: StreakColors.expiringText },
});
