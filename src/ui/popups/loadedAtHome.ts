import { DependencyContainer, ServiceTypes } from '@/core/container';
import { loadedWithTexts } from '@/core/text/translations';

/** What a popup needs for home. Nothing where the player has opened a game meanwhile: it must not follow them there. */
export async function loadedAtHome<Module>(loading: Promise<Module>): Promise<Module | undefined> {
  const module = await loadedWithTexts(loading);
  return DependencyContainer.get(ServiceTypes.Navigation).isOnGameboard ? undefined : module;
}
