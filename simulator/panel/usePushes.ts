import { useEffect } from 'react';
import { kIconBadge } from '../device/deviceStorage';
import { isInUse } from '../device/savedSession';
import type { Push } from '../server/pushes';
import type { PanelDevice } from './PanelDevice';
import { useConsole } from './server';

const kKey = 'lastPush';

/** Brings the notifications that the server sends to the device that they are for. */
export function usePushes(device: PanelDevice): void {
  const { id, notifications, simulated } = device;
  const entries = useConsole();
  useEffect(() => {
    const { storage, settings } = simulated;
    // The console is sent anew after a lost connection.
    const last = Number(storage.get(kKey) ?? 0);
    const fresh = entries.filter(({ kind, time }) => kind === 'push' && time > last);
    if (fresh.length === 0) return;
    storage.set(kKey, String(fresh.at(-1)!.time));
    // Players who have the app before them see there what has happened.
    const isInFront = settings.isRunning && settings.foreground;
    for (const { details, id: entry } of fresh) {
      const { to, title, message, link, isNews, data } = details as Push;
      // A sign-out gives the device's address back.
      if (!to.includes(`push-${id}`) || !isInUse(storage)) continue;
      if (isInFront) {
        if (data) device.channel.post({ to: 'app', do: 'hearOfGame', gameId: data.game_id });
        continue;
      }
      if (isNews) storage.set(kIconBadge, String(Number(storage.get(kIconBadge) ?? 0) + 1));
      if (data) device.wake(data);
      const date = Date.now() + settings.clockOffset;
      const names = { channelId: 'push', largeIcon: '', smallIcon: '', tag: String(entry) };
      notifications.schedule({
        ...names,
        id: entry,
        date,
        title,
        message,
        link: link.startsWith('https:') ? link : `https://www.lorimo.example/?${link}`,
      });
    }
  }, [device, entries, id, notifications, simulated]);
}
