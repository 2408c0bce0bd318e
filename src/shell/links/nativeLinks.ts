import { nativeModule } from '@/core/native/nativeModule';
import type { RNDeepLinkBridge } from './RNDeepLinkBridge';
import { type DeepLinkParameters, textOfParameter } from './vocabulary/DeepLinkParameters';

/** The native part follows the link, if it has a screen for it. */
export function handleParametersNatively(parameters: DeepLinkParameters): void {
  const texts = Object.entries(parameters).map(([name, value]) => [name, textOfParameter(value ?? '')] as const);
  nativeModule<RNDeepLinkBridge>('RNDeepLinkBridge')?.handleParameters?.(Object.fromEntries(texts));
}

export const handlePalluxLinkNatively = (link: string): void =>
  nativeModule<RNDeepLinkBridge>('RNDeepLinkBridge')?.handlePalluxLink?.(link);

/** Tells the native part what has become of a link that came from outside. */
export const reportLink = (link: string | undefined, handled: boolean): void => {
  if (link) nativeModule<RNDeepLinkBridge>('RNDeepLinkBridge')?.didProcessDeepLink?.(link, handled);
};
