import { useEffect, useRef, useState } from 'react';
import { ActivityIndicator } from 'react-native-web';

interface RefreshControlProps {
  refreshing: boolean;
  onRefresh?: () => void;
  tintColor?: string;
}

/** In points: a shorter pull springs back. */
const kPull = 70;
/** How far down the list rests while it is refreshed. */
const kRest = 52;
/** From here on a finger pulls, and what lies under it is not pressed. */
const kSlack = 10;

/** What a browser lacks: a list follows a finger that pulls it down from its upper end. It stands at the list's top. */
export function RefreshControl({ refreshing, onRefresh, tintColor }: RefreshControlProps) {
  const [pull, setPull] = useState(0);
  const room = useRef<HTMLDivElement>(null);
  const latest = useRef(onRefresh);
  useEffect(() => {
    latest.current = onRefresh;
  });

  useEffect(() => {
    const list = room.current!.parentElement!;
    const listening = new AbortController();
    const listen = <Type extends 'click' | 'pointerdown' | 'pointermove'>(
      type: Type,
      listener: (event: HTMLElementEventMap[Type]) => void,
    ) => list.addEventListener(type, listener, { capture: true, signal: listening.signal });

    let start: number | undefined;
    let distance = 0;
    listen('pointerdown', ({ clientY }) => {
      distance = 0;
      start = list.scrollTop <= 0 ? clientY : undefined;
    });
    listen('pointermove', ({ buttons, clientY }) => {
      if (start === undefined || buttons === 0) return;
      distance = Math.max(distance > kSlack ? kSlack + 1 : 0, clientY - start);
      setPull(distance > kSlack ? distance / 2 : 0);
    });
    const end = () => {
      if (start !== undefined && distance >= kPull) latest.current?.();
      start = undefined;
      setPull(0);
    };
    // The finger may leave the list, for a button that lies over it.
    for (const type of ['pointerup', 'pointercancel'] as const)
      document.addEventListener(type, end, { capture: true, signal: listening.signal });
    listen('click', event => distance > kSlack && event.stopPropagation());
    return () => listening.abort();
  }, []);

  const height = Math.max(pull, refreshing ? kRest : 0);
  return (
    <div
      ref={room}
      style={{
        display: 'flex',
        flexShrink: 0,
        alignItems: 'center',
        justifyContent: 'center',
        height,
        overflow: 'hidden',
        transition: pull ? undefined : 'height 200ms',
      }}
    >
      {height > 0 && (
        <ActivityIndicator
          animating={refreshing}
          hidesWhenStopped={false}
          {...(tintColor && { color: tintColor })}
          accessibilityLabel="Refreshing"
        />
      )}
    </div>
  );
}
