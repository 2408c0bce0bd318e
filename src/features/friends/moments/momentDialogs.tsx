/*
 * Draws the dialogs that celebrate a word, a lifetime count of moves, a day's count or a streak.
 * Each passes its moment, its mark and its own pictures to MomentDialog, which adds the share
 * button, the refusal, the sparkles and the counting. Mounting MomentDialog also tells the store
 * that the moment was seen, which ends the offers for that day. The numbers shown are marks, not
 * exact figures: 5,003 moves are celebrated as 5,000.
 */
import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { Image, StyleSheet, Text, View } from 'react-native';
import { Images } from '@/assets/images';
import { DependencyContainer, DomainStoreTypes } from '@/core/container';
import { DeviceInfoService } from '@/core/device/DeviceInfoService';
import { loc } from '@/core/text/loc';
import { numberText } from '@/core/text/numberText';
import { sprintf } from '@/core/text/sprintf';
import { isMotionReduced } from '@/ui/animation/reducedMotion';
import { TileWord } from '@/ui/controls/TileWord';
import {
  StandardDialogWithBackgroundImage,
  type StandardDialogWithBackgroundImageProps,
} from '@/ui/dialog/standard/StandardDialogWithBackgroundImage';
import { useMountEffect } from '@/ui/hooks/useMountEffect';
import { OverlayLottie } from '@/ui/overlay/OverlayLottie';
import { ImageBackground } from '@/ui/pictures/ImageBackground';
import { Avatar } from '@/ui/players/Avatar';
import { AvatarSize, FontNames } from '@/ui/theme/tokens';
import { MomentColors } from '../featureColours';
import './texts/momentTexts';
import { lastOwnWord } from './lastOwnWord';
import { MomentRibbon } from './MomentRibbon';
import { Moment } from './moments';
import { ShareableMomentsConstants } from './ShareableMomentsConstants';
import { momentsStore } from './ShareableMomentsUIStore';
import { ShareableMomentsTaxonomy as taxonomy } from './ShareableMomentsTaxonomy';
import { ShareThisMomentButtonProps } from './ShareThisMomentButtonProps';
import { sparklesAnimation } from './sparklesAnimation';

/**
 * The props of the standard dialog are open to each moment too, and are passed on to it.
 */
interface MomentDialogProps extends StandardDialogWithBackgroundImageProps {
  /**
   * Goes to the analytics as the family and to the store when sharing.
   */
  readonly moment: Moment;
  /**
   * The mark reached, such as 50 for a word of 72 points.
   */
  readonly value: number;
}

/** What all of them share: a press leads to the ways to share, the rest closes. */
const MomentDialog = observer(({ moment, value, middleContent, ...props }: MomentDialogProps) => {
  // Done on mount and not when the board asks, because an offer may never be shown. From here on
  // getDialogInfosToShow returns nothing until the next day, and the marks reached so far count as
  // passed.
  useMountEffect(() => {
    momentsStore().setHasSeenDialog();
    taxonomy.trackMomentView(moment, value);
  });
  // Only counts the refusal. It serves both the second button and the close button, so the
  // analytics do not tell them apart.
  const dismiss = () => taxonomy.trackMomentDismiss(moment, value);
  // The order of the spreads matters: props come last, so a dialog that passes its own
  // onClosePress would replace the counting here. middleContent is taken out of props beforehand,
  // or the last spread would put the bare content back in place of the wrapped one. Without middle
  // content there is no wrapper and there are no sparkles.
  return (
    <StandardDialogWithBackgroundImage
      {...ShareThisMomentButtonProps(moment, value)}
      secondaryButtonText={loc('dialog_no_thanks')}
      onPressSecondary={dismiss}
      onClosePress={dismiss}
      middleContent={
        middleContent && (
          <View style={styles.middle}>
            {middleContent}
            <Sparkles />
          </View>
        )
      }
      {...props}
    />
  );
});

/**
 * Decoration only: on a weak device or with reduced motion nothing is drawn, and the content
 * beneath keeps its place because the sparkles lie over it absolutely.
 */
const Sparkles = observer(() =>
  DeviceInfoService.isLowEndDevice() || isMotionReduced() ? null : (
    <View style={styles.sparkles}>
      <OverlayLottie source={sparklesAnimation} loop resizeMode="cover" style={styles.animation} />
    </View>
  ),
);

/** The score is the mark that the word has reached. */
export const HighScoringWordDialog = observer(({ score }: { readonly score: number }) => {
  // The function itself is passed, so React calls it on the first render only. The word then stays
  // the same while the dialog is open, even if further moves arrive in the game.
  const [played] = useState(lastOwnWord);
  // Words have the marks 50 and 100, so 50 gives the silver colour and 100 the gold one. The medal
  // shows the mark with a plus, while the tiles show the real points: a word of 72 gets "50+"
  // above and 72 on the tiles. If the last word is missing or has fewer points than the mark, the
  // tiles are left out and the medal stands alone.
  const isGold = score >= 100;
  const colour = { color: isGold ? MomentColors.goldText : MomentColors.silverText };
  return (
    <MomentDialog
      debugBreadcrumbName="HighScoringWordDialog"
      moment={Moment.HighScoringWord}
      value={score}
      backgroundImage={Images.bg_shareable_moments_high_scoring_word}
      borderColor={ShareableMomentsConstants.highScoringWordDialogBorderColor}
      topOverflowContentHeight={kMedal}
      topOverflowContent={
        <ImageBackground source={isGold ? Images.badge_100_loc : Images.badge_50_loc} style={styles.medal}>
          <Text maxFontSizeMultiplier={1} style={[styles.mark, colour]}>{`${score}+`}</Text>
          <Text maxFontSizeMultiplier={1} style={[styles.points, colour]}>
            {loc('shareable_moments_high_scoring_word_dialog_points')}
          </Text>
        </ImageBackground>
      }
      title={<Text style={styles.exclamation}>{loc('shareable_moments_high_scoring_word_dialog_title')}</Text>}
      middleContent={
        played &&
        played.points >= score && (
          <TileWord
            word={played.word}
            tileSize={40}
            maxWidth={300}
            score={played.points}
            scoreFontSize={17}
            style={styles.word}
          />
        )
      }
    />
  );
});

/**
 * The plain number goes to loc as the count, and its text from numberText is put into the sentence
 * by sprintf. Message and ribbon have to be given the same number in both forms.
 */
export const LifetimeMovesMomentDialog = observer(({ moves }: { readonly moves: number }) => (
  <MomentDialog
    debugBreadcrumbName="LifetimeMovesMomentDialog"
    moment={Moment.LifetimeMove}
    value={moves}
    backgroundImage={Images.bg_shareable_moments_moves_milestone}
    borderColor={MomentColors.movesBorder}
    title={loc('shareable_moments_lifetime_moves_moment_dialog_title')}
    message={sprintf(
      loc('shareable_moments_lifetime_moves_moment_dialog_message', { count: moves }),
      numberText(moves),
    )}
    middleContent={
      <MomentRibbon
        text={sprintf(
          loc('shareable_moments_lifetime_moves_moment_dialog_ribbon_text', { count: moves }),
          numberText(moves),
        )}
      />
    }
  />
));

/**
 * Has a gradient where the other moments have a picture, and puts the player's avatar on a
 * pedestal below the ribbon.
 */
export const DailyMovesMomentDialog = observer(({ moves }: { readonly moves: number }) => {
  // Looked up on each render, so the avatar is that of the player who is logged in at that time.
  const { loggedInUser } = DependencyContainer.get(DomainStoreTypes.User);
  return (
    <MomentDialog
      debugBreadcrumbName="DailyMovesMomentDialog"
      moment={Moment.DailyMove}
      value={moves}
      backgroundGradientProps={{ colors: MomentColors.dailyMoves }}
      borderColor={MomentColors.dailyMovesBorder}
      title={loc('shareable_moments_daily_moves_moment_dialog_title')}
      message={sprintf(loc('shareable_moments_daily_moves_moment_dialog_message', { count: moves }), numberText(moves))}
      middleContent={
        <>
          <MomentRibbon
            text={sprintf(
              loc('shareable_moments_daily_moves_moment_dialog_ribbon_text', { count: moves }),
              numberText(moves),
            )}
          />
          <View style={styles.podium}>
            <Avatar user={loggedInUser} size={AvatarSize.Large} borderWidth={3} includeFrame={false} />
            <Image source={Images.image_shareable_moments_daily_moves_milestone} style={styles.pedestal} />
          </View>
        </>
      }
    />
  );
});

interface StreakMomentDialogProps {
  /** Days in a row. */
  readonly streak: number;
  /**
   * Arrives through the board's text as a number, and is 0 if it was absent there.
   */
  readonly opponentId: number;
}

/**
 * The streak is put into both texts as a plain number, without numberText and without a count for
 * loc.
 */
export const StreakMomentDialog = observer(({ streak, opponentId }: StreakMomentDialogProps) => {
  // The user may not be found. The message is then left out, since it needs a name, and the rest
  // of the dialog still appears.
  const opponent = DependencyContainer.get(DomainStoreTypes.User).getUser(opponentId);
  return (
    <MomentDialog
      debugBreadcrumbName="StreakMomentDialog"
      moment={Moment.Streak}
      value={streak}
      backgroundImage={Images.bg_shareable_moments_streak_milestone}
      borderColor={MomentColors.streakBorder}
      title={loc('shareable_moments_streak_dialog_title')}
      message={opponent && sprintf(loc('shareable_moments_streak_dialog_message'), opponent.displayName, streak)}
      middleContent={
        <>
          <Image source={Images.image_shareable_moments_streak_milestone} style={styles.flame} />
          <MomentRibbon text={sprintf(loc('shareable_moments_streak_dialog_ribbon_text'), streak)} />
        </>
      }
    />
  );
});

/**
 * Both the medal's height and the room that the dialog keeps for it, so the two must stay equal.
 * It has to stand before the styles, which read it as soon as the module loads.
 */
const kMedal = 178;

/**
 * The sparkles cover the whole middle part but let touches through to what lies under them.
 * Negative margins make pictures overlap: the ribbon moves 22 points up over the flame, and the
 * pedestal 6 points up towards the avatar.
 */
const styles = StyleSheet.create({
  middle: { width: '100%', alignItems: 'center' },
  sparkles: { ...StyleSheet.absoluteFill, pointerEvents: 'none' },
  animation: { width: '100%', height: '100%' },
  medal: { width: 170, height: kMedal, paddingTop: 51, alignItems: 'center' },
  mark: { fontFamily: FontNames.museo900, fontSize: 46, lineHeight: 47 },
  points: { fontFamily: FontNames.museo700, fontSize: 19, lineHeight: 23 },
  exclamation: { fontSize: 32, lineHeight: 38 },
  /** The points stand above the word, and the content scrolls where the screen is low. */
  word: { paddingTop: 12, paddingBottom: 10 },
  podium: { alignItems: 'center', marginTop: 14 },
  pedestal: { marginTop: -6 },
  flame: { marginBottom: -22 },
});
