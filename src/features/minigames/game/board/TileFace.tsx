/*
 * Picks the pictures for one tile from its state and, being an observer, follows changes of that
 * state. A hidden tile shows only its back. An open letter in a word hunt is a letter tile with
 * text on it; any other open tile is an empty one with a pair's picture, a penalty or nothing on
 * top. The addresses come from the event itself, from its type or, for pairs, from the tile set.
 */
import { observer } from 'mobx-react-lite';
import {
  type ImageSourcePropType,
  type ImageStyle,
  type ImageURISource,
  type StyleProp,
  StyleSheet,
  Text,
  View,
} from 'react-native';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { FastImageWithFallback } from '@/ui/pictures/FastImageWithFallback';
import { RemoteImage } from '@/ui/pictures/RemoteImage';
import { StyleCache } from '@/ui/theme/StyleCache';
import { FontNames, MainColors, tileProportions } from '@/ui/theme/tokens';
import type { MinigameEvent } from '../../models/MinigameEvent';
import { EventTypeImageName, MinigameEventImageName } from '../../models/minigameNames';
import type { MinigameBoardTile } from './MinigameBoardTile';
import type { MinigameEventsGameModel } from './MinigameEventsGameModel';
import { pairTileNameOf } from './pairTileNameOf';
import { kTileBottomPaddingPercentage } from './tileTimings';

interface TileFaceProps {
  tile: MinigameBoardTile;
  game: MinigameEventsGameModel;
  event: MinigameEvent;
  /**
   * Without the gap between tiles: MinigameUITile passes 57 for a tile of 60.
   */
  size: number;
}

const { minigame_back_tile, minigame_empty_tile } = MinigameEventImageName;
const { minigame_tile_letter_found, tile_letter, tile_penalty } = EventTypeImageName;

/** What can be seen of a tile: its back, or what lay beneath. */
export const TileFace = observer(function TileFace({ event, game, size, tile }: TileFaceProps) {
  const { getMinigameEventTypeImageSource } = DependencyContainer.get(ScreenStoreTypes.MinigameEvents);
  const { getTilesetImageURL } = DependencyContainer.get(DomainStoreTypes.CustomTiles);
  const styles = styleCache.getOrCreateStyle(size);
  const ofKind = (name: string) => getMinigameEventTypeImageSource(event.eventType, name);
  // The event's own picture wins; the one of its type steps in where the event has none under that
  // name.
  const ofEvent = (name: MinigameEventImageName) => event.getAssetSourceByKey(name) ?? ofKind(name);
  const { flipped, index, letter, sparkType } = tile;

  if (!flipped)
    return <Picture source={ofEvent(minigame_back_tile)} fallback={ofKind(minigame_back_tile)} style={styles.tile} />;
  if (letter && game.isWordHunt) {
    // One found word is enough, even if the tile also belongs to words that are still open.
    const isFound = game.getTileWordAssociations(index)?.some(({ word }) => word in game.wordsFound);
    return (
      <>
        <Picture source={ofKind(isFound ? minigame_tile_letter_found : tile_letter)} style={styles.tile} />
        <Text allowFontScaling={false} style={styles.letter}>
          {letter.toUpperCase()}
        </Text>
      </>
    );
  }
  // The letter is asked for first, so a tile with both a letter and a spark shows the letter. In a
  // word hunt only open tiles without a letter come this far.
  const content = letter ? (
    <RemoteImage uri={getTilesetImageURL(pairTileNameOf(game, tile))} resizeMode="contain" style={styles.pair} />
  ) : (
    sparkType && <Picture source={ofKind(tile_penalty)} style={styles.spark} />
  );
  return (
    <View style={styles.place}>
      <Picture source={ofEvent(minigame_empty_tile)} fallback={ofKind(minigame_empty_tile)} style={styles.place} />
      {content}
    </View>
  );
});

interface PictureProps {
  source: ImageURISource;
  /** Where the event lacks the picture. */
  fallback?: ImageSourcePropType;
  style: StyleProp<ImageStyle>;
}

const Picture = ({ fallback, source, style }: PictureProps) => {
  const loggingService = DependencyContainer.get(ServiceTypes.Logging);
  if (!source.uri) return null;
  // The key makes another address mount a new image, so no loading or failed state of the previous
  // one carries over.
  return (
    <FastImageWithFallback
      key={source.uri}
      source={source}
      fallbackSource={fallback ?? source}
      onError={() => loggingService.warn('MinigameUITile', `Tile Image failed to load: ${source.uri}`)}
      resizeMode="stretch"
      style={style}
    />
  );
};

/**
 * Share of the size that is added to the height: a tile of 57 is drawn 62.7 high and reaches below
 * its own square.
 */
const kBack = 0.1;

/**
 * A spark leaves 0.03 of the size free on each side of its 0.94: at a size of 50 that is 1.5, 47
 * and 1.5.
 */
const styleCache = new StyleCache((size: number) =>
  StyleSheet.create({
    /** A tile's back shows below it. */
    tile: { position: 'absolute', top: 0, left: 0, width: size, height: size * (1 + kBack) },
    place: { position: 'absolute', top: 0, left: 0, width: size, height: size },
    spark: { position: 'absolute', top: size * 0.03, left: size * 0.03, width: size * 0.94, height: size * 0.94 },
    pair: {
      position: 'absolute',
      top: size * (0.06 - kTileBottomPaddingPercentage),
      left: size * 0.03,
      width: size * 0.94,
      height: size * 0.94 * (1 + tileProportions.back),
    },
    letter: {
      width: size,
      lineHeight: size * 0.98,
      fontFamily: FontNames.tile,
      fontSize: size * 0.68,
      textAlign: 'center',
      color: MainColors.tileLetter,
    },
  }),
);
