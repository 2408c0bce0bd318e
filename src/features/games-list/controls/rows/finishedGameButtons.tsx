import { observer } from 'mobx-react-lite';
import type { StyleProp, ViewStyle } from 'react-native';
import { Images } from '@/assets/images';
import type { Picture } from '@/assets/Picture';
import { GameCreateType } from '@/core/bridge/GameCreateType';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import type { GameModel } from '@/features/games';
import { StandardSecondaryButton } from '@/ui/buttons/StandardSecondaryButton';
import { ImageButton } from '@/ui/controls/ImageButton';
import { actionOn } from '../../models/spokenGame';
import { GameListTaxonomy } from '../../GameListTaxonomy';
import '../../texts/gamesListTexts';
import { useListWidth } from '../ListWidth';

interface ActionButtonProps {
  game: GameModel;
  style?: StyleProp<ViewStyle>;
}

interface LooksProps {
  game: GameModel;
  title: string;
  /** The width of the list from which on there is room for the word. */
  roomForWord: number;
  normal: Picture;
  pressed: Picture;
  style: StyleProp<ViewStyle>;
  onPress: () => unknown;
}

/** On phones two buttons with words leave nothing for how the game has ended. */
const kRoomForTwoWords = 430;
/** Beside one button with a word they can be read from here on. */
const kRoomForOneWord = 350;
/** The buttons are lower than what a finger needs. */
const kSlop = { top: 8, bottom: 8, left: 2, right: 2 };
const imageStyle = { width: 40, height: 28 };

/** Says what it does in a word, or with a picture alone. */
const ActionButton = observer(function ActionButton(props: LooksProps) {
  const { game, title, roomForWord, normal, pressed, style, onPress } = props;
  const { uxcEnabled } = DependencyContainer.get(ScreenStoreTypes.GameList);
  const hasRoom = useListWidth() >= roomForWord;
  if (uxcEnabled && hasRoom) {
    return (
      <StandardSecondaryButton
        buttonSize="small"
        accessibilityLabel={actionOn(title, game)}
        hitSlop={kSlop}
        onPress={onPress}
      >
        {title}
      </StandardSecondaryButton>
    );
  }
  const look = { normal, pressed, imageStyle, style };
  return <ImageButton {...look} accessibilityLabel={actionOn(title, game)} hitSlop={kSlop} onPress={onPress} />;
});

/** Takes a finished game off the list. */
export const DeleteGameButton = observer(function DeleteGameButton({
  game,
  onPress,
  style,
}: ActionButtonProps & { onPress?: () => void }) {
  const gameStore = DependencyContainer.get(DomainStoreTypes.Game);
  const onDeletePressed = () => {
    gameStore.hideGame(game);
    onPress?.();
  };
  return (
    <ActionButton
      game={game}
      title={loc('uibutton_delete_button_title')}
      roomForWord={kRoomForTwoWords}
      normal={Images.button_delete_off}
      pressed={Images.button_delete_on}
      style={style}
      onPress={onDeletePressed}
    />
  );
});

/** Asks the same opponent for another game. What makes it may come after home: a press waits for that. */
export const RematchButton = observer(function RematchButton({
  game,
  createType = GameCreateType.RematchGamesList,
  hasNeighbour = false,
  style,
}: ActionButtonProps & { createType?: GameCreateType; hasNeighbour?: boolean }) {
  if (!game.isRematchAvailable) return null;
  const onRematchPressed = async () => {
    GameListTaxonomy.trackRematchPress();
    await DependencyContainer.get(DomainStoreTypes.AppLifeCycle).whenColdLaunched;
    await DependencyContainer.find(ScreenStoreTypes.UserGame)?.startRematchFlow(game, createType);
  };
  return (
    <ActionButton
      game={game}
      title={loc('uibutton_rematch_button_title')}
      roomForWord={hasNeighbour ? kRoomForTwoWords : kRoomForOneWord}
      normal={Images.button_rematch_off}
      pressed={Images.button_rematch_on}
      style={style}
      onPress={onRematchPressed}
    />
  );
});
