/*
 * Opens a section of the help desk through the native profile bridge; the section comes from the
 * configuration, and without the bridge or its method nothing happens.
 */
import { DependencyContainer, DomainStoreTypes } from '@/core/container';
import { nativeModule } from '@/core/native/nativeModule';
import type { RNProfileBridge } from '@/features/players';

/** What the help desk says about staying safe. */
export function openSafetyHelp(): void {
  const section = DependencyContainer.get(DomainStoreTypes.Config).getString('HelpshiftPrivacyPolicySectionId');
  nativeModule<RNProfileBridge>('RNProfileBridge')?.openHelpshiftSection?.(section);
}
