import { observer } from 'mobx-react-lite';
import { type ReactNode, type Ref, useImperativeHandle } from 'react';
import { StyleSheet, View } from 'react-native';
import { DependencyContainer, ScreenStoreTypes } from '@/core/container';
import { AppEvents } from '@/core/events/AppEvents';
import { loc } from '@/core/text/loc';
import { sprintf } from '@/core/text/sprintf';
import { GameListConstants, GameListTaxonomy } from '@/features/games-list';
import { BetterTouchableHighlight } from '@/ui/controls/BetterTouchableHighlight';
import { HighlightText } from '@/ui/controls/HighlightText';
import { useMountEffect } from '@/ui/hooks/useMountEffect';
import { FittingText } from '@/ui/platform/FittingText';
import { boxShadows, FontNames, GameTypeColors, MainColors, NeutralColors, radii, spacing } from '@/ui/theme/tokens';
import { withTooltip } from '@/ui/tooltip/withTooltip';
import { SoloBotAvatar } from '../controls/SoloBotAvatar';
import { SoloChallengeButton } from '../controls/SoloChallengeButton';
import { SoloChallengeMasteryProgressBar } from '../controls/SoloChallengeMasteryProgressBar';
import type { GoalOnLadder } from '../models/goalAfter';
import { SoloChallengeFeatureTaxonomy } from '../SoloChallengeFeatureTaxonomy';
import { SoloChallengeTaxonomy } from '../SoloChallengeTaxonomy';
import './texts/homeTexts';
import '../texts/soloChallengeTexts';

/** Below the games that wait for the player: the next bot, or one that is beaten and has stars left. */
export default observer(function SoloChallengeUpsellCell() {
  const { surfacing } = DependencyContainer.get(ScreenStoreTypes.SoloChallenge);
  if (surfacing.shouldSurfaceProgressionUpsell) {
    return (
      <SoloChallengeProgressionUpsellCellWithTooltip
        event={AppEvents.ShowSoloChallengeCellTooltip}
        arrowAlignment="left"
        tooltipPosition="below"
        tooltipText={loc('onboarding_tooltip_solo_challenge_cell')}
      />
    );
  }
  const { challenge: ladder, goal } = surfacing.masteryGoalWithChallengeToSurfaceUpsell;
  return goal && <SoloChallengeMasteryUpsellCell ladder={ladder} goal={goal} />;
});

const SoloChallengeProgressionUpsellCell = observer(function SoloChallengeProgressionUpsellCell({
  ref,
}: {
  ref?: Ref<{ executeTooltip(): void }>;
}) {
  const series = DependencyContainer.get(ScreenStoreTypes.SoloChallenge);
  const ladder = series.soloChallengeStore.currentChallenge;
  const goal = ladder?.latestPlayableGoal;
  const open = () => {
    series.navigateToLadder();
    if (ladder) GameListTaxonomy.trackSoloChallengeCellStateView(ladder, SoloChallengeFeatureTaxonomy.continue);
  };
  useImperativeHandle(ref, () => ({ executeTooltip: open }));
  if (!ladder || !goal) return null;
  return (
    <BotRow ladder={ladder} goal={goal} onPress={open}>
      <FittingText numberOfLines={1} maxFontSizeMultiplier={GameListConstants.LargestText} style={styles.text}>
        {loc('lrm3_solo_series_is_available_now')}
      </FittingText>
    </BotRow>
  );
});
const SoloChallengeProgressionUpsellCellWithTooltip = withTooltip(SoloChallengeProgressionUpsellCell);

const SoloChallengeMasteryUpsellCell = observer(function SoloChallengeMasteryUpsellCell({
  goal,
  ladder,
}: GoalOnLadder) {
  const series = DependencyContainer.get(ScreenStoreTypes.SoloChallenge);
  const { soloChallengeStore } = series;
  const level = soloChallengeStore.getAbsoluteEventAndLevelString(goal.index, ladder.challengeModel.id);
  const status = series.ctaStatusOf(goal, ladder);
  useMountEffect(() => SoloChallengeTaxonomy.trackMasteryCellViewed(level));
  const play = () => {
    SoloChallengeTaxonomy.trackMasteryCellClicked(level);
    const skipsQuestion = series.shouldUseBatch3GamesListNoConfirm;
    void series.handleGameCreateCTAPress(status, goal, ladder, skipsQuestion, (isCreated, game) => {
      const { multiSoloChallengeType: kind } = soloChallengeStore;
      const how = SoloChallengeFeatureTaxonomy.gameCreateNoTickets;
      if (!isCreated) return;
      SoloChallengeTaxonomy.trackGameListCellClicked(how, soloChallengeStore.getEventAndLevelString(), game?.id, kind);
    });
  };
  const { star_thresholds: thresholds = [] } = goal;
  return (
    <BotRow
      ladder={ladder}
      goal={goal}
      onPress={play}
      button={<SoloChallengeButton ctaStatus={status} goal={goal} onPress={play} />}
    >
      <HighlightText numberOfLines={2} baseTextStyle={styles.text} highlightTextStyle={[styles.text, styles.points]}>
        {sprintf(loc('lrm3_solo_series_points_to_earn'), thresholds.at(-1) ?? 0, thresholds.length)}
      </HighlightText>
      <SoloChallengeMasteryProgressBar goal={goal} style={styles.stars} iconStyle={styles.star} />
    </BotRow>
  );
});

interface BotRowProps extends GoalOnLadder {
  onPress: () => unknown;
  /** Beside the texts, with a press of its own. */
  button?: ReactNode;
  /** Below the bot's name. */
  children: ReactNode;
}

const BotRow = observer(function BotRow({ button, children, goal, ladder, onPress }: BotRowProps) {
  const series = DependencyContainer.get(ScreenStoreTypes.SoloChallenge);
  return (
    <View style={styles.row}>
      <BetterTouchableHighlight underlayColor={MainColors.screenBackground} onPress={onPress} style={styles.touchable}>
        <View style={styles.bot}>
          <SoloBotAvatar challengeId={ladder.challengeModel.id} goalIndex={goal.index} />
          <View style={styles.texts}>
            <FittingText numberOfLines={1} maxFontSizeMultiplier={GameListConstants.LargestText} style={styles.name}>
              {series.getSoloBotDisplayName(goal.index, ladder)}
            </FittingText>
            {children}
          </View>
        </View>
      </BetterTouchableHighlight>
      {button}
      <View style={styles.stripe} />
    </View>
  );
});

const corners = { borderBottomLeftRadius: radii.card, borderBottomRightRadius: radii.card };

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    height: GameListConstants.YourTurnCellHeight,
    marginHorizontal: spacing.listSide,
    paddingRight: 12,
    overflow: 'hidden',
    backgroundColor: MainColors.cardBackground,
    borderTopWidth: 1,
    borderTopColor: MainColors.cellDivider,
    boxShadow: boxShadows.cardToActOn,
    ...corners,
  },
  touchable: { flex: 1, alignSelf: 'stretch', justifyContent: 'center' },
  bot: { flexDirection: 'row', alignItems: 'center', gap: 13, paddingLeft: 17, paddingRight: 8 },
  texts: { flex: 1, gap: 4 },
  stripe: { position: 'absolute', top: 0, bottom: 0, left: 0, width: 5, backgroundColor: GameTypeColors.soloseries },
  name: { fontFamily: FontNames.museo700, fontSize: 19, lineHeight: 23, color: NeutralColors.quillInk },
  text: { fontFamily: FontNames.museo300, fontSize: 15, lineHeight: 19, color: NeutralColors.slate },
  points: { fontFamily: FontNames.museo700, color: NeutralColors.quillInk },
  stars: { alignSelf: 'flex-start' },
  star: { top: 0 },
});
