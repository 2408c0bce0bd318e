import { ImageBackground, type ImageBackgroundProps } from './ImageBackground';
import { getFastImageSourceWithWebCacheControl } from './remoteSources';

interface FastImageBackgroundProps extends ImageBackgroundProps {
  source: NonNullable<ImageBackgroundProps['source']>;
}

/** A remote picture behind its content. */
export const FastImageBackground = ({ source, ...props }: FastImageBackgroundProps) => (
  <ImageBackground {...props} source={getFastImageSourceWithWebCacheControl(source)} />
);
