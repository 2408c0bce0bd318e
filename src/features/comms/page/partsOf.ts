/*
 * Turns a news page's configuration into the ordered list of components that draw it, with spacers
 * between them where the page asks for a margin. Separately it tells how many parts the page must
 * wait for. That count comes from the configured modules, not from the list, so the two agree only
 * while every module has a known kind. An unknown kind is logged and left out of the list, and the
 * count then stays out of reach.
 */
import type { ComponentType } from 'react';
import { DependencyContainer, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { type CommsModule, type CommsModuleProps, CommsModuleType } from '../models/CommsModule';
import type { CommsChannelScreenModel } from './CommsChannelScreenModel';
import { CommsButtonModule } from './modules/CommsButtonModule';
import { CommsDefinitionModule } from './modules/CommsDefinitionModule';
import { CommsImageModule } from './modules/CommsImageModule';
import { CommsSpacerModule } from './modules/CommsSpacerModule';
import { CommsTextModule } from './modules/CommsTextModule';
import { CommsVideoModule } from './modules/CommsVideoModule';

export interface PagePart {
  readonly module: CommsModule;
  readonly Part: ComponentType<CommsModuleProps>;
}

/**
 * A new kind of module needs an entry here. Without one it is skipped with a warning, yet still
 * waited for.
 */
const kinds: ReadonlyMap<string, PagePart['Part']> = new Map<string, PagePart['Part']>([
  [CommsModuleType.Button, CommsButtonModule],
  [CommsModuleType.Definition, CommsDefinitionModule],
  [CommsModuleType.Image, CommsImageModule],
  [CommsModuleType.Spacer, CommsSpacerModule],
  [CommsModuleType.Text, CommsTextModule],
  [CommsModuleType.Video, CommsVideoModule],
]);

/**
 * Both the count and the list rest on this one test, so they cannot differ on whether spacers
 * exist. A set justifyContent rules them out, as does a margin of zero or less.
 */
const isSpaced = ({ justifyContent, unjustifiedVerticalMargin }: CommsChannelScreenModel): boolean =>
  !justifyContent && unjustifiedVerticalMargin > 0;

/** How many parts have to be there before the page is whole, those that this app cannot draw included. */
export const countParts = (config: CommsChannelScreenModel): number =>
  config.modules.length * (isSpaced(config) ? 2 : 1) + (isSpaced(config) ? 1 : 0);

/** The page's parts from top to bottom, with the room between them. */
export function partsOf(config: CommsChannelScreenModel): readonly PagePart[] {
  const { modules, unjustifiedVerticalMargin: height } = config;
  return modules.flatMap((module, place) => {
    const Part = kinds.get(module.moduleType);
    if (!Part) {
      warnOf(module);
      return [];
    }
    // The spacer copies its module and then overrides type, height and key, so the order in the
    // literal matters. It keeps the module's translation and so moves along with it. Place and
    // index make the key differ between spacers.
    const spacer = (index: number): PagePart => {
      const key = `${CommsModuleType.Spacer}_${place}_${index}`;
      return { module: { ...module, moduleType: CommsModuleType.Spacer, height, key }, Part: CommsSpacerModule };
    };
    const part = { module, Part };
    if (!isSpaced(config)) return [part];
    // Only the first module brings a spacer above itself; each has one below. Three modules give
    // seven parts, 3 × 2 + 1, just as countParts reckons.
    return place === 0 ? [spacer(0), part, spacer(1)] : [part, spacer(0)];
  });
}

function warnOf({ moduleType }: CommsModule): void {
  const { displayedFeatureId } = DependencyContainer.get(ScreenStoreTypes.Comms);
  DependencyContainer.get(ServiceTypes.Logging).warn(
    `CommsChannelScreen Tried to load an upsupported comms module ${moduleType} from feature ID ${displayedFeatureId}`,
  );
}
