import { DependencyContainer, DomainStoreTypes, ServiceTypes } from '@/core/container';
import type { Token } from '@/core/container/Token';
import { nativeModule } from '@/core/native/nativeModule';
import { whenTextsLoaded } from '@/core/text/translations';
import { beginTurns, takeTurns, whenTurnsAreOver } from '@/core/time/takeTurns';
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

const reportBroken = (token: Token<unknown>, error: unknown) =>
  DependencyContainer.get(ServiceTypes.Logging).error(`${token} constructor`, error);

/** Every store lives from here on, whether or not anything asks for it. */
export const buildStores = (): void => DependencyContainer.buildAll(reportBroken);

/** Behind the first screen, which the player may use already. What it shows asks for its stores first. */
async function startLaterStores(): Promise<void> {
  await InteractionManager.whenInteractionsEnd();
  beginTurns();
  registerTogether(await loadLaterFeatures());
  await whenTextsLoaded();
  for (const build of DependencyContainer.stepsOfBuilding(reportBroken)) {
    await takeTurns();
    build();
  }
  // Links, notifications and popups come next, and find stores that listen.
  await whenTurnsAreOver();
  const { preloadScreens } = await import('@/shell/navigation/preloadScreens');
  void preloadScreens();
}

/** The native part remembers who was signed in. Without its word the login store relies on what it kept itself. */
function handOverSession(): void {
  const session = nativeModule<RNAuthBridge>('RNAuthBridge')?.savedSession;
  if (session) void DependencyContainer.get(DomainStoreTypes.Login).bootstrap(session);
}
