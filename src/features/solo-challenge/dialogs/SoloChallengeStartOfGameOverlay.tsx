/*
 * Introduces a solo game: the player on the left, the bot with its difficulty on the right, and
 * the bot's line with the stars to win between them. Game, goal and ladder are looked up on the
 * first render and kept in state, so later changes in the stores do not swap them for others. When
 * the animations are over, the overlay waits for a moment and then dismisses itself. If the game
 * is not found, it draws nothing.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { Images } from '@/assets/images';
import { loc } from '@/core/text/loc';
import { numberText } from '@/core/text/numberText';
import { sprintf } from '@/core/text/sprintf';
import { TimeUtils } from '@/core/time/TimeUtils';
import { HighlightText } from '@/ui/controls/HighlightText';
import { useDialogController } from '@/ui/dialog/stack/DialogContext';
import {
  kStartOfGameAnimationOverrides,
  StartOfGameElement,
} from '@/ui/overlay/start-of-game/StartOfGameAnimationSequence';
import { StartOfGameFooter } from '@/ui/overlay/start-of-game/StartOfGameFooter';
import { StartOfGameHeader } from '@/ui/overlay/start-of-game/StartOfGameHeader';
import { StartOfGameLine } from '@/ui/overlay/start-of-game/StartOfGameLine';
import { StartOfGameOverlay } from '@/ui/overlay/start-of-game/StartOfGameOverlay';
import { StartOfGamePlayer } from '@/ui/overlay/start-of-game/StartOfGamePlayer';
import { StartOfGameVersusComponent } from '@/ui/overlay/start-of-game/StartOfGameVersusComponent';
import { AvatarSize, FontNames, Fonts, NeutralColors, semantic } from '@/ui/theme/tokens';
import type { SoloBoardDialogs } from '../board/boardRequests';
import { SoloBotDifficultyImage } from '../controls/difficulty';
import { SoloBotAvatar } from '../controls/SoloBotAvatar';
import { botOf, configOf, type SoloGoal, starsOf } from '../models/goals';
import { SoloChallengeUIUtils } from '../models/SoloChallengeUIUtils';
import { findSoloGame } from '../stores/findSoloGame';
import { SoloChallengeStartOfGameStars } from './SoloChallengeStartOfGameStars';
import '../texts/soloChallengeTexts';

/**
 * These four get delays of their own below. From the shared overrides only Intro and Versus are
 * kept, so no shared delay for the four can compete with them. A negative delay brings an element
 * forward: the title by 1500, the footer by 500.
 */
const { Footer, MiddleContent, Subtitle, Title } = StartOfGameElement;
/** What is to be read is there as soon as the players have met. In milliseconds. */
const animationOverrides = [
  ...kStartOfGameAnimationOverrides.filter(({ element }) => element === 'Intro' || element === 'Versus'),
  { element: Title, extraEntryDelay: -1500 },
  { element: Subtitle, extraEntryDelay: -450 },
  { element: MiddleContent, extraEntryDelay: 750 },
  { element: Footer, extraEntryDelay: -500 },
];
/**
 * How long the finished overlay stays before it leaves.
 */
const kTimeToRead = 1500;

type StartOfGameProps = SoloBoardDialogs['StartOfGameSoloChallengeDialog']['props'];

/** Announces the bot, and what there is to win. Leaves by itself. */
export default function SoloChallengeStartOfGameOverlay({ gameId, goalId }: StartOfGameProps) {
  const dialogController = useDialogController();
  // The announcement is about the game as it begins.
  const [start] = useState(() => findSoloGame(gameId, goalId));
  // Hooks have to stay above this return, since React expects the same ones on each render.
  if (!start) return null;
  const { game, goal, ladder, sequence, series } = start;
  const { localPlayer, language } = game;
  // Goals are counted from 0 and players read from 1, so goalId 4 is shown as 5. In the header the
  // place follows the event's name after a comma; without a name it stands there alone.
  const place = sprintf(loc('solo_series_bot_number'), numberText(goalId + 1));
  return (
    <StartOfGameOverlay
      animatedPlayers
      forceFlow
      animationOverrides={animationOverrides}
      header={
        <StartOfGameHeader
          topText={loc('lrm3_start_of_game_solo_challenge')}
          bottomText={[sequence.eventName, place].filter(Boolean).join(', ')}
        />
      }
      versusLeft={
        <StartOfGamePlayer
          side="left"
          user={localPlayer}
          name={localPlayer?.displayName}
          detail={localPlayer?.level && sprintf(loc('solo_series_player_level'), numberText(localPlayer.level))}
        />
      }
      versus={<StartOfGameVersusComponent />}
      versusRight={
        <StartOfGamePlayer
          side="right"
          picture={<SoloBotAvatar challengeId={ladder.challengeModel.id} goalIndex={goalId} size={AvatarSize.XLarge} />}
          name={series.getSoloBotTruncatedDisplayName(goalId, ladder)}
          detail={<Difficulty goal={goal} />}
        />
      }
      middleContent={<Prospect goal={goal} />}
      footer={
        <StartOfGameFooter
          locale={language}
          gameTypeImage={Images.icon_solo_series_small}
          gameTypeName={loc('lrm3_solo_series')}
        />
      }
      onAnimationsCompleted={async () => {
        // The wait begins only when the animations have ended, so changing the delays above does
        // not shorten the time to read.
        await TimeUtils.sleep(kTimeToRead);
        await dialogController?.dismiss();
      }}
    />
  );
}

/**
 * Image and word come from the same value of the goal's config, so they cannot disagree.
 */
const Difficulty = ({ goal }: { goal: SoloGoal }) => {
  const { difficulty } = configOf(goal);
  return (
    <View style={styles.difficulty}>
      <SoloBotDifficultyImage difficulty={difficulty} />
      <HighlightText style={styles.word}>{SoloChallengeUIUtils.getBotDifficultyText(difficulty)}</HighlightText>
    </View>
  );
};

/** What the bot says, the stars that the player has of it, and what all of them take. */
const Prospect = ({ goal }: { goal: SoloGoal }) => {
  // A bot may have no line, and then no StartOfGameLine is drawn.
  const { bot_versus_copy: line } = botOf(goal);
  // A goal without thresholds is treated like one with an empty list: no places for stars, and the
  // sentence about points is left out.
  const thresholds = goal.star_thresholds ?? [];
  // The last threshold is taken for the points that all stars need, so the list has to be in
  // ascending order. From 100, 200 and 300 the text gets 300 points and 3 stars. The 0 is only a
  // stopgap for an empty list, whose text is not shown.
  const points = sprintf(loc('lrm3_solo_series_points_to_earn'), numberText(thresholds.at(-1) ?? 0), thresholds.length);
  return (
    <View style={styles.prospect}>
      {line && <StartOfGameLine>{line}</StartOfGameLine>}
      <SoloChallengeStartOfGameStars count={starsOf(goal)} maxCount={thresholds.length} style={styles.stars} />
      {thresholds.length > 0 && (
        <HighlightText textBreakStrategy="balanced" highlightTextStyle={styles.points} style={styles.text}>
          {points}
        </HighlightText>
      )}
    </View>
  );
};

/**
 * In the sentence about points, text styles the whole and points the highlighted part.
 */
const styles = StyleSheet.create({
  difficulty: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  word: { fontFamily: FontNames.museo300, fontSize: 15, color: NeutralColors.slate },
  prospect: { alignItems: 'center', gap: 12 },
  stars: { marginTop: 40 },
  text: { ...Fonts.body, textAlign: 'center', color: semantic.textOnVelvet },
  points: { fontFamily: Fonts.smallCta.fontFamily, color: semantic.reward },
});
