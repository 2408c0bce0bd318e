/*
 * Puts a remote picture at the left of a generic carousel cell and the caller's children beside
 * it. The row replaces the generic texts, so title and description are seen or heard only when the
 * cell becomes one line.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { RemoteImage } from '@/ui/pictures/RemoteImage';
import { GenericVerticalCarouselCell, type GenericVerticalCarouselCellProps } from './GenericVerticalCarouselCell';

interface LeftImageCarouselCellProps extends Pick<
  GenericVerticalCarouselCellProps,
  'description' | 'onPress' | 'renderRightHeader' | 'title'
> {
  backgroundImageUrl: string;
  leftHeader: string;
  /**
   * When empty, the line gets no picture instead of a source with an empty address, and
   * `CarouselLine` then shows its inbox icon.
   */
  leftImageUrl: string;
  children?: ReactNode;
}

/** A picture from the server, and beside it what the feature has to say. */
export const LeftImageCarouselCell = ({
  backgroundImageUrl,
  leftHeader,
  leftImageUrl,
  children,
  ...props
}: LeftImageCarouselCellProps) => (
  <GenericVerticalCarouselCell
    {...props}
    headerTitle={leftHeader}
    backgroundImage={{ uri: backgroundImageUrl }}
    linePicture={leftImageUrl ? { uri: leftImageUrl } : undefined}
  >
    <View style={styles.row}>
      <RemoteImage uri={leftImageUrl} resizeMode="contain" style={styles.image} />
      {children}
    </View>
  </GenericVerticalCarouselCell>
);

const styles = StyleSheet.create({
  row: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: 12 },
  image: { width: 80, height: 80 },
});
