import { observer } from 'mobx-react-lite';
import { StyleSheet } from 'react-native';
import { ScreenStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { sprintf } from '@/core/text/sprintf';
import type { CoinProductModel } from '@/features/economy';
import { HighlightText } from '@/ui/controls/HighlightText';
import { DialogGameboardContainer } from '@/ui/dialog/blockers/DialogGameboardContainer';
import { GameboardPositionableContent } from '@/ui/dialog/blockers/GameboardPositionableContent';
import { DialogBackButtonHandler } from '@/ui/dialog/standard/DialogBackButtonHandler';
import { DialogTapToClose } from '@/ui/dialog/standard/DialogTapToClose';
import { StandardDialogAnimation } from '@/ui/dialog/standard/StandardDialogAnimation';
import { useDependency } from '@/ui/hooks/useDependency';
import { Fonts, FontNames, NeutralColors, ShadowStyles } from '@/ui/theme/tokens';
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

/** Explains points on tiles, right above them. A tap anywhere closes it. */
export const MinigameEventsGameboardFTUETooltip = observer(function MinigameEventsGameboardFTUETooltip({
  eventPointCoinProduct,
  minigameEvent,
  resourceCoinProduct,
  tutorialPart,
}: MinigameEventsGameboardFTUETooltipProps) {
  const { gameboardLayoutInfo: layout } = useDependency(ScreenStoreTypes.Gameboard);
  const names = [eventPointCoinProduct, resourceCoinProduct].map(product => product?.localizedProductName ?? '');
  return (
    <DialogGameboardContainer>
      <DialogBackButtonHandler />
      <DialogTapToClose>
        <GameboardPositionableContent {...layout?.aboveRackBlockerProps} style={styles.above}>
          <StandardDialogAnimation style={styles.box}>
            <EventGood challengeId={minigameEvent.challengeId} kind="point" size={28} />
            <HighlightText baseTextStyle={styles.text} highlightTextStyle={styles.highlight}>
              {sprintf(loc(texts[tutorialPart - 1] ?? texts[0]!), ...names, minigameEvent.localizedThemeName)}
            </HighlightText>
          </StandardDialogAnimation>
        </GameboardPositionableContent>
      </DialogTapToClose>
    </DialogGameboardContainer>
  );
});

const styles = StyleSheet.create({
  above: { alignItems: 'center', justifyContent: 'flex-end', paddingBottom: 8 },
  box: {
    ...ShadowStyles.tooltip,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 10,
    width: 282,
    paddingVertical: 12,
    paddingHorizontal: 14,
    borderRadius: 14,
    backgroundColor: NeutralColors.white,
  },
  text: { ...Fonts.body, flex: 1, color: NeutralColors.quillInk, textAlign: 'center' },
  highlight: { fontFamily: FontNames.museo700, color: MeterColors.count },
});
