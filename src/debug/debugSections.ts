import { registry } from '@/core/slots/registry';
import type { DebugMenuStores } from './DebugMenuStores';
import type { DebugMenuItemModel } from './menu/DebugMenuItemModel';

/** A section of the developers' menu: a class without state, which builds the section from the live stores. */
export interface DebugMenuSection {
  createSection(stores: DebugMenuStores): DebugMenuItemModel;
}

type SectionLoader = () => Promise<Readonly<Record<string, DebugMenuSection>>>;
/**
 * Adds the sections that a module exports. A feature keeps them in its own folder:
 * `debugSections.register(() => import('./debug'))`. Nothing of them is loaded before the menu is first opened.
 */
export const debugSections = registry<SectionLoader>('debugSections');

/** By the names of their classes, which a built script gives other ones. */
export async function loadDebugSections(): Promise<[name: string, Section: DebugMenuSection][]> {
  const modules = await Promise.all(debugSections.all().map(load => load()));
  return modules.flatMap(module => Object.entries(module));
}
