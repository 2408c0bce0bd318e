/*
 * Shows one flash event with its message, progress and reward, and counts when the dialog is
 * viewed, pressed or times out. Its single button either starts play through the deep link store
 * or is a plain OK, depending on whether the event is completed or expired. As an observer it
 * renders again when the model changes, so an event that ends while the dialog is open switches
 * both text and button.
 */
import { observer } from 'mobx-react-lite';
import { useEffect, useEffectEvent } from 'react';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { EventInfoDialogProgressBar } from '@/features/challenges';
import { DeepLinkAction } from '@/shell/links/vocabulary/deepLinkNames';
import { DeepLinkScreen } from '@/shell/links/vocabulary/DeepLinkScreen';
import { useMountEffect } from '@/ui/hooks/useMountEffect';
import { EventInfoDialog } from '../EventInfoDialog';
import { FlashEventGradient } from '../featureColours';
import '../texts/eventTexts';
import type { FlashEventChallenge } from './FlashEventChallenge';
import { FlashEventsTaxonomy } from './FlashEventsTaxonomy';

/** Only duels count for some events. */
function play({ challengeModel }: FlashEventChallenge): void {
  // Both stores are looked up at the press, not when the module loads.
  const isDuel = DependencyContainer.get(DomainStoreTypes.FlashEvent).isFlashEventLightningDuel(challengeModel);
  void DependencyContainer.get(ScreenStoreTypes.DeepLink).handleParameters({
    qv_action: DeepLinkAction.Navigate,
    qv_screen: isDuel ? DeepLinkScreen.LightningDuel : DeepLinkScreen.GameboardOrCreateGame,
  });
}

/** What a flash event asks and gives. */
export const FlashEventInfoDialog = observer(function FlashEventInfoDialog({
  challenge,
}: {
  challenge: FlashEventChallenge;
}) {
  const { challengeModel, config, localizedData, logoImageSource, message, rewardImageSource } = challenge;
  const { isCompleted, isExpired } = challengeModel;
  // Undefined when none of the event's rewards is a mystery box.
  const box = DependencyContainer.get(ScreenStoreTypes.FlashEvent).getMysteryBoxRewardPackage(challenge);
  useMountEffect(() => FlashEventsTaxonomy.trackInfoDialogView(challengeModel));
  // An effect event sees the latest render's values without being a dependency, so a new challenge
  // object alone does not count a time-out again.
  const countEnd = useEffectEvent(() => {
    if (isExpired) FlashEventsTaxonomy.trackInfoDialogTimedOut(challengeModel);
  });
  // Runs on mount too, so opening the dialog on an event that has already expired counts as a
  // time-out at once.
  useEffect(() => countEnd(), [isExpired]);
  const canPlay = !isCompleted && !isExpired;
  const press = () => {
    // Counted for OK as well as for play.
    FlashEventsTaxonomy.trackInfoDialogClick(challengeModel);
    if (canPlay) play(challenge);
  };
  return (
    <EventInfoDialog
      colours={config.styles.background_gradient ?? FlashEventGradient}
      logoImage={logoImageSource}
      title={localizedData.title}
      message={isExpired ? loc('event_is_over') : message}
      progressBarElement={
        <EventInfoDialogProgressBar
          challenge={challenge}
          mysteryBoxPackage={box}
          rewardImageSource={rewardImageSource}
          secondaryRewardImageSource={tilePicture(config.feature_earned_tile?.tileset_id)}
        />
      }
      buttonText={loc(canPlay ? 'event_play' : 'dialog_ok')}
      onPress={press}
    />
  );
});

/** The tiles that an event gives beside its reward. */
function tilePicture(tilesetId: string | undefined) {
  // Without an id the store is not asked at all. A store that is not found or a tileset without an
  // address also ends in undefined, so no second picture is passed on.
  const uri = tilesetId && DependencyContainer.find(DomainStoreTypes.CustomTiles)?.getTilesetDooberURL(tilesetId);
  return uri ? { uri } : undefined;
}
