import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { Image, type ImageURISource, StyleSheet, Text, View, type StyleProp, type ViewStyle } from 'react-native';
import { Images } from '@/assets/images';
import { DependencyContainer, DomainStoreTypes, ServiceTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { kDefaultTilesetId } from '@/features/board';
import { useMountEffect } from '@/ui/hooks/useMountEffect';
import { StyleCache } from '@/ui/theme/StyleCache';
import { FontNames, MainColors } from '@/ui/theme/tokens';
import '../texts/tileTexts';

export interface TileLetterProps {
  letter?: string | undefined;
  /** Its points. */
  value?: number | undefined;
  /** It stands for any letter: its face is empty. */
  isBlank?: boolean | undefined;
  tileSize?: number | undefined;
  /** Without it the tile is a usual one. */
  customTilesetId?: string | undefined;
  /** A picture that is here already. */
  tileSource?: ImageURISource | undefined;
  style?: StyleProp<ViewStyle>;
  /** The picture has come, or cannot be had. */
  onImageLoadEnd?: (() => void) | undefined;
}

const kUsualSize = 25;
const kUsualValue = 4;

/** The picture of the set's tile: nothing until it is known. */
function useTileSource({ customTilesetId, onImageLoadEnd, tileSource }: TileLetterProps) {
  const customTilesStore = DependencyContainer.get(DomainStoreTypes.CustomTiles);
  const isUsual = !customTilesetId || customTilesetId === kDefaultTilesetId;
  const [source, setSource] = useState<ImageURISource | undefined>(
    tileSource?.uri ? { uri: tileSource.uri } : undefined,
  );
  useMountEffect(() => {
    let isMounted = true;
    const find = async () => {
      const uri = await customTilesStore.getTileUriForTileset(customTilesetId!);
      if (!isMounted) return;
      if (uri) setSource({ uri });
      else onImageLoadEnd?.();
    };
    if (isUsual) onImageLoadEnd?.();
    else if (!source) void find();
    return () => void (isMounted = false);
  });
  return isUsual ? Images.tile_bg_orange : source;
}

/** One tile in the look of a tile set. */
export const TileLetter = observer(function TileLetter(props: TileLetterProps) {
  const {
    letter,
    value = 0,
    isBlank = false,
    tileSize = kUsualSize,
    customTilesetId = kDefaultTilesetId,
    style,
    onImageLoadEnd,
  } = props;
  const loggingService = DependencyContainer.get(ServiceTypes.Logging);
  const tileset = DependencyContainer.get(DomainStoreTypes.CustomTiles).getStaticDataForTileset(customTilesetId);
  const source = useTileSource(props);
  const styles = styleCache.getOrCreateStyle(tileSize, tileset?.text_color || MainColors.tileLetter);
  const noteFailure = () =>
    loggingService.error('TileLetter', `Error loading tile image from source: ${JSON.stringify(source)}`);
  return (
    <View style={[styles.tile, style]}>
      <View style={[styles.plain, { backgroundColor: tileset?.plainColour }]} />
      {source && (
        <Image
          source={source}
          onError={noteFailure}
          onLoadEnd={onImageLoadEnd}
          resizeMode="contain"
          style={styles.picture}
        />
      )}
      {!isBlank && (
        <>
          <Text allowFontScaling={false} style={styles.letter}>
            {(letter || loc('tile_letter_default_letter')).toLocaleUpperCase()}
          </Text>
          <Text allowFontScaling={false} style={styles.value}>
            {value > 0 ? value : kUsualValue}
          </Text>
        </>
      )}
    </View>
  );
});

/** Shares of the tile's side. Its back takes the last tenth. */
const [kLetter, kValue, kFace] = [0.62, 0.23, 0.9];

const styleCache = new StyleCache((side: number, color: string) =>
  StyleSheet.create({
    tile: { width: side, height: side, alignItems: 'center' },
    plain: {
      position: 'absolute',
      top: side * 0.03,
      width: side * 0.84,
      height: side * 0.84,
      borderRadius: side * 0.22,
    },
    picture: { position: 'absolute', width: side, height: side },
    letter: {
      marginTop: side * 0.01,
      marginRight: side * 0.08,
      fontFamily: FontNames.helveticaBold,
      fontSize: side * kLetter,
      lineHeight: side * kFace,
      color,
    },
    value: {
      position: 'absolute',
      right: side * 0.13,
      bottom: side * 0.17,
      fontFamily: FontNames.helveticaBold,
      fontSize: side * kValue,
      lineHeight: side * kValue,
      color,
    },
  }),
);
