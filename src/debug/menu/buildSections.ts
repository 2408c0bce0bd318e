import { DependencyContainer, ServiceTypes } from '@/core/container';
import { safeText } from '@/core/logging/safeText';
import { debugMenuStores } from '../DebugMenuStores';
import { loadDebugSections, type DebugMenuSection } from '../debugSections';
import { DebugMenuItemModel } from './DebugMenuItemModel';

/** Every registered section, in the order of their titles. Features may add cells to another one's: by its title. */
export async function buildSections(): Promise<DebugMenuItemModel[]> {
  const sections = new Map<string, DebugMenuItemModel>();
  for (const section of (await loadDebugSections()).map(build)) {
    const known = sections.get(section.title);
    if (known) section.data.forEach(cell => known.addCell(cell));
    else sections.set(section.title, section);
  }
  for (const section of sections.values())
    if (section.data.length === 0) section.addCellModel({ title: 'Nothing here at the moment' });
  return [...sections.values()].sort((a, b) => a.title.localeCompare(b.title, 'en'));
}

/** The menu is where a failure is looked into: one in a section takes that section's place and leaves the others. */
function build([name, Section]: [string, DebugMenuSection]): DebugMenuItemModel {
  try {
    return Section.createSection(debugMenuStores);
  } catch (error) {
    DependencyContainer.get(ServiceTypes.Logging).error(`${name} createSection`, error);
    const item = new DebugMenuItemModel(name);
    item.addCellModel({ title: 'This section could not be built', body: safeText(error) });
    return item;
  }
}
