import { useState, type ComponentProps } from 'react';
import { StyleSheet, Image as WebImage, unstable_createElement } from 'react-native-web';
import { deviceFiles } from '../device/deviceFiles';

type Props = ComponentProps<typeof WebImage> & { readonly tintColor?: string };
type Source = { readonly uri?: string; readonly width?: number; readonly height?: number };

/** A browser knows nothing of the device's files: they are shown by their content. */
function showable(source: unknown) {
  const content = deviceFiles.get((source as Source | null)?.uri ?? '');
  return content === undefined ? source : { uri: content };
}

/**
 * On a device a picture is one view. React Native for Web takes three elements, a second download and a measurement for
 * each, which long lists feel. So a picture that asks for nothing special is one element here too.
 */
export const Image: typeof WebImage = Object.assign((props: Props) => {
  const source = showable(props.source) as Props['source'];
  const look = plainLook(props, (WebImage.resolveAssetSource(source as never) as Source | null) ?? {});
  return look ? <PlainImage {...props} {...look} /> : <WebImage {...props} source={source} />;
}, WebImage);

const plainProps = new Set('source style resizeMode tintColor accessibilityLabel testID onLoad onError'.split(' '));
const fits: Partial<Record<string, string>> = { cover: 'cover', contain: 'contain', stretch: '100% 100%' };

interface PlainLook {
  readonly uri: string;
  readonly size: object;
  readonly fit: string;
  readonly tint: string | undefined;
}

/** Nothing for a picture that one element cannot show. */
function plainLook(props: Props, { uri, width, height }: Source): PlainLook | undefined {
  const style = (StyleSheet.flatten(props.style) ?? {}) as Readonly<Record<string, unknown>>;
  const fit = fits[props.resizeMode ?? (style.resizeMode as string | undefined) ?? 'cover'];
  const isSized = (style.width ?? width) !== undefined && (style.height ?? height) !== undefined;
  if (!uri || !fit || !isSized || style.shadowOffset) return undefined;
  if (Object.entries(props).some(([name, value]) => value !== undefined && !plainProps.has(name))) return undefined;
  const tint = (props.tintColor ?? style.tintColor) as string | undefined;
  // Other servers' pictures cannot be a mask, and a mask would also cut the ground behind the picture.
  if (tint && (!uri.startsWith(globalThis.location?.origin) || style.backgroundColor || props.onLoad)) return undefined;
  return { uri, size: { width, height }, fit, tint };
}

/** Stands in for a picture that cannot be loaded, or the browser would draw a mark there. */
const kClear = 'data:image/gif;base64,R0lGODlhAQABAIAAAAAAAP///yH5BAEAAAAALAAAAAABAAEAAAIBRAA7';

/** A picture that takes on a colour is that colour, cut out by the picture. */
const cutOut = ({ uri, fit, tint }: PlainLook) => ({
  backgroundColor: tint,
  mask: `url("${uri}") center / ${fit} no-repeat`,
});

/** It stays the same element when its picture changes: a button that shows another one while pressed would lose the click. */
function PlainImage({ accessibilityLabel, testID, style, onLoad, onError, ...look }: Props & PlainLook) {
  const { uri, size, fit, tint } = look;
  const [failedUri, setFailedUri] = useState<string>();
  const hasFailed = failedUri === uri;
  const fail = () => {
    setFailedUri(uri);
    onError?.({ nativeEvent: { error: `Failed to load resource ${uri}` } } as never);
  };
  return unstable_createElement('img', {
    src: hasFailed || tint ? kClear : uri,
    alt: accessibilityLabel ?? '',
    testID,
    draggable: false,
    onLoad: hasFailed ? undefined : onLoad,
    onError: fail,
    style: [
      styles.picture,
      size,
      fit === fits.contain ? styles.contained : fit === fits.cover && styles.covering,
      style,
      styles.undo,
      tint ? cutOut(look) : null,
    ],
  });
}

const styles = StyleSheet.create({
  picture: {
    position: 'relative',
    zIndex: 0,
    flexShrink: 0,
    minWidth: 0,
    minHeight: 0,
    boxSizing: 'border-box',
    objectFit: 'fill',
  } as object,
  contained: { objectFit: 'contain' } as object,
  covering: { objectFit: 'cover' } as object,
  /** These are no styles of a browser. */
  undo: { tintColor: null, resizeMode: null } as object,
});
