/*
 * Draws a row for the bot that the player has to wait for, with its name, the time left and the
 * price of not waiting. Ladder and goal are read from the main ladder's store while drawing, so
 * the observer follows their changes. A press on the row reports itself three times and then opens
 * the ladder; the row itself takes no payment. The time left is a component of its own, so that
 * the clock redraws one line of text and not the row.
 */
import { observer } from 'mobx-react-lite';

import { StyleSheet, View } from 'react-native';
import { DependencyContainer, ScreenStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { LocUtils } from '@/core/text/LocUtils';
import { kMinuteInMillis } from '@/core/time/TimeConstants';
import { TimeUtils } from '@/core/time/TimeUtils';
import { GameListConstants, GameListTaxonomy } from '@/features/games-list';
import { BetterTouchableHighlight } from '@/ui/controls/BetterTouchableHighlight';
import { useMountEffect } from '@/ui/hooks/useMountEffect';
import { FittingText } from '@/ui/platform/FittingText';
import {
  AvatarSize,
  boxShadows,
  FontNames,
  Fonts,
  GameTypeColors,
  MainColors,
  NeutralColors,
  radii,
  spacing,
} from '@/ui/theme/tokens';
import { SoloBotAvatar } from '../controls/SoloBotAvatar';
import { SoloChallengePayToPlayButton } from '../controls/SoloChallengePayToPlayButton';
import type { SoloGoal } from '../models/goals';
import { SoloChallengeCtaStatus } from '../models/SoloChallengeCtaStatus';
import { SoloChallengeFeatureTaxonomy } from '../SoloChallengeFeatureTaxonomy';
import { SoloChallengeTaxonomy } from '../SoloChallengeTaxonomy';
import './texts/homeTexts';

/** The bot that rests, among the opponents whose turn it is. */
export default observer(function SoloChallengeCreateTheirTurnCell() {
  const series = DependencyContainer.get(ScreenStoreTypes.SoloChallenge);
  const ladder = series.soloChallengeStore.currentChallenge;
  const goal = ladder?.latestPlayableGoal;
  // Hooks have to run in the same order on each render, so this one stands before the early
  // return, and goal may still be undefined here.
  useMountEffect(() => SoloChallengeTaxonomy.trackGameListCreateCellViewed(false, SoloChallengeCtaStatus.Pay, goal));
  if (!ladder || !goal) return null;
  // A goal without a price counts as 0, which leaves out the pay button below and is reported as
  // "0".
  const cost = goal.bypass_attempt_wait_coin_cost ?? 0;
  const open = () => {
    const { firstMatch, rematch } = SoloChallengeFeatureTaxonomy;
    GameListTaxonomy.trackSoloChallengeTheirTurnCellPress(ladder);
    SoloChallengeTaxonomy.trackGameListCreateCellClicked(false, SoloChallengeCtaStatus.Pay, goal);
    // After a failed attempt the press counts as a rematch, otherwise as a first match. With a
    // price of 30, a failed goal reports rematch and "30".
    GameListTaxonomy.trackSoloChallengeCellStatePress(
      ladder,
      goal.last_attempt_failed ? rematch : firstMatch,
      String(cost),
    );
    series.navigateToLadder();
  };
  return (
    <BetterTouchableHighlight underlayColor={MainColors.screenBackground} onPress={open} style={styles.row}>
      <View style={styles.stripe} />
      <SoloBotAvatar challengeId={ladder.challengeModel.id} goalIndex={goal.index} size={AvatarSize.Small} />
      <View style={styles.texts}>
        <FittingText numberOfLines={1} maxFontSizeMultiplier={GameListConstants.LargestText} style={styles.name}>
          {series.getSoloBotDisplayName(goal.index, ladder)}
        </FittingText>
        <Availability goal={goal} />
      </View>
      {cost > 0 && <SoloChallengePayToPlayButton coinCost={cost} />}
    </BetterTouchableHighlight>
  );
});

/** Never less than a minute. */
const Availability = observer(function Availability({ goal }: { goal: SoloGoal }) {
  // Measured against the server's time. With 20 seconds left the text still says one minute, and
  // with 5 minutes left it says five. A date that cannot be parsed makes wait NaN, which turns
  // into 0 below and so into one minute as well.
  const wait = Date.parse(goal.next_attempt_at ?? '') - TimeUtils.serverNow(kMinuteInMillis);
  return (
    <FittingText numberOfLines={1} style={styles.text}>
      {LocUtils.getStringFromTimeInterval(Math.max(wait || 0, kMinuteInMillis), loc('lrm3_solo_series_available_in'))}
    </FittingText>
  );
});

/**
 * Only the lower corners are round. The upper edge stays straight, under its divider line.
 */
const corners = { borderBottomLeftRadius: radii.card, borderBottomRightRadius: radii.card };

/**
 * The stripe lies over the left edge without taking up room, so the row's padding of 17 leaves 12
 * between the 5 wide stripe and the picture. Without overflow hidden, the stripe would stick out
 * of the round lower corner.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 13,
    height: GameListConstants.SmallCellHeight,
    marginHorizontal: spacing.listSide,
    paddingLeft: 17,
    paddingRight: 14,
    overflow: 'hidden',
    backgroundColor: MainColors.cardBackground,
    borderTopWidth: 1,
    borderTopColor: MainColors.cellDivider,
    boxShadow: boxShadows.card,
    ...corners,
  },
  stripe: {
    position: 'absolute',
    top: 0,
    bottom: 0,
    left: 0,
    width: 5,
    backgroundColor: GameTypeColors.soloseries,
  },
  texts: { flex: 1 },
  name: { fontFamily: FontNames.museo700, fontSize: 17, lineHeight: 21, color: NeutralColors.quillInk },
  text: { ...Fonts.label2, color: NeutralColors.slate },
});
