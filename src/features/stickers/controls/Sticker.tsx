/*
 * Draws a sticker's remote picture whole and in proportion, with its display name as the
 * alternative text. Being an observer, it renders again when an observable name or address
 * changes.
 */
import { observer } from 'mobx-react-lite';
import type { ImageStyle, StyleProp } from 'react-native';
import { RemoteImage } from '@/ui/pictures/RemoteImage';
import type { StickerModel } from '../models/StickerModel';

interface StickerProps {
  sticker: Pick<StickerModel, 'displayName' | 'imageUrl'>;
  style?: StyleProp<ImageStyle>;
}

/** The picture of a sticker; without one its place stays empty. */
export const Sticker = observer(function Sticker({ sticker: { displayName, imageUrl }, style }: StickerProps) {
  return <RemoteImage uri={imageUrl} alt={displayName} resizeMode="contain" style={style} />;
});
