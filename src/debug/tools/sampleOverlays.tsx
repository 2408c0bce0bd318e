/*
 * Lists sample overlays for the debug menu: one with a single picture, one with slides, a selector
 * that leads to a progress notification, and a pair of positioned boxes. The pictures are shared
 * between the entries. Entries that need somebody to go through them are marked as multi-step.
 */
import { Image } from 'react-native';
import { Images } from '@/assets/images';
import { DependencyContainer, ScreenStoreTypes } from '@/core/container';
import { buildProgressInlineNotification } from '@/ui/notices/buildProgressInlineNotification';
import { OverlayPaginatedSlides } from '@/ui/overlay/slides/OverlayPaginatedSlides';
import { kMiddleContentStandardScaleAnimation } from '@/ui/overlay/standard/kMiddleContentStandardScaleAnimation';
import { StandardOverlay } from '@/ui/overlay/standard/StandardOverlay';
import { type ChallengeProgress, DebugChallengeProgressSelector } from '../controls/DebugChallengeProgressSelector';
import type { DebugDialog } from './debugDialogs';
import { GameboardPositionableContentDebugDialog } from './GameboardPositionableContentDebugDialog';

/**
 * One element serves both the overlay and two of the slides; React allows an element to be used in
 * several places.
 */
const otto = <Image source={Images.image_dialog_rematch} style={{ width: 217, height: 130 }} />;
const bolt = <Image source={Images.icon_super_charge} resizeMode="contain" style={{ width: 130, height: 130 }} />;

const slides = [
  { content: () => otto, slideBodyText: 'Otto deals seven letters.' },
  { content: () => bolt, slideBodyText: 'You have one minute.' },
  { content: () => otto, slideBodyText: 'The longest word wins.' },
];

/**
 * Serves as the bar's goal and as the factor for both progress values, so the two stay on one
 * scale.
 */
const kGoal = 50;

/**
 * Turns shares of the goal into whole steps, rounded down: 0.5 gives 25 and 0.33 gives 16, from
 * 16.5. The bar starts at the previous value and moves to the current one.
 */
const showProgress = ({ previousPercentProgress, currentPercentProgress }: ChallengeProgress) =>
  DependencyContainer.get(ScreenStoreTypes.InlineNotification).showInlineNotification(
    buildProgressInlineNotification({
      inlineNotifOptions: { kind: 'answer', uniqueIdentifier: 'Test Progress Inline', autoDismissTime: 4000 },
      notifProps: { title: 'A challenge', message: 'This is how far you have come' },
      progressBarProps: {
        goal: kGoal,
        progress: Math.floor(previousPercentProgress * kGoal),
        animateToValue: Math.floor(currentPercentProgress * kGoal),
      },
    }),
  );

/** What lies over a whole screen, or over the board. */
export const sampleOverlays: readonly DebugDialog[] = [
  {
    name: 'Standard Overlay',
    dialog: () => (
      <StandardOverlay
        bannerText="Weekly best"
        title="Look what was inside!"
        subtext="Daily mystery box"
        middleContent={otto}
        message="Everything is in your inventory."
        buttonText="Collect"
        secondaryButtonText="See my inventory"
        animationOverrides={[kMiddleContentStandardScaleAnimation]}
      />
    ),
  },
  {
    name: 'Standard Overlay with Slides',
    // The slide area is 180 high and its pictures 130.
    dialog: () => (
      <StandardOverlay
        title="A quick round"
        middleContent={<OverlayPaginatedSlides slides={slides} contentHeight={180} />}
        buttonText="Play"
      />
    ),
    isMultiStep: true,
  },
  {
    name: 'Progress of a Challenge',
    // The dialog only asks for the two values; the notification itself is shown by the handler,
    // through another store.
    dialog: () => <DebugChallengeProgressSelector confirmHandler={showProgress} />,
    isMultiStep: true,
  },
  {
    name: 'Positionable Content',
    // Measured in shares: the outer box runs from 0.1 to 0.9 across and from 0.2 to 0.7 down. The
    // child's 0.25 + 0.5 leaves another 0.25, which centres it both ways.
    dialog: () => (
      <GameboardPositionableContentDebugDialog
        positionableProps={{ top: 0.2, left: 0.1, width: 0.8, height: 0.5 }}
        childPositionProps={{ top: 0.25, left: 0.25, width: 0.5, height: 0.5 }}
      />
    ),
  },
];
