import { simulatedDevice } from './simulatedDevice';

/** How long it takes on this device: the panel can have animations and the bot's thinking go faster. */
export const inPace = (milliseconds: number): number => milliseconds / simulatedDevice.settings.pace;

/** The same for what moves by style sheets, from its first frame on. */
export function paceStyleSheets(): void {
  const hurry = ({ target }: Event) => {
    const { pace } = simulatedDevice.settings;
    if (pace !== 1) for (const animation of (target as Element).getAnimations()) animation.playbackRate = pace;
  };
  for (const beginning of ['animationstart', 'transitionrun']) document.addEventListener(beginning, hurry, true);
}
