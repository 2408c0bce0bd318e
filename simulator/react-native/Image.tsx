import type { ComponentProps } from 'react';
import { Image as WebImage } from 'react-native-web';
import { deviceFiles } from '../device/deviceFiles';

/** A browser knows nothing of the device's files: they are shown by their content. */
function showable(source: unknown) {
  const content = deviceFiles.get((source as { uri?: string } | undefined)?.uri ?? '');
  return content === undefined ? source : { uri: content };
}

export const Image: typeof WebImage = Object.assign(
  (props: ComponentProps<typeof WebImage>) => <WebImage {...props} source={showable(props.source) as never} />,
  WebImage,
);
