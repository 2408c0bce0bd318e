/*
 * Draws the button of a goal's row and picks its look from the status. Statuses with a label of
 * their own get a filled gradient button, the others an outlined capsule that says go. A pulse
 * started by an event wraps either shape, and the whole fades out while a claim is under way. For
 * a highlighted goal a filled copy lies over the capsule and fades in and out by itself.
 */
import { observer } from 'mobx-react-lite';
import { useEffect, useState } from 'react';
import { Animated, StyleSheet } from 'react-native';
import { loc } from '@/core/text/loc';
import { FadeOutView } from '@/ui/animation/fadeViews';
import { StandardButtonText } from '@/ui/buttons/StandardButtonText';
import { StandardGradientButton } from '@/ui/buttons/StandardGradientButton';
import { CapsuleButton } from '@/ui/controls/CapsuleButton';
import { PulseAnimationWrapper } from '@/ui/controls/PulseAnimationWrapper';
import { StyleCache } from '@/ui/theme/StyleCache';
import { FontNames } from '@/ui/theme/tokens';
import { PersonalGoalsGoalCellStatus as Status } from '../models/PersonalGoalsGoalCellStatus';
import type { GoalRowColours } from './goalRowColours';
import './texts/goalCellTexts';

interface PersonalGoalsClaimButtonProps {
  /** The event that starts and stops its pulse. */
  eventKey: string;
  uiStatus: Status;
  buttonPressed: () => unknown;
  /** In place of what its status says. */
  label?: string;
  /** For those who only hear the button. */
  goalDescription: string;
  colours: Pick<GoalRowColours, 'claim' | 'go' | 'goPressed' | 'goPressedLabel'>;
  /** The button comes back once the claim is over, for rows that can be claimed again. */
  shouldResetIfInactive?: boolean;
}

const kDebounce = 500;

/**
 * This table also decides the shape: a status added here turns from outlined to filled. Claiming
 * repeats the text of Completed so that the words stay the same while the button fades.
 */
const labels: Partial<Record<Status, string>> = {
  [Status.Locked]: 'season_pass_premium_goal_locked_cta',
  [Status.Completed]: 'pgl_cell_claim',
  [Status.Claiming]: 'pgl_cell_claim',
};
const isFilled = (status: Status): boolean => status in labels;

/** The one thing that can be done with a goal: claim it, go where it counts, or see how it is unlocked. */
export const PersonalGoalsClaimButton = observer((props: PersonalGoalsClaimButtonProps) => {
  const { eventKey, goalDescription, uiStatus, buttonPressed, colours, shouldResetIfInactive } = props;
  // Outlined styles depend only on the go colour, so they are cached under it.
  const own = styleCache.getOrCreateStyle(colours.go);
  // A label from the caller wins. Otherwise a status missing from the table, such as Started,
  // falls back to the go text.
  const { label = loc(labels[uiStatus] ?? 'pgl_cell_go') } = props;
  // Highlight stays mounted for every outlined status, not just for Highlighted. It would
  // otherwise vanish at once when the status moves on, instead of fading.
  return (
    <FadeOutView
      isActive={uiStatus === Status.Claiming}
      animationConfig={{ duration: 1000 }}
      shouldResetIfInactive={shouldResetIfInactive}
    >
      <PulseAnimationWrapper
        eventKey={eventKey}
        pulseColor={colours.go}
        pulseDistanceScaleX={1.3}
        pulseDistanceScaleY={1.6}
        iterations={uiStatus === Status.Highlighted ? 3 : 10}
      >
        {isFilled(uiStatus) ? (
          <StandardGradientButton
            height={36}
            minWidth={84}
            maxWidth={116}
            shadowHeight={3}
            paddingHorizontal={14}
            buttonStyle={colours.claim}
            debounceDuration={kDebounce}
            accessibilityLabel={`${label}: ${goalDescription}`}
            onPress={buttonPressed}
          >
            <StandardButtonText style={[styles.label, { color: colours.claim.fontColor }]}>{label}</StandardButtonText>
          </StandardGradientButton>
        ) : (
          <CapsuleButton
            title={label}
            borderRadius={16}
            underlayColor={colours.goPressed}
            debounceDuration={kDebounce}
            accessibilityLabel={`${label}: ${goalDescription}`}
            onPress={buttonPressed}
            style={own.outlined}
            titleStyle={own.label}
            onHighlightTitleStyle={{ color: colours.goPressedLabel }}
          />
        )}
        {!isFilled(uiStatus) && (
          <Highlight isActive={uiStatus === Status.Highlighted} label={label} colours={colours} />
        )}
      </PulseAnimationWrapper>
    </FadeOutView>
  );
});

/** Milliseconds: the player looks at the row before its button lights up. */
const highlight = [
  { delay: 2000, toValue: 1 },
  { delay: 4800, toValue: 0 },
];

interface HighlightProps extends Pick<PersonalGoalsClaimButtonProps, 'colours'> {
  isActive: boolean;
  label: string;
}

/** The button of the next goal is filled for a while, which goes on when the last pulse is over. */
function Highlight({ isActive, label, colours }: HighlightProps) {
  // Starts at 0, so the filled copy is invisible until a highlight begins.
  const [opacity] = useState(() => new Animated.Value(0));
  useEffect(() => {
    // Turning inactive only returns and stops nothing: a sequence that has begun runs to its end
    // and leaves the opacity at 0.
    if (!isActive) return;
    // Each delay counts from the end of the step before. The copy is fully lit at 2200 ms, starts
    // to fade at 7000 and is gone at 7200. Since isInteraction is false, work waiting for
    // interactions is not held up all that time.
    const fades = highlight.map(step =>
      Animated.timing(opacity, { ...step, duration: 200, useNativeDriver: true, isInteraction: false }),
    );
    Animated.sequence(fades).start();
  }, [isActive, opacity]);
  // Kept apart from the effect above: as its cleanup, the stop would also run when isActive
  // changes and could freeze the copy half lit. Here it runs when the button goes away.
  useEffect(() => () => opacity.stopAnimation(), [opacity]);
  const { fontColor, gradientBottomColor } = colours.claim;
  return (
    <Animated.View style={[styles.highlight, { backgroundColor: gradientBottomColor, opacity }]}>
      <StandardButtonText style={[styles.label, { color: fontColor }]}>{label}</StandardButtonText>
    </Animated.View>
  );
}

/**
 * Half of it gives the highlight a radius of 16, the same as the capsule's, so their corners
 * match.
 */
const kOutlinedHeight = 32;

/**
 * The highlight ignores touches, so a press goes through to the capsule beneath it.
 */
const styles = StyleSheet.create({
  label: { fontFamily: FontNames.museo700, fontSize: 17, lineHeight: 20 },
  highlight: {
    ...StyleSheet.absoluteFill,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: kOutlinedHeight / 2,
    pointerEvents: 'none',
  },
});

/**
 * The label builds on the shared one and adds just the colour, which keeps its size equal to that
 * of the highlight's text lying over it.
 */
const styleCache = new StyleCache((colour: string) =>
  StyleSheet.create({
    outlined: {
      position: 'relative',
      minWidth: 76,
      maxWidth: 116,
      height: kOutlinedHeight,
      borderWidth: 1.5,
      borderColor: colour,
    },
    label: { ...styles.label, color: colour },
  }),
);
