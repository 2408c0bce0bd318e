import { useIsFocused } from '@react-navigation/native';
import type { ReactNode } from 'react';
import { BackLayerContext } from '@/ui/platform/BackButtonInterceptor';
import { BackLayer, screenLayer } from '@/ui/platform/hardwareBack';

/** No press ever reaches this layer. */
const coveredLayer = new BackLayer(false);

/** Screens below others stay mounted; only the one that the player sees hears the hardware back button. */
export const FocusedBackLayer = ({ children }: { children: ReactNode }) => (
  <BackLayerContext value={useIsFocused() ? screenLayer : coveredLayer}>{children}</BackLayerContext>
);
