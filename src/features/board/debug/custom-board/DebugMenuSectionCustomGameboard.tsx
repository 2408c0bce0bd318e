/*
 * Puts the tools for custom boards into one debug section. The section has a single cell, a card
 * with the premade boards above and the board editor below. Both get the same practice store,
 * through which either can begin a game.
 */
import { StyleSheet, Text } from 'react-native';
import type { DebugMenuStores } from '@/debug/DebugMenuStores';
import { DebugMenuItemModel } from '@/debug/menu/DebugMenuItemModel';
import { debugMenuStyles } from '@/debug/menu/debugMenuStyles';
import { Card } from '@/ui/controls/cards';
import { DebugMenuCustomGameboardPreview } from './DebugMenuCustomGameboardPreview';
import { DebugMenuCustomGameboardPreviewPremadeSection } from './DebugMenuCustomGameboardPreviewPremadeSection';
import { QA } from './premadeBoards';

/** Boards of other sizes and with other bonus squares, to play on. */
export class DebugMenuSectionCustomGameboard {
  static createSection(stores: DebugMenuStores): DebugMenuItemModel {
    const section = new DebugMenuItemModel('Custom Gameboard');
    // Called through this, so createSection must be called on the class itself; passed on as a
    // bare function it would fail here.
    this.addBoardPreview(section, stores);
    return section;
  }

  private static addBoardPreview(section: DebugMenuItemModel, { practiceModeUIStore }: DebugMenuStores): void {
    // The section is given a function that renders the card, so no view is made while the section
    // is built.
    section.addCell(() => (
      <Card style={[debugMenuStyles.cellCard, styles.card]}>
        <DebugMenuCustomGameboardPreviewPremadeSection practiceModeUIStore={practiceModeUIStore} boards={QA} />
        <Text style={debugMenuStyles.cellHeadingText}>Board Config</Text>
        <DebugMenuCustomGameboardPreview practiceModeUIStore={practiceModeUIStore} />
      </Card>
    ));
  }
}

const styles = StyleSheet.create({ card: { gap: 8, padding: 12 } });
