import { useState } from 'react';
import { NavigationEvent } from '@/core/events/NavigationEvent';
import { samePlayer } from '@/core/life-cycle/samePlayer';
import { NavigationRouteName } from '@/shell/navigation/NavigationRouteName';
import { useEventListener } from '@/ui/hooks/useEventListener';
import { useMountEffect } from '@/ui/hooks/useMountEffect';

interface SeenEntries<Entry> {
  readonly idOf: (entry: Entry) => string;
  /** Called once for each entry that comes into view. */
  readonly onView: (entry: Entry) => void;
  /** Called when the player leaves the inbox. */
  readonly markAsSeen: (id: string) => void;
}

/** Collects what comes into view in a list. The answer belongs into the list's `onViewableItemsChanged`. */
export function useSeenEntries<Entry>({ idOf, onView, markAsSeen }: SeenEntries<Entry>) {
  const [messagesSeen] = useState(() => new Set<string>());
  // A sign-out closes the inbox, too, when the marks are the next player's already.
  const [isSamePlayer] = useState(samePlayer);
  const reportViewedMessages = () => {
    if (isSamePlayer()) messagesSeen.forEach(id => markAsSeen(id));
  };
  useEventListener(NavigationEvent.Navigate, (current, previous) => {
    if (previous === NavigationRouteName.Inbox && current !== NavigationRouteName.Inbox) reportViewedMessages();
  });
  useMountEffect(() => reportViewedMessages);
  // The list takes the first one that it is given for ever.
  const [note] = useState(() => ({ viewableItems }: { viewableItems: readonly { item: Entry }[] }) => {
    for (const { item } of viewableItems) {
      const id = idOf(item);
      if (messagesSeen.has(id)) continue;
      messagesSeen.add(id);
      onView(item);
    }
  });
  return note;
}
