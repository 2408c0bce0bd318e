/*
 * Brings the solo ladders into two places that list events: the events tab and the carousel of the
 * games list. Registration hands both of them one cell component and functions that look up the
 * ladder of a section when they are called. A section is a plain name, from which the kind of
 * ladder, its store and its current sequence are found anew each time. When there is no fitting
 * sequence, the tab gets an empty list, the carousel hides the page and the cell draws nothing.
 */
import { observer } from 'mobx-react-lite';
import { StyleSheet } from 'react-native';
import { Images } from '@/assets/images';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { sprintf } from '@/core/text/sprintf';
import { ChallengeCountdown } from '@/features/challenges';
import {
  EventCell,
  EventPlateColors,
  EventProgress,
  eventsOnTab,
  InGameEventsSectionStatus,
  sectionOfChallenge,
} from '@/features/events';
import { CarouselCellLayout, type CarouselCellProps, carouselPages, pressOnCell } from '@/features/games-list';
import { RightImageCarouselCell } from '@/features/games-list/later';
import { LinearGradientRibbon } from '@/ui/layout/LinearGradientRibbon';
import { ProgressBarWithReward } from '@/ui/progress/ProgressBarWithReward';
import { NeutralColors } from '@/ui/theme/tokens';
import { SoloChallengeColors } from './featureColours';
import { hasToWait } from './models/goals';
import { kindNamed, kindNames } from './models/kindNames';
import type { SoloChallengeMultiType } from './models/SoloChallengeMultiType';
import { SoloChallengeTaxonomy } from './SoloChallengeTaxonomy';
import type { SoloChallengeSequence } from './models/SoloChallengeSequence';
import './texts/soloChallengeTexts';

/**
 * The names in kindNames, one for each kind of ladder. They double as section names in both
 * registries.
 */
type Section = (typeof kindNames)[SoloChallengeMultiType];

/**
 * Takes a plain string because the cell gets its section that way in its props; kindNamed turns
 * the name back into a kind.
 */
const storeOf = (section: string) =>
  DependencyContainer.get(ScreenStoreTypes.SoloChallengeCommon).getStoreByMultiType(kindNamed(section));

/** Without a store for the ladders of a few days that of the main ladders answers: its event must not show twice. */
const sequenceOf = (section: string) => {
  const { currentChallengeSequence, multiSoloChallengeType } = storeOf(section).soloChallengeStore;
  // The store that answers may belong to another kind than the one asked for. Its own kind is
  // therefore compared with the section's, and a mismatch counts as no ladder at all.
  return multiSoloChallengeType === kindNamed(section) ? currentChallengeSequence : null;
};

/** A ladder is no news any more once the player has climbed on it. */
function eventsOf(section: Section) {
  const sequence = sequenceOf(section);
  if (!sequence) return [];
  const { challengeModel, isMasteryCompleted: isCompleted } = sequence;
  // Seen needs both: stars still to win and no intro left to play. A completed ladder is thus
  // passed on with isCompleted alone. Where this is false, the spread below adds no status key,
  // and sectionOfChallenge gets none.
  const isKnown = !isCompleted && !storeOf(section).progress.shouldPlayLadderIntro(sequence);
  return [
    sectionOfChallenge(section, challengeModel, {
      isCompleted,
      ...(isKnown && { status: InGameEventsSectionStatus.Seen }),
    }),
  ];
}

/** For the next box, as the ladder itself counts them. */
const starGoalOf = ({ currentIntervalReward, masteryStarTotal }: SoloChallengeSequence): number =>
  currentIntervalReward?.starGoal ?? masteryStarTotal;

/**
 * The bar runs towards the next box and not to the end of the ladder. With 12 stars and a next box
 * at 20 it shows 12 of 20; once no box is left, the goal is the total of all stars.
 */
const StarsOnTheWay = observer(function StarsOnTheWay({ sequence }: { sequence: SoloChallengeSequence }) {
  const economyStore = DependencyContainer.get(DomainStoreTypes.Economy);
  const { currentIntervalReward: next, masteryProgress, progressBarBackgroundColor } = sequence;
  return (
    <ProgressBarWithReward
      progress={masteryProgress}
      goal={starGoalOf(sequence)}
      progressNoun={loc('solo_series_stars')}
      mysteryBoxPackage={economyStore.getPackageModel(next?.id ?? '')}
      containerStyle={styles.stars}
      style={{ backgroundColor: progressBarBackgroundColor ?? SoloChallengeColors.progressBarBackground }}
    />
  );
});

/** What the server has to say of a ladder, in its own colours. */
function ribbonOf(sequence: SoloChallengeSequence, section: string, isOnTab: boolean) {
  const look = sequence.getFcCellData(section);
  // The tab and the carousel have separate texts. A missing or empty one means no ribbon in that
  // place, even if the other place has its own.
  const text = isOnTab ? look?.ribbonEventText : look?.ribbonFeatureCarouselText;
  return look && text ? (
    <LinearGradientRibbon
      gradientStartColor={look.colorStart}
      gradientEndColor={look.colorEnd}
      ribbonTitle={text}
      ribbonTextColor={look.ribbonTextColor}
      ribbonIconUrl={look.url}
    />
  ) : undefined;
}

/** How far the player is on a ladder, among other events. */
const LadderEvent = observer(function LadderEvent(props: CarouselCellProps) {
  // Looked up while rendering, so that the observer follows it: if the sequence goes away while
  // the cell is on screen, the cell empties itself.
  const sequence = sequenceOf(props.section);
  if (!sequence) return null;
  const { challengeModel, eventName, isMasteryCompleted, masteryProgress } = sequence;
  const series = storeOf(props.section);
  // The goal can be absent. Then the description below stays empty, and the carousel turns it into
  // an empty string.
  const { challenge, goal } = series.surfacing.nextGoalWithChallengeToSurface;
  // An empty event name falls back to the general title too, which ?? would not do.
  const title = eventName || loc('lrm3_solo_series');
  const invitation = loc('lrm3_solo_series_fc_play_rewards');
  // A bot that rests waits for nobody.
  const description =
    goal &&
    (hasToWait(goal)
      ? invitation
      : sprintf(loc('solo_series_bot_waits'), series.getSoloBotDisplayName(goal.index, challenge)));
  const open = pressOnCell(props, () => series.navigateToLadder());
  if (props.layout === CarouselCellLayout.FeatureCarousel) {
    // Before the first climb the carousel shows the invitation, even if a bot is ready, and leaves
    // out the bar of stars. Afterwards it shows the description worked out above.
    const hasStarted = series.soloChallengeStore.hasStartedCurrentChallengeSequence;
    return (
      <RightImageCarouselCell
        headerTitle={loc('lrm3_solo_series')}
        title={title}
        description={hasStarted ? (description ?? '') : invitation}
        ribbon={ribbonOf(sequence, props.section, false)}
        image={sequence.fcRightImageUrl ?? Images.event_ladder}
        backgroundImage={sequence.fcBannerImageUrl}
        renderRightHeader={() => (
          <ChallengeCountdown
            challengeModel={challengeModel}
            stringFormat={loc('lrm3_solo_series_event_ends_in')}
            expiredText={loc('lrm3_solo_series_event_expired')}
            numComponents={1}
            style={styles.clock}
            textStyle={styles.time}
          />
        )}
        onPress={open}
      >
        {hasStarted && <StarsOnTheWay sequence={sequence} />}
      </RightImageCarouselCell>
    );
  }
  // On the tab the progress shows from the start, at 0 stars too, and a finished ladder is marked
  // as completed.
  return (
    <EventCell
      title={title}
      description={description}
      ribbon={ribbonOf(sequence, props.section, true)}
      picture={Images.event_ladder}
      plate={EventPlateColors.ladder}
      challengeModel={challengeModel}
      isCompleted={isMasteryCompleted}
      onPress={open}
    >
      <EventProgress progress={masteryProgress} goal={starGoalOf(sequence)} noun={loc('solo_series_stars')} />
    </EventCell>
  );
});

export function registerLaddersAmongEvents(): void {
  // Every kind is registered, also one that has no event just now. Whether it shows is decided
  // later by the functions handed over, so a ladder that starts afterwards needs no second
  // registration.
  for (const section of Object.values(kindNames)) {
    eventsOnTab.register({ section, sections: () => eventsOf(section), Cell: LadderEvent });
    carouselPages.register({
      section,
      // The same test as at the top of LadderEvent. If the two differed, the carousel could keep a
      // page whose cell draws nothing.
      isShown: () => sequenceOf(section) !== null,
      Cell: LadderEvent,
      countView: SoloChallengeTaxonomy.trackCarouselCellViewed,
    });
  }
}

const styles = StyleSheet.create({
  stars: { marginTop: 9, maxWidth: 300 },
  /** Beside the picture, which reaches up to the header. */
  clock: { alignSelf: 'flex-end', height: 19, marginRight: 100 },
  time: { fontSize: 13, color: NeutralColors.white },
});
