/*
 * Shows tier cards side by side in an overlay, in the order they are given, and lets a swipe come
 * to rest with one card in the middle. Card width, gap, snap interval and side padding work
 * together for this, so none can change alone.
 */
import { ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';
import { kOverlayScalingPercentage } from '@/ui/dialog/dialogConstants';
import { StandardOverlay } from '@/ui/overlay/standard/StandardOverlay';
import type { AchievementCardModel } from '../models/AchievementCardModel';
import { AchievementCard } from './AchievementCard';

const kCard = 174;
const kGap = 10;

/** The tiers of one achievement that are reached, to page through. */
export function AchievementTierCarousel({ tiers }: { tiers: readonly AchievementCardModel[] }) {
  // To the edges of the screen, though small ones draw overlays smaller.
  const width = useWindowDimensions().width / kOverlayScalingPercentage;
  // Centres the first and last card too. A width of 394 leaves (394 - 174) / 2 = 110 on each side,
  // and every snap of 184 centres the next card. Below 194 the padding stays at 10.
  const side = { paddingHorizontal: Math.max(kGap, (width - kCard) / 2) };
  return (
    <StandardOverlay
      middleContent={
        <ScrollView
          horizontal
          decelerationRate="fast"
          showsHorizontalScrollIndicator={false}
          snapToInterval={kCard + kGap}
          style={{ width }}
          contentContainerStyle={[styles.row, side]}
        >
          {tiers.map(model => (
            <View key={model.achievementTier.index} style={styles.card}>
              <AchievementCard model={model} />
            </View>
          ))}
        </ScrollView>
      }
    />
  );
}

const styles = StyleSheet.create({
  row: { flexGrow: 1, alignItems: 'stretch', gap: kGap, paddingVertical: 12 },
  card: { width: kCard },
});
