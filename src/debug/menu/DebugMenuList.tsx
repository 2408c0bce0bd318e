import { useState, type ReactElement } from 'react';
import { View } from 'react-native';
import { DebugMenuCellView } from './DebugMenuCellView';
import { DebugMenuItem, OpenEntryContext } from './DebugMenuItem';
import type { DebugMenuItemModel } from './DebugMenuItemModel';
import { DebugMenuSections } from './DebugMenuSections';
import { sortByTitle } from './sortByTitle';

export type RenderDebugMenuHeader = (item: DebugMenuItemModel, onPress: () => void) => ReactElement;

interface DebugMenuListProps {
  /** The menu's own sections when left out. */
  data?: readonly DebugMenuItemModel[] | undefined;
  /** Draws the row that opens an entry. */
  renderItem?: RenderDebugMenuHeader | undefined;
}

const renderHeader: RenderDebugMenuHeader = ({ title }, onPress) => <DebugMenuItem title={title} onPress={onPress} />;

/** Entries that open to their cells. A cell may hold a list of its own. */
export const DebugMenuList = ({ data, renderItem = renderHeader }: DebugMenuListProps) =>
  data ? (
    <View>
      {data.map(item => (
        <Entry key={item.title} item={item} renderItem={renderItem} />
      ))}
    </View>
  ) : (
    <DebugMenuSections renderItem={renderItem} />
  );

const Entry = ({ item, renderItem }: { item: DebugMenuItemModel; renderItem: RenderDebugMenuHeader }) => {
  const [isOpen, setOpen] = useState(false);
  return (
    <>
      <OpenEntryContext value={isOpen}>{renderItem(item, () => setOpen(!isOpen))}</OpenEntryContext>
      {isOpen && sortByTitle(item.data).map((cell, index) => <DebugMenuCellView key={index} cell={cell} />)}
    </>
  );
};
