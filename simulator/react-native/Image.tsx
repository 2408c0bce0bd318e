import { useState, type ComponentProps } from 'react';
import { StyleSheet, Image as WebImage, unstable_createElement } from 'react-native-web';
import { deviceFiles } from '../device/deviceFiles';

type Props = ComponentProps<typeof WebImage>;
type Source = { uri?: string } | null | undefined;

/** A browser knows nothing of the device's files: they are shown by their content. */
function showable(source: unknown) {
  const content = deviceFiles.get((source as Source)?.uri ?? '');
  return content === undefined ? source : { uri: content };
}

/**
 * On a device a picture is one view. React Native for Web takes three elements, a second download and a measurement for
 * each, which long lists feel. So a picture that asks for nothing special is one element here too.
 */
export const Image: typeof WebImage = Object.assign((props: Props) => {
  const source = showable(props.source) as Props['source'];
  const { uri } = (WebImage.resolveAssetSource(source as never) as Source) ?? {};
  return uri && isPlain(props) ? <PlainImage {...props} uri={uri} /> : <WebImage {...props} source={source} />;
}, WebImage);

const plainProps = new Set(['source', 'style', 'resizeMode', 'accessibilityLabel', 'testID', 'onLoad', 'onError']);
const fits: Partial<Record<string, string>> = { cover: 'cover', contain: 'contain', stretch: 'fill' };

function isPlain({ resizeMode = 'cover', ...props }: Props): boolean {
  const asked = Object.entries(props).filter(([, value]) => value !== undefined);
  const style = StyleSheet.flatten(props.style) as Record<string, unknown> | undefined;
  const isSized = style?.width !== undefined && style.height !== undefined && !style.tintColor && !style.resizeMode;
  return isSized && resizeMode in fits && asked.every(([name]) => plainProps.has(name));
}

/** Stands in for a picture that cannot be loaded, or the browser would draw a mark there. */
const kClear = 'data:image/gif;base64,R0lGODlhAQABAIAAAAAAAP///yH5BAEAAAAALAAAAAABAAEAAAIBRAA7';

/** It stays the same element when its picture changes: a button that shows another one while pressed would lose the click. */
function PlainImage({
  uri,
  resizeMode = 'cover',
  accessibilityLabel,
  testID,
  style,
  ...props
}: Props & { uri: string }) {
  const [failedUri, setFailedUri] = useState<string>();
  const hasFailed = failedUri === uri;
  const fail = () => {
    setFailedUri(uri);
    props.onError?.({ nativeEvent: { error: `Failed to load resource ${uri}` } } as never);
  };
  return unstable_createElement('img', {
    src: hasFailed ? kClear : uri,
    alt: accessibilityLabel ?? '',
    testID,
    draggable: false,
    onLoad: hasFailed ? undefined : props.onLoad,
    onError: fail,
    style: [styles.picture, { objectFit: fits[resizeMode] }, style],
  });
}

const styles = StyleSheet.create({
  picture: { position: 'relative', zIndex: 0, flexShrink: 0, boxSizing: 'border-box' } as object,
});
