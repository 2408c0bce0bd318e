import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { FlatList, StyleSheet, Text, View } from 'react-native';
import { ScreenStoreTypes } from '@/core/container/ScreenStoreTypes';
import { ScreenSize } from '@/core/device/ScreenSize';
import { SearchBar } from '@/ui/controls/SearchBar';
import { useDependency } from '@/ui/hooks/useDependency';
import { Fonts, MainColors, NeutralColors, radii, spacing } from '@/ui/theme/tokens';
import { DebugMenuCellView } from './DebugMenuCellView';
import { DebugMenuSectionHeader, OpenEntryContext } from './DebugMenuItem';
import type { RenderDebugMenuHeader } from './DebugMenuList';
import { kDebugMenuCellHeight } from './debugMenuStyles';
import { kDebugColumn } from './DebugPage';
import { menuRows, type MenuRow } from './menuRows';

/** The whole menu: what was used lately, then everything, and a search over sections and their cells. */
export const DebugMenuSections = observer(({ renderItem }: { renderItem: RenderDebugMenuHeader }) => {
  const store = useDependency(ScreenStoreTypes.Debug);
  // They stay where they are while the menu is open: a section must not jump away when it is opened.
  const [recent] = useState(() => store.recentlyUsedSections);
  const [openKeys, setOpenKeys] = useState<ReadonlySet<string>>(new Set());
  const [query, setQuery] = useState('');

  const toggle = (key: string, title: string) => {
    const keys = new Set(openKeys);
    if (!keys.delete(key)) {
      keys.add(key);
      store.updateRecentSections(title);
    }
    setOpenKeys(keys);
  };
  const renderRow = ({ item: row }: { item: MenuRow }) => {
    if (row.kind === 'heading') return <DebugMenuSectionHeader title={row.title} />;
    if (row.kind === 'cell') {
      return (
        <View style={row.isLast && styles.last}>
          <DebugMenuCellView cell={row.cell} />
        </View>
      );
    }
    const { key, item, isOpen } = row;
    return (
      <View style={isOpen && styles.open}>
        <OpenEntryContext value={isOpen}>{renderItem(item, () => toggle(key, item.title))}</OpenEntryContext>
      </View>
    );
  };
  const rows = menuRows({ recent, sections: store.sections, openKeys, query });
  return (
    <View style={styles.menu}>
      <View style={styles.top}>
        <SearchBar placeholder="Find a section or a cell" onChangeText={setQuery} />
      </View>
      <FlatList
        data={rows}
        stickyHeaderIndices={openHeaders(rows)}
        renderItem={renderRow}
        keyExtractor={({ key }) => key}
        initialNumToRender={30}
        keyboardShouldPersistTaps="handled"
        ListEmptyComponent={<Text style={styles.nothing}>Nothing is called “{query}”</Text>}
        contentContainerStyle={[styles.rows, { paddingBottom: ScreenSize.bottomBarHeight() + 24 }]}
      />
    </View>
  );
});

/** They stay in sight while their cells pass below, so that a long section can be closed from anywhere. */
const openHeaders = (rows: readonly MenuRow[]): number[] =>
  rows.flatMap((row, index) => (row.kind === 'section' && row.isOpen ? [index] : []));

const styles = StyleSheet.create({
  menu: { flex: 1 },
  top: { ...kDebugColumn, padding: spacing.listSide, paddingBottom: 4 },
  rows: { ...kDebugColumn, paddingHorizontal: spacing.listSide },
  open: { backgroundColor: MainColors.screenBackground },
  last: {
    overflow: 'hidden',
    borderBottomLeftRadius: radii.card,
    borderBottomRightRadius: radii.card,
  },
  nothing: { ...Fonts.label2, marginTop: 2 * kDebugMenuCellHeight, textAlign: 'center', color: NeutralColors.slate },
});
