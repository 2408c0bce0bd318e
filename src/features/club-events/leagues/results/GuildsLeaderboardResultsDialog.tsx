/*
 * Lays out the one overlay that tells a member how the club's week ended. The evaluation summary
 * drives most of it: it selects the texts, the direction in which the badge moves, and whether
 * there are a sound and confetti. The reward decides on the wording of the button and, together
 * with a promotion, on whether the prizes are drawn at all. Time runs from the mount: a promotion
 * gets its sound and confetti at 700 ms, and the prizes begin to fade in at 1500 ms. A press is
 * tracked first and then handed to the owner, which decides what follows.
 */
import { StyleSheet, View } from 'react-native';
import { DependencyContainer, ServiceTypes } from '@/core/container';
import { Sound } from '@/core/sound/Sound';
import { loc } from '@/core/text/loc';
import { sprintf } from '@/core/text/sprintf';
import { kAroundContent, roomForContent } from '@/features/leaderboards/later';
import { FadeInView } from '@/ui/animation/fadeViews';
import { isMotionReduced } from '@/ui/animation/reducedMotion';
import { kOverlayWidth } from '@/ui/dialog/dialogConstants';
import { useMountEffect } from '@/ui/hooks/useMountEffect';
import { FittingView } from '@/ui/layout/FittingView';
import { screenConfetti } from '@/ui/overlay/lottie/particlesAnimation';
import { OverlayLottie } from '@/ui/overlay/OverlayLottie';
import { StandardOverlay } from '@/ui/overlay/standard/StandardOverlay';
import { tierName } from '../leagueLooks';
import { GuildRolloverEvaluationSummary } from '../models/WeekSummary';
import { GuildsLeaderboardTaxonomy } from '../taxonomy/GuildsLeaderboardTaxonomy';
import '../texts/leagueTexts';
import { BadgeStage } from './BadgeStage';
import { MemberPrizes } from './MemberPrizes';
import { type ClubReward, hasRewardsIn } from './WeekResults';

const { Demoted, InactiveDemoted, Promoted } = GuildRolloverEvaluationSummary;

interface ResultsDialogProps {
  /** The tier in which the club plays from now on. */
  tier: string | undefined;
  /**
   * Undefined is allowed and reads like a week without change: neutral texts, no direction for the
   * badge, no celebration.
   */
  lastEvaluationSummary: GuildRolloverEvaluationSummary | undefined;
  guildName: string;
  reward: ClubReward;
  /** The film of the tier's badge, as it lies on the device. */
  videoSource: { readonly uri: string } | undefined;
  /**
   * Called after the click has been tracked; whatever it returns is ignored.
   */
  onPress: () => unknown;
}

/** In milliseconds: the badge has settled, and all has been said. */
const kConfetti = 700;
/**
 * Later than the confetti by 800 ms, so that the prizes do not compete with the start of the
 * celebration.
 */
const kPrizes = 1500;

/** The badge lies close below the texts. */
const [inOneLine, inTwoLines] = [{ numberOfLines: 1 }, { numberOfLines: 2 }];

/**
 * The subtext is still a template: the caller fills in the club's name first and the tier's name
 * second, so translations have to take them in that order. A summary that matches none of the
 * three cases, undefined included, falls through to the unchanged texts.
 */
function textsOf(summary: GuildRolloverEvaluationSummary | undefined): readonly [title: string, subtext: string] {
  if (summary === Promoted) return [loc('guilds_eow_promoted_title'), loc('guilds_eow_promoted_subtext')];
  if (summary === Demoted) return [loc('guilds_eow_demoted_title'), loc('guilds_eow_demoted_subtext')];
  // Shares its title with an ordinary demotion; only the subtext tells the player that inactivity
  // was the cause.
  if (summary === InactiveDemoted) {
    return [loc('guilds_eow_demoted_title'), loc('guilds_eow_demoted_inactive_subtext')];
  }
  return [loc('guilds_eow_unchanged_title'), loc('guilds_eow_unchanged_subtext')];
}

/** How the week has ended for the player's club. */
export function GuildsLeaderboardResultsDialog(props: ResultsDialogProps) {
  const { guildName, lastEvaluationSummary: summary, onPress, reward, tier, videoSource } = props;
  const soundService = DependencyContainer.get(ServiceTypes.Sound);
  const isPromoted = summary === Promoted;
  // The view is tracked for every outcome, but only a promotion starts a timer. The cleanup
  // matters when the dialog closes within the first 700 ms: without it the fanfare would play over
  // whatever comes next.
  useMountEffect(() => {
    GuildsLeaderboardTaxonomy.trackLeaderboardResultViewed(summary);
    if (!isPromoted) return undefined;
    const timer = setTimeout(() => void soundService.playSound(Sound.GuildsEOWPromoted), kConfetti);
    return () => clearTimeout(timer);
  });
  const [title, subtext] = textsOf(summary);
  // Counts goods and box contents alike. When there are some, further dialogs follow this one, so
  // the button says continue instead of announcing the new week.
  const hasRewards = hasRewardsIn(reward);
  // Used twice below: as the height of the fitted content and, with kAroundContent added, as the
  // height of the overlay. Both must come from the same value, or the content no longer fits its
  // frame.
  const room = roomForContent();
  const press = () => {
    GuildsLeaderboardTaxonomy.trackLeaderboardResultClicked(summary);
    onPress();
  };
  return (
    <StandardOverlay
      title={title}
      titleProps={inOneLine}
      subtext={sprintf(subtext, guildName, tierName(tier))}
      subtextProps={inTwoLines}
      middleContent={
        <FittingView style={{ width: kOverlayWidth, height: room }}>
          <View style={styles.content}>
            <BadgeStage
              tier={tier}
              direction={isPromoted ? 'up' : summary === Demoted || summary === InactiveDemoted ? 'down' : undefined}
              videoSource={videoSource}
            />
            {(hasRewards || isPromoted) && (
              <FadeInView animationConfig={{ delay: kPrizes }}>
                <MemberPrizes reward={reward} newTier={isPromoted ? tier : undefined} />
              </FadeInView>
            )}
          </View>
        </FittingView>
      }
      buttonText={loc(hasRewards ? 'guilds_eow_cta_continue_text' : 'guilds_eow_cta_new_week_text')}
      onPress={press}
      forceFlow
      extraAbsoluteContent={
        isPromoted &&
        !isMotionReduced() && (
          <OverlayLottie
            source={screenConfetti}
            delay={kConfetti}
            resizeMode="contain"
            style={[StyleSheet.absoluteFill, styles.confetti]}
          />
        )
      }
      style={{ height: room + kAroundContent }}
    />
  );
}

/**
 * The confetti is stretched over the whole area, so it has to let touches through; otherwise it
 * would catch presses meant for what lies beneath it.
 */
const styles = StyleSheet.create({
  content: { alignItems: 'center', gap: 30, width: kOverlayWidth, paddingBottom: 8 },
  confetti: { pointerEvents: 'none' },
});
