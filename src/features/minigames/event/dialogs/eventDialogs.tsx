import { observer } from 'mobx-react-lite';
import { StyleSheet } from 'react-native';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { Taxonomy } from '@/core/analytics/Taxonomy';
import { loc } from '@/core/text/loc';
import { sprintf } from '@/core/text/sprintf';
import { ErrorDialog } from '@/ui/dialog/error/ErrorDialog';
import { StandardDialog } from '@/ui/dialog/standard/StandardDialog';
import { useDialogController } from '@/ui/dialog/stack/DialogContext';
import { useMountEffect } from '@/ui/hooks/useMountEffect';
import { useHardwareBack } from '@/ui/platform/BackButtonInterceptor';
import type { MinigameEvent } from '../../models/MinigameEvent';
import { EventTypeImageName, MinigameEventImageName } from '../../models/minigameNames';
import { MinigameEventsTaxonomy } from '../../taxonomy/MinigameEventsTaxonomy';
import { EventPicture } from '../EventPicture';
import { EndDialogResult } from '../stores/EventEnd';
import { kGoOn } from '../stores/EventEntry';
import '../texts/minigameEventTexts';

const { end_of_event_middle_content, start_of_event_middle_content } = MinigameEventImageName;

/** The player has heard of the event and goes on with something else. */
const kLater = 2;

const dialogs = () => DependencyContainer.get(ScreenStoreTypes.Dialog);

interface StartDialogProps {
  minigameEvent: MinigameEvent;
  /** The player has never been in an event: the dialog has two ways on and no other way out. */
  isForcedFTUE: boolean;
}

/** Over the dialog's upper edge. Where the event has none, that of its kind. */
const Art = observer(function Art({ event, name }: { event: MinigameEvent; name: MinigameEventImageName }) {
  const { getMinigameEventTypeImageSource } = DependencyContainer.get(ScreenStoreTypes.MinigameEvents);
  return (
    <EventPicture
      source={event.getAssetSourceByKey(name)}
      fallback={getMinigameEventTypeImageSource(event.eventType, EventTypeImageName.dialog_logo)}
      style={styles.picture}
    />
  );
});

/** Introduces an event. */
const MinigameEventsStartDialog = observer(function MinigameEventsStartDialog(props: StartDialogProps) {
  const { isForcedFTUE, minigameEvent: event } = props;
  const controller = useDialogController();
  const { eventDescription } = DependencyContainer.get(ScreenStoreTypes.MinigameEvents);
  const track = (kingdom: string) =>
    MinigameEventsTaxonomy.trackStartOfEventDialog(
      event.eventType,
      kingdom,
      true,
      event.resourceAmount,
      event.eventIdAndStageForTaxonomy,
    );
  useMountEffect(() => track(Taxonomy.view));
  const answer = (result: number) => () => {
    track(result === kGoOn ? Taxonomy.click : Taxonomy.dismiss);
    controller?.setResult(result);
  };
  // The dialog itself would ignore it where it has no close button.
  useHardwareBack(() => {
    if (!isForcedFTUE) return false;
    answer(kLater)();
    void controller?.dismiss();
    return true;
  });
  return (
    <StandardDialog
      debugBreadcrumbName="MinigameEventsStartDialog"
      topOverflowContent={<Art event={event} name={start_of_event_middle_content} />}
      title={sprintf(loc('minigame_events_start_title'), event.localizedThemeName || eventDescription(event.eventType))}
      message={loc(event.isWordFlip ? 'minigame_events_start_word_hunt' : 'minigame_events_start_memory_match')}
      buttonText={loc('minigame_events_start_go')}
      onPress={answer(kGoOn)}
      {...(isForcedFTUE && {
        secondaryButtonText: loc('minigame_events_start_later'),
        onPressSecondary: answer(kLater),
      })}
      forceFlow={isForcedFTUE}
      onClosePress={() => track(Taxonomy.dismiss)}
    />
  );
});

/** Answers `kGoOn` when the player wants to see the event. */
export const showStartDialog = (props: StartDialogProps) =>
  dialogs().show<number>(() => <MinigameEventsStartDialog {...props} />);

/** Stages that the player has finished, in words. */
function howFar({ currentStage, isComplete, stageGameIds: { length: all } }: MinigameEvent): string {
  if (isComplete) return sprintf(loc('minigame_events_end_complete'), all);
  return currentStage > 0
    ? sprintf(loc('minigame_events_end_stages'), currentStage, all)
    : loc('minigame_events_end_none');
}

/** Tells how far the player came in an event. */
const MinigameEventsEndDialog = observer(function MinigameEventsEndDialog({
  minigameEvent: event,
}: Pick<StartDialogProps, 'minigameEvent'>) {
  const controller = useDialogController();
  const { eventDescription, shouldShowMinigameStart } = DependencyContainer.get(ScreenStoreTypes.MinigameEvents);
  const collections = DependencyContainer.find(DomainStoreTypes.Collections);
  const hasCollection = collections?.getCollectionById(event.collectionsId ?? '')?.isActive === true;
  useMountEffect(() =>
    MinigameEventsTaxonomy.trackEndOfEventDialog(
      event.eventType,
      Taxonomy.view,
      event.isComplete,
      event.resourceAmount,
      event.eventIdAndStageForTaxonomy,
    ),
  );
  const { showCollections, showStartDialog: next } = EndDialogResult;
  return (
    <StandardDialog
      debugBreadcrumbName="MinigameEventsEndDialog"
      topOverflowContent={<Art event={event} name={end_of_event_middle_content} />}
      title={sprintf(loc('minigame_events_end_title'), event.localizedThemeName || eventDescription(event.eventType))}
      message={howFar(event)}
      buttonText={loc(shouldShowMinigameStart ? 'minigame_events_end_next' : 'minigame_events_end_ok')}
      onPress={() => controller?.setResult(shouldShowMinigameStart ? next : undefined)}
      {...(hasCollection && {
        secondaryButtonText: loc('minigame_events_end_collection'),
        onPressSecondary: () => controller?.setResult(showCollections),
      })}
    />
  );
});

/** Answers one of `EndDialogResult`, or nothing. */
export const showEndDialog = (props: Pick<StartDialogProps, 'minigameEvent'>) =>
  dialogs().show<string | undefined>(() => <MinigameEventsEndDialog {...props} />);

/** `isKnown` is false while nobody can say whether the coins are gone. */
export const showPurchaseFailed = (isKnown: boolean) =>
  dialogs().show(() => (
    <StandardDialog
      debugBreadcrumbName="MinigameEventsPurchaseFailed"
      title={loc('minigame_events_purchase_failed_title')}
      message={loc(isKnown ? 'minigame_events_purchase_refused' : 'minigame_events_purchase_unknown')}
      buttonText={loc('minigame_events_end_ok')}
    />
  ));

export const showEntryError = () => dialogs().show(() => <ErrorDialog loggingTag="MinigameEventsLandingScreen" />);

/** What was done on the board reaches nobody: it is another one now. */
export const showResyncError = () =>
  dialogs().show(() => (
    <StandardDialog
      debugBreadcrumbName="MinigameEventsResyncErrorDialog"
      title={loc('minigame_events_resync_title')}
      message={loc('minigame_events_resync')}
      buttonText={loc('minigame_events_end_ok')}
    />
  ));

const styles = StyleSheet.create({ picture: { width: 219, height: 130 } });
