import { Fragment, type ReactNode } from 'react';
import { Image, type ImageURISource, StyleSheet } from 'react-native';
import { DependencyContainer, ServiceTypes } from '@/core/container';
import { replaceString } from '@/core/utils/texts';
import { HighlightText } from '@/ui/controls/HighlightText';
import { getFastImageSourceWithWebCacheControl } from '@/ui/pictures/remoteSources';

/** Where a text has a picture. */
const kIconMarker = '{icon}';
const kSize = 27;

/** Parts of one text, with the picture wherever the text wants it. Without the picture the text says enough. */
export const withIcons = (text: string, source: ImageURISource, tag: string): ReactNode =>
  replaceString<ReactNode>(text, kIconMarker, () => <Icon source={source} tag={tag} />).map((piece, index) =>
    typeof piece === 'string' ? (
      <HighlightText key={index}>{piece}</HighlightText>
    ) : (
      <Fragment key={index}>{piece}</Fragment>
    ),
  );

const Icon = ({ source, tag }: { source: ImageURISource; tag: string }) => {
  if (!source.uri) return null;
  const report = () =>
    DependencyContainer.get(ServiceTypes.Logging).error(tag, `Failed to load image from source: ${source.uri}`);
  return (
    <Image
      source={getFastImageSourceWithWebCacheControl(source)}
      onError={report}
      resizeMode="contain"
      style={styles.icon}
    />
  );
};

/** It stands on the line, and reaches below it. */
const styles = StyleSheet.create({ icon: { width: kSize, height: kSize, marginBottom: -6 } });
