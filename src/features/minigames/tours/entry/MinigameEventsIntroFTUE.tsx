/*
 * Shows the slides that explain a kind of minigame, either on the way into a first event or when
 * asked for as information. `isForcedFTUE` decides between the two: it changes the button's text,
 * is passed on to the overlay as `forceFlow`, and turns the tracking on. `slidesOf` builds three
 * slides from the event's products, images and texts. The result is set to true by the button
 * alone, so a caller can tell going on from closing.
 */
import { observer } from 'mobx-react-lite';
import { Fragment } from 'react';
import { StyleSheet } from 'react-native';
import { Taxonomy } from '@/core/analytics/Taxonomy';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { afterNumber } from '@/core/text/afterNumber';
import { loc } from '@/core/text/loc';
import { sprintf } from '@/core/text/sprintf';
import { useDialogController } from '@/ui/dialog/stack/DialogContext';
import { useMountEffect } from '@/ui/hooks/useMountEffect';
import { OverlayPaginatedSlides } from '@/ui/overlay/slides/OverlayPaginatedSlides';
import { StandardOverlay } from '@/ui/overlay/standard/StandardOverlay';
import { EventPicture } from '../../event/EventPicture';
import type { MinigameEvent } from '../../models/MinigameEvent';
import { EventTypeImageName, MinigameEventImageName } from '../../models/minigameNames';
import { MinigameEventsTaxonomy } from '../../taxonomy/MinigameEventsTaxonomy';
import { withIcons } from '../withIcons';
import '../texts/minigameTourTexts';

interface MinigameEventsIntroFTUEProps {
  minigameEvent: MinigameEvent;
  /** On the way into a first event: the player leaves through the button only. */
  isForcedFTUE: boolean;
}

const kTag = 'MinigameEventsIntroFTUE';
/**
 * Serves both as the picture's style and as the height of the slides' content, so the two stay
 * equal.
 */
const kPicture = { width: 240, height: 163 };

/** How a kind of minigame is played, and what it takes. Its result is true when the player goes on. */
export const MinigameEventsIntroFTUE = observer(function MinigameEventsIntroFTUE({
  isForcedFTUE,
  minigameEvent: event,
}: MinigameEventsIntroFTUEProps) {
  const controller = useDialogController();
  const screens = DependencyContainer.get(ScreenStoreTypes.MinigameEvents);
  const { eventType } = event;
  // Counts the forced showing only; opened as information, the same handlers run and track
  // nothing.
  const track = (kingdom: string) => {
    if (isForcedFTUE)
      MinigameEventsTaxonomy.trackEventIntroPlayNow(eventType, kingdom, event.eventIdAndStageForTaxonomy);
  };
  // View is sent once on mount and dismiss on unmount, so the pair is complete whichever way the
  // overlay goes.
  useMountEffect(() => {
    track(Taxonomy.view);
    return () => track(Taxonomy.dismiss);
  });

  return (
    <StandardOverlay
      subtitle={loc('minigame_events_intro_ftue_subtitle')}
      title={event.localizedThemeName || screens.eventDescription(eventType)}
      middleContent={
        <OverlayPaginatedSlides
          slides={slidesOf(event)}
          contentHeight={kPicture.height}
          onIndexChanged={() => track(Taxonomy.click)}
        />
      }
      forceFlow={isForcedFTUE}
      buttonText={loc(isForcedFTUE ? 'minigame_events_intro_ftue_cta_ftue' : 'minigame_events_intro_ftue_cta_info')}
      onPress={() => controller?.setResult(true)}
      onClosePress={() => track(Taxonomy.click)}
    />
  );
});

/** What the board asks for comes first, and how players get it last. */
function slidesOf(event: MinigameEvent) {
  const events = DependencyContainer.get(DomainStoreTypes.MinigameEvents);
  const screens = DependencyContainer.get(ScreenStoreTypes.MinigameEvents);
  const { challengeId, eventType, isWordFlip } = event;
  // Two products are named on the slides: the points that players collect, and the resource that
  // the board takes. Either may be undefined; its name is then left empty in the text.
  const point = events.getEventPointCoinProduct(challengeId);
  const resource = events.getResourceCoinProduct(challengeId);
  const flip = screens.getResourceImageSource(challengeId);
  // The key is a common prefix with the slide's number at its end, so a new number needs an image
  // under that name for the event's type.
  const ofKind = (number: number) => {
    const name = `${EventTypeImageName.minigame_ftue_}${number}`;
    return screens.getMinigameEventTypeImageSource(eventType, name);
  };
  // Returns a function that renders the picture, not an element. The event's own image wins when
  // there is one; null or undefined gives the image of its kind, which is also the fallback.
  const picture = (number: number, own?: ReturnType<typeof event.getAssetSourceByKey>) => () => (
    <EventPicture source={own ?? ofKind(number)} fallback={ofKind(number)} style={styles.picture} />
  );
  // Word flip uses the plain key and the others a longer one: number 2 gives
  // `minigame_events_intro_ftue_description_2` or
  // `minigame_events_memory_match_intro_ftue_description_2`. A new slide that uses this needs both
  // texts.
  const textOf = (number: number) =>
    loc(`minigame_events_${isWordFlip ? '' : 'memory_match_'}intro_ftue_description_${number}`);
  /** With the name of what the text is about, and with its sign. */
  const about = (text: string, name: string | undefined, icon: typeof flip) =>
    withIcons(sprintf(text, afterNumber(name ?? '')), icon, kTag);
  // The numbers belong to the images and texts, not to the order: they are shown as 2, 3, 1. Slide
  // 3 may carry the event's own picture, though not for word flip. Slide 1 shares its texts
  // between the kinds and puts two of them together, one about points and one about the resource.
  return [
    { content: picture(2), slideBodyText: about(textOf(2), resource?.localizedProductNameSingular, flip) },
    {
      content: picture(3, isWordFlip ? null : event.getAssetSourceByKey(MinigameEventImageName.minigame_ftue_3)),
      slideBodyText: textOf(3),
    },
    {
      content: picture(1),
      slideBodyText: (
        <Fragment>
          {about(
            loc('minigame_events_intro_ftue_description_1'),
            point?.localizedProductName,
            screens.getEventPointImageSource(challengeId),
          )}
          {about(loc('minigame_events_intro_ftue_description_1_2'), resource?.localizedProductName, flip)}
        </Fragment>
      ),
    },
  ];
}

const styles = StyleSheet.create({ picture: kPicture });
