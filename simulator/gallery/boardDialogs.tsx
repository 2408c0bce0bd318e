/*
 * Puts sample drawers and tooltips behind opener buttons, one button for each sample. Two records
 * map a display name to a ready element: their keys become the names handed to the openers, and
 * the name that comes back on a press picks the element to show. Showing goes through the dialog
 * store, which is fetched from the container while rendering, so it must be available there by
 * then.
 */
import type { ReactElement } from 'react';
import { StyleSheet, Text, View } from 'react-native';
import { DependencyContainer, ScreenStoreTypes } from '@/core/container';
import { BottomGameboardDrawer } from '@/ui/dialog/gameboard/BottomGameboardDrawer';
import { BottomGameboardDrawerConstants } from '@/ui/dialog/gameboard/BottomGameboardDrawerConstants';
import { GameboardRectangularTooltip } from '@/ui/dialog/gameboard/GameboardRectangularTooltip';
import { BlockerType } from '@/ui/dialog/stack/DialogRequestParams';
import { AccentColors, Fonts, NeutralColors } from '@/ui/theme/tokens';
import { Openers } from './frame/Openers';
import { say } from './frame/say';
import { States } from './frame/States';

const { drawerOverflowHeight, mainContentBaseHeight } = BottomGameboardDrawerConstants;
const kContentHeight = 220;
/**
 * The content's height is part of this sum, so both have to grow together. With kContentHeight at
 * 220, the drawer gets the two constants plus 220; a height typed into the style alone would leave
 * the two out of step.
 */
const slideFromBottomHeight = mainContentBaseHeight + drawerOverflowHeight + kContentHeight;

/**
 * Calls say on each render, whereas the texts in the records below are worked out once, when the
 * module loads.
 */
const Words = () => (
  <View style={styles.content}>
    <Text style={styles.text}>{say('Letters that score twice.', 'Buchstaben, die doppelt zählen.')}</Text>
  </View>
);

const drawers: Record<string, ReactElement> = {
  drawer: (
    <BottomGameboardDrawer slideFromBottomHeight={slideFromBottomHeight}>
      <Words />
    </BottomGameboardDrawer>
  ),
  'with a banner': (
    <BottomGameboardDrawer
      straightCorners
      hideCloseButton
      tooltipProps={{
        text: say('You could have had 40 more', 'Du hättest 40 mehr haben können'),
        color: AccentColors.merlot,
      }}
    >
      <Words />
    </BottomGameboardDrawer>
  ),
};

/**
 * Shared by both tooltips, so that they differ only in arrow, colours and body width.
 */
const place = { top: 0.4, left: 0.7, width: 0.2, height: 0.05 };
const tooltips: Record<string, ReactElement> = {
  below: (
    <GameboardRectangularTooltip
      positionableProps={place}
      content={say('You can chat again', 'Ihr könnt wieder chatten')}
    />
  ),
  above: (
    <GameboardRectangularTooltip
      positionableProps={place}
      content={say('You can chat again', 'Ihr könnt wieder chatten')}
      arrowPosition="bottom"
      backgroundColor={AccentColors.merlot}
      textProps={{ style: { color: NeutralColors.white } }}
      tooltipBodyWidth={220}
    />
  ),
};

/** What lies over the board. */
export default function BoardDialogs() {
  // The store is given a function that returns the element, not the element itself. Drawers ask
  // for the gameboard blocker, tooltips for none.
  const dialogUIStore = DependencyContainer.get(ScreenStoreTypes.Dialog);
  return (
    <>
      <States title="Bottom drawer">
        <Openers
          names={Object.keys(drawers)}
          onOpen={name => dialogUIStore.show(() => drawers[name], { blockerType: BlockerType.Gameboard })}
        />
      </States>
      <States title="Tooltip at a part of the board">
        <Openers
          names={Object.keys(tooltips)}
          onOpen={name => dialogUIStore.show(() => tooltips[name], { blockerType: BlockerType.None })}
        />
      </States>
    </>
  );
}

const styles = StyleSheet.create({
  content: {
    alignItems: 'center',
    justifyContent: 'center',
    height: kContentHeight,
    backgroundColor: NeutralColors.white,
  },
  text: { ...Fonts.body, color: NeutralColors.quillInk },
});
