/*
 * Shows the rewards of one kind of ladder as a row of cells that scrolls sideways, opened near the
 * reward that the player is working for. The sequence is picked once on opening and feeds the
 * tracking, the cells and the first scroll position. The list computes positions instead of
 * measuring them, so the widths of the spacer and the cell have to be the real ones.
 */
import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';
import { DependencyContainer, DomainStoreTypes, ServiceTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { ErrorDialog } from '@/ui/dialog/error/ErrorDialog';
import { StandardDialog } from '@/ui/dialog/standard/StandardDialog';
import { useMountEffect } from '@/ui/hooks/useMountEffect';
import type { IntervalReward } from '../models/intervalRewards';
import type { SoloChallengeMultiType } from '../models/SoloChallengeMultiType';
import { kRewardCellWidth, SoloChallengeMasteryInfoDialogItemCell } from './SoloChallengeMasteryInfoDialogItemCell';
import { SoloChallengeTaxonomy } from '../SoloChallengeTaxonomy';
import { StarArt } from './StarArt';
import './texts/masteryTexts';

const kTag = 'SoloChallengeMasteryInfoDialog';
/**
 * Used twice: as the width of the header and as the start of the offsets in getItemLayout. A
 * different header width would shift each computed position.
 */
const kSpacer = 10;
/** How many fit side by side. */
const kFitting = 3;

/** The next reward comes first, and the last two stay in view. */
const firstRewardInView = (count: number, next: number): number => (count <= kFitting ? 0 : Math.min(next, count - 2));

/** Everything that the stars of all ladders bring. */
export const SoloChallengeMasteryInfoDialog = observer(({ multiType }: { multiType: SoloChallengeMultiType }) => {
  const loggingService = DependencyContainer.get(ServiceTypes.Logging);
  const common = DependencyContainer.get(DomainStoreTypes.SoloChallengeCommon);
  // Kept from the first render. If the store moves on to another sequence while the dialog is
  // open, the rewards shown still belong to the one it was opened for. The observer still follows
  // the star count within it.
  const [sequence] = useState(() => common.getStoreByMultiType(multiType).currentChallengeSequence);
  const rewards = sequence?.intervalRewards ?? [];
  useMountEffect(() => {
    // The id is held for the closing call, so view and close name the same challenge. Without a
    // sequence neither is counted.
    const id = sequence?.challengeModel.id;
    if (id === undefined) return undefined;
    SoloChallengeTaxonomy.trackMasteryRewardsMiniDialogViewed(id);
    return () => SoloChallengeTaxonomy.trackMasteryRewardsMiniDialogClosed(id);
  });
  // Stands after the hooks, which have to run in the same order on each render. An empty list of
  // rewards is treated like a missing sequence.
  if (!sequence || rewards.length === 0) {
    return (
      <ErrorDialog
        loggingTag={kTag}
        title={loc('lrm3_solo_series_error_title')}
        message={loc('lrm3_solo_series_loading_challenge_error_message')}
      />
    );
  }
  // With 6 rewards and the next at index 2, the list opens at 2, at offset 10 + 2 * 84 = 178. With
  // the next at index 5 it opens at 4, so the last two are in view. With 3 or fewer it opens at 0.
  return (
    <StandardDialog
      topOverflowContent={<StarArt />}
      topOverflowContentHeight={80}
      title={loc('lrm3_solo_series_star_rewards')}
      message={loc('lrm3_solo_series_star_rewards_description')}
      middleContent={
        <FlatList<IntervalReward>
          horizontal
          data={rewards}
          keyExtractor={({ starGoal }) => String(starGoal)}
          renderItem={({ item }) => (
            <SoloChallengeMasteryInfoDialogItemCell
              reward={item}
              previousStarGoal={item.previousStarGoal}
              progress={sequence.masteryProgress}
            />
          )}
          initialNumToRender={4}
          initialScrollIndex={firstRewardInView(rewards.length, sequence.currentIntervalRewardIndex)}
          getItemLayout={(_, index) => ({
            index,
            length: kRewardCellWidth,
            offset: kSpacer + index * kRewardCellWidth,
          })}
          onScrollToIndexFailed={() => loggingService.error(kTag, 'Failed to scroll to index')}
          showsHorizontalScrollIndicator={false}
          ListHeaderComponent={<View style={styles.spacer} />}
          ListFooterComponent={<View style={styles.spacer} />}
          contentContainerStyle={styles.content}
          style={styles.list}
        />
      }
      buttonText={loc('lrm3_solo_series_star_im_done')}
    />
  );
});

/**
 * The content grows to the width of the list, so a few cells stand in the middle; more of them
 * overflow and scroll.
 */
const styles = StyleSheet.create({
  spacer: { width: kSpacer },
  list: { flexGrow: 0, alignSelf: 'stretch' },
  content: { flexGrow: 1, justifyContent: 'center' },
});
