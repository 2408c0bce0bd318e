/*
 * Puts a board's dialogs on screen through the shared dialog store. The helpers pass their props
 * straight into one component and return what the store's `show` gives back, so a caller can
 * follow the dialog from there. Only the one for a failed stage builds its content here, choosing
 * title, message and picture by the kind of event before it opens.
 */
import { Image, StyleSheet } from 'react-native';
import { DependencyContainer, ScreenStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { sprintf } from '@/core/text/sprintf';
import { StandardDialog } from '@/ui/dialog/standard/StandardDialog';
import { getFastImageSourceWithWebCacheControl } from '@/ui/pictures/remoteSources';
import type { MinigameEvent } from '../../models/MinigameEvent';
import { MinigameEventStaticImageName } from '../../models/minigameNames';
import { MinigameOutOfResourcesNavigationSource } from '../../taxonomy/words';
import '../texts/minigameBoardTexts';
import { resourceNameOf } from './resourceNameOf';
import {
  MemoryMatchPreGameTilesDialog,
  type MemoryMatchPreGameTilesDialogProps,
} from './MemoryMatchPreGameTilesDialog';
import { MinigameEventsOutOfResourceDialog } from './MinigameEventsOutOfResourceDialog';
import { MinigameUILastChanceDialog, type MinigameUILastChanceDialogProps } from './MinigameUILastChanceDialog';
import { MinigameUIWinDialog, type MinigameUIWinDialogProps } from './MinigameUIWinDialog';

/**
 * Looked up at the moment of showing, so importing this module asks nothing of the container.
 */
const dialogs = () => DependencyContainer.get(ScreenStoreTypes.Dialog);

export const showWinDialog = (props: MinigameUIWinDialogProps) =>
  dialogs().show(() => <MinigameUIWinDialog {...props} />);

/** Its result says what the player has chosen; without one something else has closed it. */
export const showLastChance = (props: MinigameUILastChanceDialogProps) =>
  dialogs().show<'continue' | 'give up'>(() => <MinigameUILastChanceDialog {...props} />);

export const showPreGameTiles = (props: MemoryMatchPreGameTilesDialogProps) =>
  dialogs().show(() => <MemoryMatchPreGameTilesDialog {...props} />);

export const showOutOfResources = (minigameEvent: MinigameEvent) =>
  dialogs().show(() => (
    <MinigameEventsOutOfResourceDialog
      minigameEvent={minigameEvent}
      navigationSource={MinigameOutOfResourcesNavigationSource.board}
      preventNavigation
      showEarnMethods
    />
  ));

const { flips, heart_empty_large } = MinigameEventStaticImageName;

/** The board was given up. Its result is true when the player has pressed the button. */
export function showFailedStage(event: MinigameEvent, stage: number) {
  // This one flag picks title, message and picture, which have to agree with each other.
  const isHunt = event.isWordFlip;
  const { getMinigameEventStaticImageSource } = DependencyContainer.get(ScreenStoreTypes.MinigameEvents);
  const title = loc(
    isHunt ? 'minigame_events_last_chance_level_x_failed' : 'minigame_events_last_chance_level_x_failed_memory_match',
  );
  // The text for pairs is filled in order, first the cost of a stage and then the resource's name.
  // The text for hidden words takes no values.
  const message = isHunt
    ? loc('minigame_events_last_chance_new_board')
    : sprintf(loc('minigame_events_last_chance_new_pairs'), event.memoryMatchStageEntryCost, resourceNameOf(event));
  const picture = getFastImageSourceWithWebCacheControl(
    getMinigameEventStaticImageSource(isHunt ? heart_empty_large : flips),
  );
  // `stage` counts from zero and the title from one, so stage 2 is shown as 3. The button's
  // handler may name `dialog` although it is still being assigned here, because it runs on a
  // press, after `show` has returned.
  const dialog = dialogs().show<boolean>(() => (
    <StandardDialog
      debugBreadcrumbName="MinigameEventsFailedStageDialog"
      topOverflowContent={<Image source={picture} resizeMode="contain" style={styles.picture} />}
      topOverflowContentHeight={96}
      title={sprintf(title, stage + 1)}
      message={message}
      buttonText={loc('minigame_events_last_chance_ok')}
      onPress={() => dialog.setResult(true)}
    />
  ));
  // The dialog itself goes back, and `setResult(true)` is called on that same object.
  return dialog;
}

const styles = StyleSheet.create({ picture: { width: 96, height: 96 } });
