import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { ScreenStoreTypes } from '@/core/container';
import { useDependency } from '@/ui/hooks/useDependency';
import { PopupSurfacingEvent } from '@/ui/popups/PopupSurfacingEvent';
import type { ScheduledPopupConfig } from '@/ui/popups/ScheduledPopupConfig';
import type { ScheduledPopupStore } from '@/ui/popups/ScheduledPopupStore';
import { DebugMenuCell } from '../menu/DebugMenuCell';
import { DebugMenuHorizontalMapCell } from '../menu/DebugMenuHorizontalMapCell';
import { DebugMenuItemModel } from '../menu/DebugMenuItemModel';
import { DebugMenuList } from '../menu/DebugMenuList';
import { DebugPage } from '../menu/DebugPage';
import { kDebugScheduledPopupMenuScreenStore } from './DebugScheduledPopupMenuScreenStore';

const Popup = observer(({ entry, event }: { entry: ScheduledPopupConfig; event: PopupSurfacingEvent }) => {
  const store = useDependency(ScreenStoreTypes.ScheduledPopup);
  const { key, surfacingRequirements } = entry;
  const lastShownTime = store.getPopupShownData().get(key)?.lastShownTime;
  const facts = {
    screens: surfacingRequirements[event]?.screens.join(', ') || 'any',
    limits: store.getOptimizationPopupConfig(key) ?? 'none: it never shows',
    'last shown': lastShownTime ? new Date(lastShownTime).toLocaleString() : 'never',
    rests: store.isOnCooldown(key) ? 'yes' : 'no',
  };
  return <DebugMenuHorizontalMapCell title={key} data={new Map(Object.entries(facts))} />;
});

const StandIn = observer(({ popup }: { popup: string }) => {
  const store = useDependency(kDebugScheduledPopupMenuScreenStore);
  const body = store.standIns.has(popup) ? 'A dialog stands in for it, from the next start on' : undefined;
  return <DebugMenuCell title={popup} body={body} onPress={() => store.toggleStandIn(popup)} />;
});

function eventItem(store: ScheduledPopupStore, event: PopupSurfacingEvent): DebugMenuItemModel {
  const item = new DebugMenuItemModel(event);
  for (const entry of store.getRegisteredPopupsForEvent(event)) {
    if (entry.surfacingRequirements[event]) item.addCell(() => <Popup entry={entry} event={event} />);
  }
  if (item.data.length === 0) item.addCellModel({ body: 'No popup surfaces here yet' });
  return item;
}

function standInItem(title: string, keys: readonly string[]): DebugMenuItemModel {
  const item = new DebugMenuItemModel(title);
  for (const key of keys.toSorted()) item.addCell(() => <StandIn popup={key} />);
  return item;
}

/** The scheduled popups of each surfacing event, the most important first, and dialogs for those that are to come. */
export default function ScheduledPopupsScreen() {
  const scheduledPopupStore = useDependency(ScreenStoreTypes.ScheduledPopup);
  const { popupsToCome } = useDependency(kDebugScheduledPopupMenuScreenStore);
  const [items] = useState(() => [
    ...Object.values(PopupSurfacingEvent).map(event => eventItem(scheduledPopupStore, event)),
    standInItem('Scheduled popups to come', popupsToCome.scheduled),
    standInItem('First-use popups to come', popupsToCome.firstUse),
  ]);
  return (
    <DebugPage>
      <DebugMenuList data={items} />
    </DebugPage>
  );
}
