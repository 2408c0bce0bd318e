import type { ImageURISource } from 'react-native';
import { isSecureAddress } from '@/core/build/isSecureAddress';
import { DomainStoreTypes, inject } from '@/core/container';
import type { CoinProductModel } from '@/features/economy';
import { getDeviceScaleFactor } from '@/ui/pictures/pictureSizes';
import { optimizeRemoteImageUriScale } from '@/ui/pictures/remoteSources';
import type { EventTypeImageName, MinigameEventStaticImageName, MinigameEventType } from '../models/minigameNames';

const noImage: ImageURISource = { uri: '' };
const sources = new Map<string, ImageURISource>();

/** One object an address, so that a board full of tiles builds each once. */
function sourceOf(uri: string): ImageURISource {
  let source = sources.get(uri);
  if (!source) sources.set(uri, (source = { uri }));
  return source;
}

const below = (base: string, name: string): ImageURISource => {
  if (!isSecureAddress(base)) return noImage;
  return sourceOf(name.endsWith('.json') ? base + name : `${base}${name}@${getDeviceScaleFactor()}x.webp`);
};
const ofProduct = (product: CoinProductModel | undefined): ImageURISource => {
  const address = product?.imageSource;
  return isSecureAddress(address) ? sourceOf(optimizeRemoteImageUriScale(address)) : noImage;
};

/** Where the pictures of events lie. Without one the address is empty. */
export class EventPictures {
  constructor(private readonly minigameEventsStore = inject(DomainStoreTypes.MinigameEvents)) {}

  readonly ofAllEvents = (name: MinigameEventStaticImageName): ImageURISource =>
    below(this.minigameEventsStore.getStaticAssetUrl(), name);
  readonly ofKind = (eventType: MinigameEventType, name: EventTypeImageName | (string & {})): ImageURISource =>
    below(this.minigameEventsStore.getConfigByType(eventType).assetBaseUrl, name);
  /** `WordHunt|logo`. */
  readonly ofKey = (key: string): ImageURISource => {
    const [eventType, name, ...rest] = key.split('|');
    return eventType && name && rest.length === 0 ? this.ofKind(eventType as MinigameEventType, name) : noImage;
  };

  /** What fills the meter, and what a full one gives. */
  readonly ofPoint = (challengeId: number): ImageURISource =>
    ofProduct(this.minigameEventsStore.getEventPointCoinProduct(challengeId));
  readonly ofResource = (challengeId: number): ImageURISource =>
    ofProduct(this.minigameEventsStore.getResourceCoinProduct(challengeId));
}
