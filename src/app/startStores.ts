import { DependencyContainer } from '@/core/container/DependencyContainer';
import { DomainStoreTypes } from '@/core/container/DomainStoreTypes';
import { nativeModule } from '@/core/native/nativeModule';
import type { RNAuthBridge } from '@/net/identity/RNAuthBridge';
import { registerDefaults } from './registerDefaults';
import { registerFeatures } from './registerFeatures';
import { registerServices } from './registerServices';
import { registerStores } from './registerStores';
import { registerUtils } from './registerUtils';

/** Every store lives from the launch on: each starts as soon as those it depends on are ready. */
export function startStores(): void {
  registerDefaults();
  registerUtils();
  registerServices();
  registerStores();
  registerFeatures();
  for (const token of DependencyContainer.tokens) DependencyContainer.get(token);
  handOverSession();
}

/** The native part remembers who was signed in. Without its word the login store relies on what it kept itself. */
function handOverSession(): void {
  const session = nativeModule<RNAuthBridge>('RNAuthBridge')?.savedSession;
  if (session) void DependencyContainer.get(DomainStoreTypes.Login).bootstrap(session);
}
