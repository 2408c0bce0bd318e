/*
 * Lays the claim button and the sneak peek over the lower end of the path, on a veil in the colour
 * of the water. Everything shown comes from the screen store, read while rendering, so the
 * observer draws again when it changes. A press on the sneak peek is tracked and then handed to
 * the list through the scrollToLevel property.
 */
import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';
import { DependencyContainer, ScreenStoreTypes } from '@/core/container';
import { DeviceInfoService } from '@/core/device/DeviceInfoService';
import { Gradient } from '@/ui/layout/Gradient';
import { adjustHexOpacity } from '@/ui/theme/colourHelpers';
import { SeasonPassTaxonomy } from '../../taxonomy/SeasonPassTaxonomy';
import { plainWater } from '../groundColours';
import { kPathWidth } from '../pathLayout';
import { SeasonPassClaimAllButton } from './SeasonPassClaimAllButton';
import { SeasonPassSneakPeek } from './SeasonPassSneakPeek';

/** How much of the path they cover, above the safe area. */
export const kActionsHeight = 100;

/** What floats over the path's lower end: the button that claims all of it, and the next exclusive reward. */
export const PathActions = observer(function PathActions({
  scrollToLevel,
}: {
  scrollToLevel: (level: number) => void;
}) {
  const store = DependencyContainer.get(ScreenStoreTypes.SeasonPass);
  const { currentExclusivePreview: preview, currentSeasonThemeConfig, numTiersToClaim, shouldShowClaimAll } = store;
  // A theme without this gradient, or no theme at all, falls back to the plain water colour.
  const { end: water } = currentSeasonThemeConfig?.rewardsLockedGradientColor ?? plainWater;
  const { bottom } = DeviceInfoService.safeArea();
  const goToPreview = () => {
    const [reward] = preview?.rewards ?? [];
    // Covers a missing preview as well as one with an empty reward list, for which the sneak peek
    // draws nothing either.
    if (!preview || !reward) return;
    SeasonPassTaxonomy.trackExclusivePreviewClicked(reward);
    scrollToLevel(preview.level);
  };
  // The safe area adds to the height, and the padding is at least 14: an inset of 34 gives a
  // height of 134 and a padding of 34, while no inset gives 100 and 14.
  return (
    <View style={[styles.whole, { height: kActionsHeight + bottom, paddingBottom: Math.max(bottom, 14) }]}>
      {(preview || shouldShowClaimAll) && (
        <Gradient colors={[adjustHexOpacity(water, 0), adjustHexOpacity(water, 0.95)]} style={styles.veil} />
      )}
      <View style={styles.row}>
        <View style={styles.claim}>
          <SeasonPassClaimAllButton numTiers={numTiersToClaim} onPress={store.claimAllUnlockedRewards} />
        </View>
        <SeasonPassSneakPeek onPress={goToPreview} />
      </View>
    </View>
  );
});

/**
 * The containers use box-none, so touches beside the buttons reach the path below, and the veil
 * takes none at all.
 */
const styles = StyleSheet.create({
  whole: { position: 'absolute', right: 0, bottom: 0, left: 0, justifyContent: 'flex-end', pointerEvents: 'box-none' },
  veil: { ...StyleSheet.absoluteFill, pointerEvents: 'none' },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    alignSelf: 'center',
    gap: 18,
    width: '100%',
    maxWidth: kPathWidth,
    paddingHorizontal: 20,
    pointerEvents: 'box-none',
  },
  claim: { flex: 1, flexDirection: 'row', pointerEvents: 'box-none' },
});
