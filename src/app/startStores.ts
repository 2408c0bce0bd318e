import { DependencyContainer, DomainStoreTypes, ServiceTypes } from '@/core/container';
import { nativeModule } from '@/core/native/nativeModule';
import { whenTextsLoaded } from '@/core/text/translations';
import type { RNAuthBridge } from '@/net/identity/RNAuthBridge';
import { InteractionManager } from '@/ui/platform/InteractionManager';
import { registerDefaults } from './registerDefaults';
import { loadLaterFeatures, registerFeatures, registerTogether } from './registerFeatures';
import { registerServices } from './registerServices';
import { registerStores } from './registerStores';
import { registerUtils } from './registerUtils';

/** Starts what the first screen needs. Each store starts as soon as those it depends on are ready. */
export function startStores(): void {
  registerDefaults();
  registerUtils();
  registerServices();
  registerStores();
  registerFeatures();
  buildStores();
  DependencyContainer.get(DomainStoreTypes.AppLifeCycle).beforeLaunchEnds.add(startLaterStores);
  handOverSession();
}

/** Every store lives from here on, whether or not anything asks for it. */
export function buildStores(): void {
  const loggingService = DependencyContainer.get(ServiceTypes.Logging);
  DependencyContainer.buildAll((token, error) => loggingService.error(`${token} constructor`, error));
}

async function startLaterStores(): Promise<void> {
  await InteractionManager.whenInteractionsEnd();
  registerTogether(await loadLaterFeatures());
  await whenTextsLoaded();
  buildStores();
}

/** The native part remembers who was signed in. Without its word the login store relies on what it kept itself. */
function handOverSession(): void {
  const session = nativeModule<RNAuthBridge>('RNAuthBridge')?.savedSession;
  if (session) void DependencyContainer.get(DomainStoreTypes.Login).bootstrap(session);
}
