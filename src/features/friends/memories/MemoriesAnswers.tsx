/*
 * Draws the two answers to a memory, a button for another game and a link to close, and carries
 * them out. The component takes its colours from the kind of memory and its handlers from
 * useAnswers, which also treats the back button as declining. Both handlers share one busy flag
 * and end in the same steps: track, dismiss the dialog, consume the memory.
 */
import { observer } from 'mobx-react-lite';
import { useRef } from 'react';
import { View } from 'react-native';
import { GameCreateType } from '@/core/bridge/GameCreateType';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { GameListTaxonomy } from '@/features/games-list';
import { AnimatedElement } from '@/ui/animation/AnimatedElement';
import { StandardGradientButton } from '@/ui/buttons/StandardGradientButton';
import { BetterTouchableOpacity } from '@/ui/controls/BetterTouchableOpacity';
import { useDialogController } from '@/ui/dialog/stack/DialogContext';
import { useHardwareBack } from '@/ui/platform/BackButtonInterceptor';
import { FittingText } from '@/ui/platform/FittingText';
import { NeutralColors } from '@/ui/theme/tokens';
import { MemoriesColor, MomentColors } from '../featureColours';
import { dialogStyles as styles, memoriesLayout } from './memoriesDialogStyles';
import type { MemoriesModel } from './MemoriesModel';
import './texts/memoryTexts';

interface MemoriesAnswersProps {
  readonly memory: MemoriesModel;
  /**
   * Passing undefined brings the usual text, because a default parameter applies to undefined as
   * well as to a missing prop.
   */
  readonly title?: string | undefined;
  /**
   * Replaces the colour of the button's text; its shadow and gradient still follow the kind of
   * memory.
   */
  readonly textColor?: string | undefined;
}

/**
 * The gradient is common to both kinds of memory, which differ in the colours of text and shadow.
 */
const buttonLook = (fontColor: string, shadowColor: string) => ({
  fontColor,
  shadowColor,
  gradientTopColor: NeutralColors.white,
  gradientBottomColor: MomentColors.buttonBottom,
});
const looks = {
  nostalgic: buttonLook(MemoriesColor.nostalgicButtonColor, MomentColors.nostalgicButtonBack),
  rivalry: buttonLook(MemoriesColor.rivalryButtonColor, MomentColors.rivalryButtonBack),
};

/** Another game, or none. */
export const MemoriesAnswers = observer(function MemoriesAnswers({
  memory,
  title = loc('memories_cta_text'),
  textColor,
}: MemoriesAnswersProps) {
  const { decline, playAgain } = useAnswers(memory);
  const layout = memoriesLayout();
  const look = looks[memory.isNostalgic ? 'nostalgic' : 'rivalry'];
  return (
    <View style={styles.buttons}>
      <AnimatedElement name="buttonMain">
        <StandardGradientButton
          height={layout.buttonHeight}
          minWidth={235}
          shadowHeight={5}
          paddingHorizontal={24}
          buttonStyle={look}
          onPress={playAgain}
        >
          <FittingText numberOfLines={1} style={[layout.buttonText, { color: textColor ?? look.fontColor }]}>
            {title}
          </FittingText>
        </StandardGradientButton>
      </AnimatedElement>
      <AnimatedElement name="buttonNotNow">
        <BetterTouchableOpacity accessibilityRole="button" onPress={() => void decline()} style={styles.link}>
          <FittingText numberOfLines={1} style={layout.linkText}>
            {loc('react_ux_dialog_close_button')}
          </FittingText>
        </BetterTouchableOpacity>
      </AnimatedElement>
    </View>
  );
});

/** Either answer is the end of the memory, but for a game that could not be made. */
function useAnswers(memory: MemoriesModel) {
  const memoriesStore = DependencyContainer.get(DomainStoreTypes.Memories);
  const userGameUIStore = DependencyContainer.get(ScreenStoreTypes.UserGame);
  const loggingService = DependencyContainer.get(ServiceTypes.Logging);
  const controller = useDialogController();
  // A ref changes at once, without waiting for a render, so a second press right after the first
  // already sees it. While a game is being made, declining is ignored too.
  const isBusy = useRef(false);

  // The dismissal is awaited first, so the memory is not consumed while its dialog is still
  // closing. Without a controller that step is skipped and the memory is consumed all the same.
  const dismissAndConsumeMemory = async (word: string) => {
    GameListTaxonomy.trackMemoriesCellHiddenFromGameList(memory, word);
    await controller?.dismiss();
    await memoriesStore.consumeMemories(memory);
  };
  const decline = async () => {
    if (isBusy.current) return;
    // Not reset in this handler: once the player has declined, no further answer counts.
    isBusy.current = true;
    GameListTaxonomy.trackMemoriesDialogClicked(memory, 'no');
    await dismissAndConsumeMemory('not_now');
  };
  const playAgain = async () => {
    if (isBusy.current) return;
    isBusy.current = true;
    GameListTaxonomy.trackMemoriesDialogClicked(memory, 'yes');
    try {
      const { Memories: createType } = GameCreateType;
      const game = await userGameUIStore.startCreateGameFlow({ createType, opponentId: memory.user_id });
      // A flow that ends without a game leaves the dialog and the memory in place, so the player
      // can answer again.
      if (game) {
        // Not awaited, so the dialog closes without waiting for the link.
        void memoriesStore.generateShareableLink(game.id);
        await dismissAndConsumeMemory('game_created');
      }
    } catch (error) {
      loggingService.error('Failed to create a game with gameType: memories', error);
    } finally {
      // Runs after a failure and after a flow without a game too. Otherwise the button, the link
      // and back would all stay dead in a dialog that is still open.
      isBusy.current = false;
    }
  };
  // Back does the same as the link, busy flag included. Returning true reports the press as
  // handled.
  useHardwareBack(() => {
    void decline();
    return true;
  });
  return { decline, playAgain };
}
