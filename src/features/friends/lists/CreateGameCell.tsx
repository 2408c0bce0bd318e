/*
 * Draws a row that reports the press to the analytics and then opens the screen for creating a
 * game.
 */
import { observer } from 'mobx-react-lite';
import type { StyleProp, ViewStyle } from 'react-native';
import { Images } from '@/assets/images';
import { DependencyContainer, ScreenStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { SocialTaxonomy } from '@/features/discover';
import { GenericSelectableCell } from '@/ui/controls/GenericSelectableCell';
import '../texts/friendsTexts';

/**
 * `style` lets the place that shows the row shape it, as the list of sections does by rounding the
 * lower corners.
 */
interface CreateGameCellProps {
  readonly includeDivider?: boolean;
  readonly style?: StyleProp<ViewStyle>;
}

/** Leads to all ways to play. */
export const CreateGameCell = observer(function CreateGameCell({ includeDivider = false, style }: CreateGameCellProps) {
  const createGameStore = DependencyContainer.get(ScreenStoreTypes.CreateGame);
  // The click is reported before the navigation starts, so it counts even if that fails.
  const open = () => {
    SocialTaxonomy.trackCreateGameCellClicked();
    void createGameStore.navigateToCreateGameScreen();
  };
  return (
    <GenericSelectableCell
      image={Images.icon_create_friends}
      title={loc('create_start_game')}
      subtitle={loc('friends_list_view_create_subtitle')}
      includeDivider={includeDivider}
      style={style}
      onPress={open}
    />
  );
});
