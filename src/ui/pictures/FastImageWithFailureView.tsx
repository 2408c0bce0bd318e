import { type ReactNode, useState } from 'react';
import { Image, type ImageProps } from 'react-native';

interface FastImageWithFailureViewProps extends ImageProps {
  /** Drawn in place of a picture that cannot be loaded. */
  failureView?: ReactNode;
}

/** A picture from the app or from the network, kept in the platform's cache. */
export const FastImageWithFailureView = ({ failureView, onError, ...imageProps }: FastImageWithFailureViewProps) => {
  const [hasFailed, setHasFailed] = useState(false);
  if (hasFailed) return failureView;
  return (
    <Image
      {...imageProps}
      onError={event => {
        setHasFailed(true);
        onError?.(event);
      }}
    />
  );
};
