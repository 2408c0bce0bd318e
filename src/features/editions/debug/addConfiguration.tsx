import { DebugMenuHorizontalMapCell } from '@/debug/menu/DebugMenuHorizontalMapCell';
import type { DebugMenuItemModel } from '@/debug/menu/DebugMenuItemModel';

export const yesOrNo = (isSo: boolean): string => (isSo ? 'YES' : 'NO');

/** How things stood when the section was built, above all that can be done. */
export function addConfiguration(section: DebugMenuItemModel, data: Readonly<Record<string, string>>): void {
  const title = 'CONFIGURATION';
  const rows = new Map(Object.entries(data));
  const Cell = () => <DebugMenuHorizontalMapCell title={title} data={rows} />;
  section.addCell(Object.assign(Cell, { title, priority: 1 }));
}
