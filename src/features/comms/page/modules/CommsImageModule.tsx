/*
 * Draws a module's picture across the page width at its true proportions. The address comes from
 * the module's localized source or a default, is checked and then optimized; the picture's size is
 * fetched first, and only then is the picture itself mounted. Its load event is what reports the
 * module complete.
 */
import { useEffect, useState } from 'react';
import { Image, View, type ViewStyle } from 'react-native';
import { isSecureAddress } from '@/core/build/isSecureAddress';
import { DependencyContainer, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { RemoteImage } from '@/ui/pictures/RemoteImage';
import { CommsChannelEntryModel } from '../../models/CommsChannelEntryModel';
import { ImageModuleDefaults } from '../../models/commsChannelScreenDefaults';
import type { CommsModuleProps } from '../../models/CommsModule';
import { usePageWidth } from '../usePageWidth';
import { shiftOf } from './shiftOf';

const places = new Map<unknown, ViewStyle['alignSelf']>([
  ['left', 'flex-start'],
  ['right', 'flex-end'],
]);

/** A picture as wide as the page. One that does not come keeps the page waiting. */
export function CommsImageModule({ module, moduleLoadComplete }: CommsModuleProps) {
  const { optimizeMediaServiceUri } = DependencyContainer.get(ScreenStoreTypes.Comms);
  const loggingService = DependencyContainer.get(ServiceTypes.Logging);
  const width = usePageWidth();
  const address = CommsChannelEntryModel.getConfigLocalization(module, 'source') || ImageModuleDefaults.source;
  const uri = isSecureAddress(address) ? optimizeMediaServiceUri(address) : undefined;
  /** Its height for each point of its width. */
  const [ratio, setRatio] = useState<number>();
  // Measures before drawing, because the height cannot be known from the module. A 600 by 300
  // picture gives a ratio of 0.5, so a 390-point page draws it 195 high. A failed measurement is
  // logged and leaves the ratio unset, so nothing is drawn.
  useEffect(() => {
    if (!uri) return;
    const fail = (error: unknown) => loggingService.warn(`CommsImageModule ${uri}`, error);
    Image.getSize(uri, (pictureWidth, pictureHeight) => setRatio(pictureHeight / pictureWidth), fail);
  }, [loggingService, uri]);
  if (!uri || ratio === undefined) return null;
  const alignSelf = places.get(module.align) ?? 'center';
  return (
    <View style={[{ alignSelf }, shiftOf(module)]}>
      <RemoteImage uri={uri} onLoad={moduleLoadComplete} style={{ width, height: width * ratio }} />
    </View>
  );
}
