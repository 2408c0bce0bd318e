/*
 * Shows one of three explanations over the board, filled with the names of the point, the resource
 * and the event's theme. The part number picks the text, which is both announced and drawn in a
 * box placed by the board's layout info. Separate hooks close the dialog on a touch of the board,
 * on a valid move or at the end of the game. As an observer, the component renders again when
 * observable board state that it reads while rendering changes.
 */
import { observer } from 'mobx-react-lite';
import { StyleSheet } from 'react-native';
import { HybridAppEvents } from '@/core/bridge/HybridAppEvents';
import { DependencyContainer, ScreenStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { sprintf } from '@/core/text/sprintf';
import { useDismissAtEnd } from '@/features/board/later';
import type { CoinProductModel } from '@/features/economy';
import { HighlightText } from '@/ui/controls/HighlightText';
import { DialogFadingAnimation } from '@/ui/dialog/animations/dialogAnimations';
import { DialogGameboardContainer } from '@/ui/dialog/blockers/DialogGameboardContainer';
import { GameboardPositionableContent } from '@/ui/dialog/blockers/GameboardPositionableContent';
import { useDismissWhen } from '@/ui/dialog/gameboard/useDismissWhen';
import { DialogBackButtonHandler } from '@/ui/dialog/standard/DialogBackButtonHandler';
import { DialogTapToClose } from '@/ui/dialog/standard/DialogTapToClose';
import { StandardDialogAnimation } from '@/ui/dialog/standard/StandardDialogAnimation';
import { usePressThenDismiss } from '@/ui/dialog/standard/usePressThenDismiss';
import { useEventListener } from '@/ui/hooks/useEventListener';
import { useAnnouncement } from '@/ui/platform/announce';
import { ColorPalette, Fonts, FontNames, NeutralColors, ShadowStyles } from '@/ui/theme/tokens';
import type { MinigameEvent } from '../models/MinigameEvent';
import { MeterColors } from '../featureColours';
import { EventGood } from './meter/EventGood';
import './texts/earningTexts';

interface MinigameEventsGameboardFTUETooltipProps {
  /** Which part of the explanation: 1 to 3. */
  tutorialPart: number;
  eventPointCoinProduct: CoinProductModel | undefined;
  resourceCoinProduct: CoinProductModel | undefined;
  minigameEvent: MinigameEvent;
}

/** Each says a little more. */
const texts = ['minigame_events_board_tip_1', 'minigame_events_board_tip_2', 'minigame_events_board_tip_3'];

/** Explains points on tiles, right above them. A tap anywhere closes it, and the board feels it too: a tile can be taken at once. */
export const MinigameEventsGameboardFTUETooltip = observer(function MinigameEventsGameboardFTUETooltip({
  eventPointCoinProduct,
  minigameEvent,
  resourceCoinProduct,
  tutorialPart,
}: MinigameEventsGameboardFTUETooltipProps) {
  const board = DependencyContainer.get(ScreenStoreTypes.Gameboard);
  // The layout may be undefined: spreading undefined adds no props, so the content then has only
  // its own style.
  const layout = board.gameboardLayoutInfo;
  // Point name, resource name and then theme name is the order handed to sprintf, and the texts'
  // placeholders have to agree with it. A missing product gives an empty string instead of the
  // word "undefined".
  const names = [eventPointCoinProduct, resourceCoinProduct].map(product => product?.localizedProductName ?? '');
  // Parts count from 1 and the array from 0, so part 2 reads texts[1]. A part outside the range,
  // such as 0 or 4, falls back to the first text.
  const text = sprintf(loc(texts[tutorialPart - 1] ?? texts[0]!), ...names, minigameEvent.localizedThemeName);
  useAnnouncement(text);
  // The board reports its touches through this bridge event, so they are heard here as well as by
  // DialogTapToClose around the box.
  useEventListener(HybridAppEvents.GameboardTouched, usePressThenDismiss());
  // Who lays the next word without touching the board never presses the tip away.
  useDismissWhen(() => board.hasValidMove);
  // Covers a game that ends while the tip is up, when no further move or touch may come.
  useDismissAtEnd();
  return (
    <DialogGameboardContainer>
      <DialogBackButtonHandler />
      <DialogFadingAnimation pointerEvents="none" style={StyleSheet.absoluteFill}>
        <GameboardPositionableContent {...layout?.aboveRackBlockerProps} style={styles.dim} />
      </DialogFadingAnimation>
      <GameboardPositionableContent {...layout?.aboveRackBlockerProps} pointerEvents="box-none" style={styles.above}>
        <StandardDialogAnimation>
          <DialogTapToClose style={styles.box}>
            <EventGood challengeId={minigameEvent.challengeId} kind="point" size={28} />
            <HighlightText baseTextStyle={styles.text} highlightTextStyle={styles.highlight}>
              {text}
            </HighlightText>
          </DialogTapToClose>
        </StandardDialogAnimation>
      </GameboardPositionableContent>
    </DialogGameboardContainer>
  );
});

/**
 * The text takes what the row leaves it: with a picture 28 wide, that is 282 - 2 * 14 - 28 - 10 =
 * 216.
 */
const styles = StyleSheet.create({
  dim: { backgroundColor: ColorPalette.BlockerGameboard },
  above: { alignItems: 'center', justifyContent: 'flex-end', paddingBottom: 8 },
  box: {
    ...ShadowStyles.tooltip,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    width: 282,
    height: 'auto',
    paddingVertical: 12,
    paddingHorizontal: 14,
    borderRadius: 14,
    backgroundColor: NeutralColors.white,
  },
  text: { ...Fonts.body, flex: 1, color: NeutralColors.quillInk, textAlign: 'center' },
  highlight: { fontFamily: FontNames.museo700, color: MeterColors.count },
});
