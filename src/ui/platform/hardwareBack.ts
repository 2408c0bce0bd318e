import { BackHandler } from 'react-native';

/** Answers true when it has taken the press. */
export type BackListener = () => boolean;

/** What lies above a screen: its listeners are asked before those of everything below it. */
export class BackLayer {
  readonly listeners: BackListener[] = [];

  /** `blocks`: presses that no listener of this layer takes end here instead of reaching what lies below. */
  constructor(readonly blocks: boolean) {}
}

/** The screens themselves, below every dialog. */
export const screenLayer = new BackLayer(false);

const layers = [screenLayer];
let subscription: { remove(): void } | undefined;

/** Whether a listener has taken the press. In each layer the listener added last is asked first. */
const pressBack = (): boolean => {
  for (const layer of layers.toReversed()) {
    if (layer.listeners.toReversed().some(listener => listener())) return true;
    if (layer.blocks) return true;
  }
  return false;
};

/** The platform asks its newest listener first, so ours moves to the end: the navigator's own must not overtake a dialog. */
const subscribe = () => {
  subscription?.remove();
  const isNeeded = layers.length > 1 || screenLayer.listeners.length > 0;
  subscription = isNeeded ? BackHandler.addEventListener('hardwareBackPress', pressBack) : undefined;
};

const addTo = <T>(list: T[], item: T) => {
  list.push(item);
  subscribe();
  return () => {
    const index = list.lastIndexOf(item);
    if (index < 0) return;
    list.splice(index, 1);
    subscribe();
  };
};

/** Puts a layer above all others; answers the function that takes it away. */
export const openBackLayer = (layer: BackLayer): (() => void) => addTo(layers, layer);

/** Listens to the hardware back button until the function it answers is called. */
export const addBackListener = (listener: BackListener, layer: BackLayer = screenLayer): (() => void) =>
  addTo(layer.listeners, listener);
