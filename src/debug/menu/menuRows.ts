import type { DebugMenuCellType, DebugMenuItemModel } from './DebugMenuItemModel';
import { sortByTitle } from './sortByTitle';

/** The menu as one list of rows, so that only those on screen are drawn however many cells are open. */
export type MenuRow =
  | { readonly key: string; readonly kind: 'heading'; readonly title: string }
  | { readonly key: string; readonly kind: 'cell'; readonly cell: DebugMenuCellType; readonly isLast: boolean }
  | SectionRow;

export interface SectionRow {
  readonly key: string;
  readonly kind: 'section';
  readonly item: DebugMenuItemModel;
  readonly isOpen: boolean;
}

interface Menu {
  readonly recent: readonly DebugMenuItemModel[];
  readonly sections: readonly DebugMenuItemModel[];
  /** The keys of the section rows that are open. */
  readonly openKeys: ReadonlySet<string>;
  readonly query: string;
}

export function menuRows({ recent, sections, openKeys, query }: Menu): MenuRow[] {
  const words = query.toLowerCase().split(/\s+/).filter(Boolean);
  const group = (title: string, items: readonly DebugMenuItemModel[]): MenuRow[] => [
    { key: title, kind: 'heading', title },
    ...items.flatMap(item => sectionRows(item, `${title}/${item.title}`, openKeys)),
  ];
  if (words.length > 0) return sections.flatMap(item => foundRows(item, words, openKeys));
  return [...(recent.length > 0 ? group('Recently used', recent) : []), ...group('All sections', sections)];
}

/** The open section that a row belongs to. */
export function openSectionOf(row: MenuRow | undefined, rows: readonly MenuRow[]): SectionRow | undefined {
  const place = rows.findIndex(({ key }) => key === row?.key);
  const start = rows.slice(0, place + 1).findLast(({ kind }) => kind !== 'cell');
  return start?.kind === 'section' && start.isOpen ? start : undefined;
}

const includesAll = (title: string | undefined, words: readonly string[]): boolean =>
  title !== undefined && words.every(word => title.toLowerCase().includes(word));

/** A section is found by its title or by that of a cell. While it is closed, it shows the cells that were found. */
function foundRows(item: DebugMenuItemModel, words: readonly string[], openKeys: ReadonlySet<string>): MenuRow[] {
  const found = item.data.filter(({ title }) => includesAll(title, words));
  if (found.length === 0 && !includesAll(item.title, words)) return [];
  return sectionRows(item, `Found/${item.title}`, openKeys, found);
}

function sectionRows(
  item: DebugMenuItemModel,
  key: string,
  openKeys: ReadonlySet<string>,
  found: DebugMenuCellType[] = [],
): MenuRow[] {
  const isOpen = openKeys.has(key);
  const cells = sortByTitle(isOpen ? item.data : found);
  return [
    { key, kind: 'section', item, isOpen: isOpen || cells.length > 0 },
    ...cells.map((cell, index): MenuRow => ({
      // Another cell in the same place is drawn anew: it may have a state of its own.
      key: `${key}/${index}/${cell.title}`,
      kind: 'cell',
      cell,
      isLast: index === cells.length - 1,
    })),
  ];
}
