/*
 * Lists the rewards of one stage, each as a picture beside its name, under a heading. `rewardsOf`
 * supplies the products and quantities, and `nameOfReward` turns each pair into text. An empty
 * list leaves just the heading.
 */
import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';
import { loc } from '@/core/text/loc';
import { sprintf } from '@/core/text/sprintf';
import { FittingText } from '@/ui/platform/FittingText';
import { FontNames, NeutralColors } from '@/ui/theme/tokens';
import type { MinigameEvent } from '../../models/MinigameEvent';
import { nameOfReward } from './nameOfReward';
import { RewardPicture } from './RewardPicture';
import { rewardsOf } from './stageOf';

interface MinigameEventsLandingScreenRewardTooltipProps {
  minigameEvent: MinigameEvent;
  /** From 0. */
  stage: number;
  /** A tour explains what waits at the end. */
  isForcedFTUE: boolean;
}

/** Names what a stage brings. */
export const MinigameEventsLandingScreenRewardTooltip = observer(function MinigameEventsLandingScreenRewardTooltip({
  isForcedFTUE,
  minigameEvent,
  stage,
}: MinigameEventsLandingScreenRewardTooltipProps) {
  // The stage counts from 0 and the heading from 1, so stage 2 is announced as 3. A forced tour
  // uses a fixed heading without a number. Rows are keyed by product identifier, so a product
  // should occur once in a stage.
  return (
    <View style={styles.list}>
      <FittingText style={styles.title}>
        {isForcedFTUE
          ? loc('minigame_events_reward_tooltip_last')
          : sprintf(loc('minigame_events_reward_tooltip_title'), stage + 1)}
      </FittingText>
      {rewardsOf(minigameEvent, stage).map(({ product, quantity }) => (
        <View key={product.product_identifier} style={styles.row}>
          <View style={styles.picture}>
            <RewardPicture productId={product.product_identifier} />
          </View>
          <FittingText numberOfLines={2} style={styles.name}>
            {nameOfReward(product, quantity)}
          </FittingText>
        </View>
      ))}
    </View>
  );
});

/**
 * The width limits let short lists stay compact, while `flexShrink` makes a long name wrap within
 * 240 instead of pushing the picture out.
 */
const styles = StyleSheet.create({
  list: { gap: 6, minWidth: 150, maxWidth: 240, padding: 4 },
  title: { fontFamily: FontNames.museo700, fontSize: 15, color: NeutralColors.quillInk },
  row: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  picture: { width: 32, height: 32 },
  name: { flexShrink: 1, fontFamily: FontNames.museo500, fontSize: 15, color: NeutralColors.quillInk },
});
