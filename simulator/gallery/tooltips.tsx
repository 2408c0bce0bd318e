/*
 * Shows tooltips in two ways: attached to buttons and opened by events, and as bare bubbles drawn
 * in place. For the attached ones an event name ties everything together: the button is given the
 * name, and whoever emits it on the shared emitter addresses that button's tooltip. The bare
 * bubbles need no event and vary only in arrow, colour and rounding. Sample texts pass through
 * say, which takes an English and a German wording.
 */
import type { ReactNode } from 'react';
import { Image, StyleSheet, View } from 'react-native';
import { Images } from '@/assets/images';
import { DependencyContainer, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { StandardDialog } from '@/ui/dialog/standard/StandardDialog';
import { AccentColors, semantic } from '@/ui/theme/tokens';
import type { ArrowAlignment } from '@/ui/tooltip/bubbles/arrowStyles';
import { PillTooltip } from '@/ui/tooltip/bubbles/PillTooltip';
import { StandardTooltipsStyles } from '@/ui/tooltip/bubbles/StandardTooltipsStyles';
import { Tooltip } from '@/ui/tooltip/bubbles/Tooltip';
import { CapsuleButtonWithTooltip } from '@/ui/tooltip/controlsWithTooltip';
import { NuxGuidedTourArrowTooltip } from '@/ui/tooltip/NuxGuidedTourArrowTooltip';
import type { TooltipEventProps } from '@/ui/tooltip/TooltipRequest';
import type { WithTooltipProps } from '@/ui/tooltip/withTooltip';
import { Openers } from './frame/Openers';
import { say } from './frame/say';
import { State, States } from './frame/States';

/**
 * Drives both arrow sections, so an alignment added here appears above and below alike. Each
 * string also serves as the React key and must stay unique.
 */
const alignments: readonly ArrowAlignment[] = [
  'none',
  'absolute-left',
  'left',
  'rounded-left',
  'center',
  'rounded-right',
  'right',
  'absolute-right',
];

/**
 * A function rather than a constant, so say runs at each render instead of once at import.
 */
const win = () =>
  say('Four wins in a row. One more for a box!', 'Vier Siege in Folge. Noch einer, und du bekommst eine Kiste!');

/**
 * Shared by both arrow sections, which keeps the arrow's place the only difference between their
 * bubbles.
 */
const merlot = { paddingVertical: 10, backgroundColor: AccentColors.merlot } as const;

/** Each stands where its tooltip has to cope with the screen's edges. */
const anchors: Record<string, Omit<WithTooltipProps, 'event'>> = {
  above: { tooltipPosition: 'above', arrowAlignment: 'center' },
  below: { arrowAlignment: 'center' },
  left: { arrowAlignment: 'left' },
  'right end': { arrowAlignment: 'right', tooltipPosition: 'above' },
  white: { useStandardTooltip: true, arrowAlignment: 'center' },
  'white, finds its side': { useStandardTooltip: true, useDynamicPositioning: true, arrowAlignment: 'center' },
  'own colour': { arrowAlignment: 'center', backgroundColor: AccentColors.navy, textColor: semantic.noticeText },
  'with a picture': {
    useStandardTooltip: true,
    arrowAlignment: 'center',
    // Has to be a function: styles is declared at the end of the module and is not yet initialised
    // while this table is built. The picture is therefore created only when the content is asked
    // for.
    tooltipContent: () => <Image source={Images.image_dialog_rematch} style={styles.picture} />,
  },
  tongue: { tooltipPillRounding: 'left' },
  'goes by itself': { arrowAlignment: 'center', autoDismiss: 2000 },
};

/**
 * Listener and emitter both build the name here, so they cannot drift apart: 'above' gives
 * 'Gallery tooltip above' on either side. Two buttons with the same name would answer to the same
 * event, so the keys of anchors and the openers further down must all differ.
 */
const eventOf = (name: string) => `Gallery tooltip ${name}`;

/**
 * Turns each entry of anchors into a button that opens its own tooltip: the press emits the very
 * event the button was given.
 */
function Anchors() {
  const eventEmitterService = DependencyContainer.get(ServiceTypes.EventEmitter);
  const open = (name: string, payload: TooltipEventProps) => eventEmitterService.emitWithType(eventOf(name), payload);
  // The entry's props are spread first, so the title, event, text and distance set after them win
  // over an entry that names the same prop.
  return Object.entries(anchors).map(([name, props]) => (
    <View key={name} style={styles.anchor}>
      <CapsuleButtonWithTooltip
        {...props}
        title={name}
        event={eventOf(name)}
        tooltipText={win()}
        verticalDistanceBetweenTooltipAndComponent={4}
        style={styles.button}
        onPress={() => open(name, { bypassPopupStore: true, ignoreExecuteTooltip: true })}
      />
    </View>
  ));
}

/**
 * Describes one opener and the button it points at.
 */
interface PassingOnProps {
  /**
   * Both the label of the opener and the source of the event name, so it must be unique on the
   * page.
   */
  opener: string;
  /**
   * Label of the button that carries the tooltip; it plays no part in the event name.
   */
  title: string;
  /** A tap beside the button does nothing. */
  forceFlow?: boolean;
}

/** An event opens the tooltip, and the press on its button passes through. */
function PassingOn({ opener, title, forceFlow }: PassingOnProps) {
  // The opener emits an empty payload, unlike the buttons in Anchors, which pass two flags to
  // their own tooltips. The dialog from the store makes it visible that a press has reached the
  // button's onPress.
  const eventEmitterService = DependencyContainer.get(ServiceTypes.EventEmitter);
  const dialogStore = DependencyContainer.get(ScreenStoreTypes.Dialog);
  return (
    <View style={styles.pair}>
      <Openers names={[opener]} onOpen={() => eventEmitterService.emitWithType(eventOf(opener), {})} />
      <CapsuleButtonWithTooltip
        title={title}
        event={eventOf(opener)}
        forceFlow={forceFlow}
        arrowAlignment="center"
        tooltipText={say('Greta is waiting for you.', 'Greta wartet schon auf dich.')}
        verticalDistanceBetweenTooltipAndComponent={4}
        style={styles.button}
        onPress={() => dialogStore.show(() => <Started />)}
      />
    </View>
  );
}

/**
 * Passed to the dialog store inside a function, so the element is created when the store calls for
 * it.
 */
const Started = () => <StandardDialog title={say('The game begins', 'Das Spiel beginnt')} buttonText="OK" />;

/**
 * Puts the alignment's name beside the bubble. The section with the arrow above does without it,
 * because there the name is the tooltip's own text.
 */
const Bubble = ({ name, children }: { name: string; children: ReactNode }) => <State name={name}>{children}</State>;

/**
 * Goes from tooltips that need a press or an event to bubbles that are simply rendered, so the
 * lower sections show their shapes without any interaction.
 */
export default function Tooltips() {
  return (
    <>
      <States title="At a button">
        <Anchors />
      </States>
      <States title="Opened by an event">
        <PassingOn opener="emit the event" title={say('New game', 'Neues Spiel')} />
        <PassingOn opener="only the button leads on" title={say('Go on', 'Weiter')} forceFlow />
      </States>
      <States title="Arrow below">
        {alignments.map(alignment => (
          <Bubble key={alignment} name={alignment}>
            <Tooltip
              arrowPosition="bottom"
              arrowAlignment={alignment}
              pillShape
              backgroundStyle={merlot}
              tooltipText={say('One more for a box!', 'Noch einer für eine Kiste!')}
            />
          </Bubble>
        ))}
      </States>
      <States title="Arrow above" background={semantic.velvet[1]}>
        {alignments.map(alignment => (
          <Tooltip
            key={alignment}
            arrowPosition="top"
            arrowAlignment={alignment}
            pillShape
            backgroundStyle={merlot}
            tooltipText={alignment}
          />
        ))}
      </States>
      <States title="White" background={semantic.velvet[1]}>
        {(['top', 'bottom'] as const).map(arrowPosition => (
          <Tooltip
            key={arrowPosition}
            arrowPosition={arrowPosition}
            arrowAlignment="center"
            arrowStyle={StandardTooltipsStyles.tooltipArrow}
            backgroundStyle={[StandardTooltipsStyles.tooltipBackground, styles.white]}
            tooltipText={win()}
            tooltipTextStyle={StandardTooltipsStyles.tooltipText}
          />
        ))}
        <View style={styles.tour}>
          <NuxGuidedTourArrowTooltip description="dialog_generic_message" />
        </View>
      </States>
      <States title="Tongues">
        <PillTooltip rounding="left" style={styles.tongue}>
          {say('New tiles', 'Neue Steine')}
        </PillTooltip>
        <PillTooltip rounding="right" style={[styles.tongue, { backgroundColor: AccentColors.leaf }]}>
          {say('Yours', 'Gehört dir')}
        </PillTooltip>
      </States>
    </>
  );
}

/**
 * An anchor grows into the spare width of its row, while alignSelf keeps the button inside at its
 * natural width instead of stretching it. The pair wraps, so on a narrow screen the button moves
 * below its opener.
 */
const styles = StyleSheet.create({
  anchor: { flexGrow: 1 },
  pair: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'center', gap: 14, maxWidth: '100%' },
  button: { position: 'relative', alignSelf: 'center' },
  picture: { width: 150, height: 90 },
  white: { padding: 12 },
  tongue: { height: 44 },
  tour: { width: 290, height: 110 },
});
