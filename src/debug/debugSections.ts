import type { DebugMenuStores } from './DebugMenuStores';
import type { DebugMenuItemModel } from './menu/DebugMenuItemModel';

/** A section of the developers' menu: a class without state, which builds the section from the live stores. */
export interface DebugMenuSection {
  createSection(stores: DebugMenuStores): DebugMenuItemModel;
}

type SectionLoader = () => Promise<Readonly<Record<string, DebugMenuSection>>>;
const loaders: SectionLoader[] = [];

/**
 * Adds the sections that a module exports. A feature keeps them in its own folder:
 * `registerDebugSections(() => import('./debug'))`. Nothing of them is loaded before the menu is first opened.
 */
export const registerDebugSections = (load: SectionLoader): void => void loaders.push(load);

/** By the names of their classes, which a built script gives other ones. */
export async function loadDebugSections(): Promise<[name: string, Section: DebugMenuSection][]> {
  const modules = await Promise.all(loaders.map(load => load()));
  return modules.flatMap(module => Object.entries(module));
}
