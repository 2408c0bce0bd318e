import { Image } from 'react-native';
import { DependencyContainer, ScreenStoreTypes } from '@/core/container';
import type { MinigameEvent } from '../../models/MinigameEvent';
import { EventTypeImageName, MinigameEventImageName } from '../../models/minigameNames';

/** The first tiles need not wait for their faces. */
export function preloadBoardTileImages(event: MinigameEvent): void {
  const { getMinigameEventTypeImageSource } = DependencyContainer.get(ScreenStoreTypes.MinigameEvents);
  const { minigame_tile_letter_found, tile_letter, tile_penalty } = EventTypeImageName;
  const { minigame_back_tile, minigame_empty_tile } = MinigameEventImageName;
  const sources = [
    ...(event.isWordFlip ? [tile_letter, tile_penalty, minigame_tile_letter_found] : []).map(name =>
      getMinigameEventTypeImageSource(event.eventType, name),
    ),
    ...[minigame_empty_tile, minigame_back_tile].map(name => event.getAssetSourceByKey(name)),
  ];
  for (const source of sources) if (source?.uri) Image.prefetch(source.uri).catch(() => {});
}
