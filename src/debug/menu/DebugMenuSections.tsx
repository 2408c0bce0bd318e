/*
 * Flattens headings, sections and the cells of open sections into rows of one virtual list. The
 * open keys and the query are state of this component, and each change of them computes the rows
 * anew. The list reports its top row, from which the header that floats above the cells is found.
 * That header and the one in the list share a renderer and differ in what a press does.
 */
import { observer } from 'mobx-react-lite';
import { useCallback, useRef, useState } from 'react';
import { FlatList, StyleSheet, Text, View, type ListViewToken } from 'react-native';
import { DependencyContainer, ScreenStoreTypes } from '@/core/container';
import { SearchBar } from '@/ui/controls/SearchBar';
import { Fonts, MainColors, NeutralColors, radii, spacing } from '@/ui/theme/tokens';
import { DebugMenuCellView } from './DebugMenuCellView';
import { DebugMenuSectionHeader, OpenEntryContext } from './DebugMenuItem';
import type { RenderDebugMenuHeader } from './DebugMenuList';
import { kDebugMenuCellHeight } from './debugMenuStyles';
import { kDebugColumn } from './DebugPage';
import { menuRows, openSectionOf, type MenuRow, type SectionRow } from './menuRows';

/** An opened section counts as used lately. */
function useOpenSections() {
  const store = DependencyContainer.get(ScreenStoreTypes.Debug);
  const [openKeys, setOpenKeys] = useState<ReadonlySet<string>>(new Set());
  const toggle = ({ key, item }: SectionRow) => {
    // A copy, because React skips the redraw when it is given the same set again.
    const keys = new Set(openKeys);
    // `delete` tells whether the key was there: if so, the section is now closed, and if not, it
    // is opened and noted as used.
    if (!keys.delete(key)) {
      keys.add(key);
      store.updateRecentSections(item.title);
    }
    setOpenKeys(keys);
  };
  return { openKeys, toggle };
}

/** The whole menu: what was used lately, then everything, and a search over sections and their cells. */
export const DebugMenuSections = observer(({ renderItem }: { renderItem: RenderDebugMenuHeader }) => {
  const store = DependencyContainer.get(ScreenStoreTypes.Debug);
  // They stay where they are while the menu is open: a section must not jump away when it is opened.
  const [recent] = useState(() => store.recentlyUsedSections);
  const { openKeys, toggle } = useOpenSections();
  const [query, setQuery] = useState('');

  const list = useRef<FlatList<MenuRow>>(null);
  // Undefined while no row is in view. It may stem from an earlier render, so it is matched with
  // the current rows below.
  const [topRow, setTopRow] = useState<MenuRow>();
  /** The list wants the same function for as long as it lives. */
  const noteTopRow = useCallback(
    ({ viewableItems: [top] }: { viewableItems: ListViewToken[] }) => setTopRow(top?.item as MenuRow | undefined),
    [],
  );

  // `renderItem` is told only the item and the press; whether the section is open reaches the
  // header through the context.
  const renderSection = (row: SectionRow, onPress = () => toggle(row)) => (
    <OpenEntryContext value={row.isOpen}>{renderItem(row.item, onPress)}</OpenEntryContext>
  );
  const renderRow = ({ item: row }: { item: MenuRow }) => {
    if (row.kind === 'heading') return <DebugMenuSectionHeader title={row.title} />;
    if (row.kind === 'section') return renderSection(row);
    return (
      <View style={row.isLast && styles.last}>
        <DebugMenuCellView cell={row.cell} />
      </View>
    );
  };

  const rows = menuRows({ recent, sections: store.sections, openKeys, query });
  const passing = openSectionOf(topRow, rows);
  const closePassing = (row: SectionRow) => {
    // Scrolls before the cells are taken away, and without animation, so that the reader ends at
    // the closed header and not somewhere further down. The list finds the row by identity, so it
    // must be one of the current `rows`.
    list.current?.scrollToItem({ item: row, animated: false });
    toggle(row);
  };
  return (
    <View style={styles.menu}>
      <View style={styles.top}>
        <SearchBar placeholder="Find a section or a cell" onChangeText={setQuery} />
      </View>
      <View style={styles.menu}>
        <FlatList
          ref={list}
          data={rows}
          renderItem={renderRow}
          keyExtractor={({ key }) => key}
          onViewableItemsChanged={noteTopRow}
          initialNumToRender={30}
          keyboardShouldPersistTaps="handled"
          ListEmptyComponent={<Text style={styles.nothing}>Nothing is called “{query}”</Text>}
          contentContainerStyle={styles.rows}
        />
        {/* A section's header stays in sight while its cells pass below, so that a long one can be closed from anywhere. */}
        {passing && <View style={styles.passing}>{renderSection(passing, () => closePassing(passing))}</View>}
      </View>
    </View>
  );
});

/**
 * The floating header has the same column and side padding as the rows, so that it lies exactly
 * over them, and its background hides the cells that pass beneath.
 */
const styles = StyleSheet.create({
  menu: { flex: 1 },
  top: { ...kDebugColumn, padding: spacing.listSide, paddingBottom: 4 },
  rows: { ...kDebugColumn, paddingHorizontal: spacing.listSide, paddingBottom: 24 },
  passing: {
    ...kDebugColumn,
    position: 'absolute',
    top: 0,
    paddingHorizontal: spacing.listSide,
    backgroundColor: MainColors.screenBackground,
  },
  last: {
    overflow: 'hidden',
    borderBottomLeftRadius: radii.card,
    borderBottomRightRadius: radii.card,
  },
  nothing: { ...Fonts.label2, marginTop: 2 * kDebugMenuCellHeight, textAlign: 'center', color: NeutralColors.slate },
});
