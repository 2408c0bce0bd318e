import { Sound } from '@/core/sound/Sound';
import type { DebugMenuStores } from '../DebugMenuStores';
import { DebugMenuItemModel } from '../menu/DebugMenuItemModel';

const { ClaimGoalDooberFlyCollect: looped } = Sound;

/** Plays every sound of the app, and one of them over and over. */
export class DebugMenuSectionSounds {
  static createSection(stores: DebugMenuStores): DebugMenuItemModel {
    const section = new DebugMenuItemModel('Sounds');
    this.addOptions(section, stores);
    return section;
  }

  static addOptions(section: DebugMenuItemModel, { soundService }: DebugMenuStores): void {
    for (const [name, file] of Object.entries(Sound)) {
      section.addCellModel({
        title: `Play ${name}\n\t\tfrom file: ${file}`,
        onPress: () => soundService.playSound(file),
      });
    }
    section.addCellModel({
      title: `▶\uFE0F: play ${looped} sound on loop`,
      priority: 3,
      onPress: () => soundService.playLoop(looped),
    });
    section.addCellModel({
      title: `⏹\uFE0F: stop ${looped} sound on loop`,
      priority: 2,
      onPress: () => soundService.stopLoop(looped),
    });
  }
}
