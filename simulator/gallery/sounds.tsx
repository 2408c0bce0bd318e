/*
 * Offers a button for each sound in the Sound table, and a pair that starts and stops one sound as
 * a loop. All presses go to a single service that lives as long as the page.
 */
import { useState } from 'react';
import { DependencyContainer, ServiceTypes } from '@/core/container';
import { Sound } from '@/core/sound/Sound';
import { SoundService } from '@/core/sound/SoundService';
import { StandardPrimaryButton } from '@/ui/buttons/StandardPrimaryButton';
import { StandardSecondaryButton } from '@/ui/buttons/StandardSecondaryButton';
import { States } from './frame/States';

export default function Sounds() {
  // The initializer function makes the service on the first render only. Called directly in the
  // body, the constructor would run on each render, and a loop might be stopped on another
  // instance than the one that started it.
  const [service] = useState(() => new SoundService(DependencyContainer.get(ServiceTypes.Logging)));
  return (
    <>
      <States title="Once">
        {Object.values(Sound).map(name => (
          <StandardSecondaryButton
            key={name}
            buttonSize="small"
            disableUpperCasing
            onPress={() => service.playSound(name)}
          >
            {name}
          </StandardSecondaryButton>
        ))}
      </States>
      <States title="Over and over">
        <StandardPrimaryButton buttonSize="medium" onPress={() => service.playLoop(Sound.MysteryBoxAmbient)}>
          MysteryBoxAmbient
        </StandardPrimaryButton>
        <StandardSecondaryButton buttonSize="medium" onPress={() => service.stopLoop(Sound.MysteryBoxAmbient)}>
          Stop
        </StandardSecondaryButton>
      </States>
    </>
  );
}
