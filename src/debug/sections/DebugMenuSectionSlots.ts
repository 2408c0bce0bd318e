import { allSlots } from '@/core/slots/slot';
import { DebugMenuItemModel } from '../menu/DebugMenuItemModel';

/** The places in shared rooms that no feature has filled yet. */
export class DebugMenuSectionSlots {
  static createSection(): DebugMenuItemModel {
    const section = new DebugMenuItemModel('Empty Slots');
    const empty = allSlots().filter(({ isEmpty }) => isEmpty);
    for (const title of empty.map(({ name }) => name).sort()) section.addCellModel({ title });
    return section;
  }
}
