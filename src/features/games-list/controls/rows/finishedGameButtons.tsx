import { observer } from 'mobx-react-lite';
import type { StyleProp, ViewStyle } from 'react-native';
import { Images } from '@/assets/images';
import type { Picture } from '@/assets/Picture';
import { GameCreateType } from '@/core/bridge/GameCreateType';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { ScreenSize } from '@/core/device/ScreenSize';
import { loc } from '@/core/text/loc';
import type { GameModel } from '@/features/games';
import { StandardSecondaryButton } from '@/ui/buttons/StandardSecondaryButton';
import { ImageButton } from '@/ui/controls/ImageButton';
import { useDependency } from '@/ui/hooks/useDependency';
import { GameListTaxonomy } from '../../GameListTaxonomy';
import '../../texts/gamesListTexts';

interface ActionButtonProps {
  game: GameModel;
  style?: StyleProp<ViewStyle>;
}

interface LooksProps {
  title: string;
  /** There is room for the word. */
  isWide?: boolean;
  normal: Picture;
  pressed: Picture;
  style: StyleProp<ViewStyle>;
  onPress: () => void;
}

/** On phones two buttons with words leave nothing for how the game has ended. */
const kRoomForTwoWords = 430;
const imageStyle = { width: 40, height: 28 };

/** Says what it does in a word, or with a picture alone. */
const ActionButton = observer(function ActionButton(props: LooksProps) {
  const { title, isWide = true, normal, pressed, style, onPress } = props;
  const { uxcEnabled } = useDependency(ScreenStoreTypes.GameList);
  if (uxcEnabled && isWide) {
    return (
      <StandardSecondaryButton buttonSize="small" onPress={onPress}>
        {title}
      </StandardSecondaryButton>
    );
  }
  const look = { normal, pressed, imageStyle, style };
  return <ImageButton {...look} accessibilityLabel={title} onPress={onPress} />;
});

/** Takes a finished game off the list. */
export const DeleteGameButton = observer(function DeleteGameButton({
  game,
  onPress,
  style,
}: ActionButtonProps & { onPress?: () => void }) {
  const gameStore = useDependency(DomainStoreTypes.Game);
  const onDeletePressed = () => {
    gameStore.hideGame(game);
    onPress?.();
  };
  return (
    <ActionButton
      title={loc('uibutton_delete_button_title')}
      isWide={ScreenSize.windowWidth() >= kRoomForTwoWords}
      normal={Images.button_delete_off}
      pressed={Images.button_delete_on}
      style={style}
      onPress={onDeletePressed}
    />
  );
});

/** Asks the same opponent for another game. It shows once games can be made. */
export const RematchButton = observer(function RematchButton({
  game,
  createType = GameCreateType.RematchGamesList,
  style,
}: ActionButtonProps & { createType?: GameCreateType }) {
  const rematches = DependencyContainer.find(ScreenStoreTypes.UserGame);
  if (!rematches || !game.isRematchAvailable) return null;
  const onRematchPressed = () => {
    GameListTaxonomy.trackRematchPress();
    void rematches.startRematchFlow(game, createType);
  };
  return (
    <ActionButton
      title={loc('uibutton_rematch_button_title')}
      normal={Images.button_rematch_off}
      pressed={Images.button_rematch_on}
      style={style}
      onPress={onRematchPressed}
    />
  );
});
