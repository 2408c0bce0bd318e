/*
 * Lists the scheduled popups under each surfacing event, with their screens, limits, last showing
 * and cooldown. The list has two layers of different age: the items are built once, when the
 * screen first renders, while each cell asks the store for its facts as it renders.
 */
import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { DependencyContainer, ScreenStoreTypes } from '@/core/container';
import { PopupSurfacingEvent } from '@/ui/popups/PopupSurfacingEvent';
import type { ScheduledPopupConfig } from '@/ui/popups/ScheduledPopupConfig';
import type { ScheduledPopupStore } from '@/ui/popups/ScheduledPopupStore';
import { DebugMenuHorizontalMapCell } from '../menu/DebugMenuHorizontalMapCell';
import { DebugMenuItemModel } from '../menu/DebugMenuItemModel';
import { DebugMenuList } from '../menu/DebugMenuList';
import { DebugPage } from '../menu/DebugPage';

const Popup = observer(({ entry, event }: { entry: ScheduledPopupConfig; event: PopupSurfacingEvent }) => {
  const store = DependencyContainer.get(ScreenStoreTypes.ScheduledPopup);
  const { key, surfacingRequirements } = entry;
  const lastShownTime = store.getPopupShownData().get(key)?.lastShownTime;
  // A missing requirement and an empty list of screens both end as "any", since joining no names
  // gives an empty string. A last shown time of zero likewise reads "never".
  const facts = {
    screens: surfacingRequirements[event]?.screens.join(', ') || 'any',
    limits: store.getOptimizationPopupConfig(key) ?? 'none: it never shows',
    'last shown': lastShownTime ? new Date(lastShownTime).toLocaleString() : 'never',
    rests: store.isOnCooldown(key) ? 'yes' : 'no',
  };
  return <DebugMenuHorizontalMapCell title={key} data={new Map(Object.entries(facts))} />;
});

function eventItem(store: ScheduledPopupStore, event: PopupSurfacingEvent): DebugMenuItemModel {
  const item = new DebugMenuItemModel(event);
  for (const entry of store.getRegisteredPopupsForEvent(event)) {
    // The store's order is kept. An entry without requirements for this event gets no cell.
    if (entry.surfacingRequirements[event]) item.addCell(() => <Popup entry={entry} event={event} />);
  }
  // Every event keeps its item, so one with no cells gets a line that says so.
  if (item.data.length === 0) item.addCellModel({ body: 'No popup surfaces here' });
  return item;
}

/** The scheduled popups of each surfacing event, the most important first. */
export default function ScheduledPopupsScreen() {
  const scheduledPopupStore = DependencyContainer.get(ScreenStoreTypes.ScheduledPopup);
  // The initializer runs on the first render alone. A popup registered while the screen is open
  // appears once the screen is mounted anew.
  const [items] = useState(() =>
    Object.values(PopupSurfacingEvent).map(event => eventItem(scheduledPopupStore, event)),
  );
  return (
    <DebugPage>
      <DebugMenuList data={items} />
    </DebugPage>
  );
}
