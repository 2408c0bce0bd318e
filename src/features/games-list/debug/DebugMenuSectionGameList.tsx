/*
 * Builds a debug menu section with a single cell that shows the store's explanation of the section
 * order. The cell reads the store while it renders as an observer, so its text follows later
 * changes.
 */
import { observer } from 'mobx-react-lite';
import type { DebugMenuStores } from '@/debug/DebugMenuStores';
import { DebugMenuCell } from '@/debug/menu/DebugMenuCell';
import { DebugMenuItemModel } from '@/debug/menu/DebugMenuItemModel';

/** Shows what decides the order of the games list. */
export class DebugMenuSectionGameList {
  static createSection({ gameListStore }: DebugMenuStores): DebugMenuItemModel {
    const section = new DebugMenuItemModel('Game List');
    const title = 'Content Filter / Ordering Overrides';
    const Cell = observer(() => (
      <DebugMenuCell title={title} body={gameListStore.gameListSectionsOrderingExplained.explanation ?? ''} />
    ));
    // observer returns a memo object, so a plain function wraps it and carries the title as a
    // property.
    section.addCell(Object.assign(() => <Cell />, { title }));
    return section;
  }
}
