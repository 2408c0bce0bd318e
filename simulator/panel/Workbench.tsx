/*
 * Lays out the simulator: one or two devices on a stage, and a panel for the chosen device and the
 * server. The stage is measured whenever its size changes, and the devices share the width
 * equally. In a narrow window there is one device, and the panel opens with a handle.
 */
import { useLayoutEffect, useRef, useState } from 'react';
import { Console } from './Console';
import { Piece } from './controls';
import { DeviceFrame, type Room } from './DeviceFrame';
import { DeviceSwitches } from './DeviceSwitches';
import { otherDevice, ownDevice, type PanelDevice } from './PanelDevice';
import { ServerSwitches } from './ServerSwitches';

/** A window narrower than this has no room for a panel beside the device. */
const kNarrowWidth = 820;
const kGap = 32;

export function Workbench() {
  // Kept for the browser tab's session, so a reload brings the second device back. Storage holds
  // text, hence the comparison with 'true'.
  const [hasBoth, setHasBoth] = useState(() => sessionStorage.getItem('hasBoth') === 'true');
  const [chosen, setChosen] = useState(ownDevice);
  const [isOpen, setIsOpen] = useState(false);
  const [stage, room, isNarrow] = useRoom();
  // A narrow window hides the second device but leaves hasBoth alone, so it returns when the
  // window grows.
  const devices = hasBoth && !isNarrow ? [ownDevice, otherDevice] : [ownDevice];
  // The gaps are taken off before the width is shared: 1032 for two devices gives (1032 - 32) / 2
  // = 500 each.
  const roomForEach = { height: room.height, width: (room.width - kGap * (devices.length - 1)) / devices.length };

  // Here hasBoth is still the value before the press. Adding the second device therefore chooses
  // it, and removing it goes back to the own one.
  const toggleSecond = () => {
    sessionStorage.setItem('hasBoth', String(!hasBoth));
    setHasBoth(!hasBoth);
    setChosen(hasBoth ? ownDevice : otherDevice);
  };

  return (
    <div className={isNarrow ? 'workbench narrow' : 'workbench'}>
      <main ref={stage}>
        {devices.map(device => (
          <DeviceFrame
            key={device.id}
            device={device}
            room={roomForEach}
            isFramed={!isNarrow}
            isChosen={devices.length > 1 && device === chosen}
            onChoose={() => setChosen(device)}
          />
        ))}
      </main>
      {isNarrow && (
        <button className="handle" aria-expanded={isOpen} aria-label="Simulator" onClick={() => setIsOpen(!isOpen)} />
      )}
      {(!isNarrow || isOpen) && (
        <Panel device={chosen}>
          {!isNarrow && <Piece onClick={toggleSecond}>{hasBoth ? 'One device' : 'Second device'}</Piece>}
        </Panel>
      )}
    </div>
  );
}

function Panel({ device, children }: { device: PanelDevice; children: React.ReactNode }) {
  // The tab stays when another device is chosen, but DeviceSwitches is keyed by the device and
  // starts afresh.
  const [tab, setTab] = useState<'device' | 'server'>('device');
  return (
    <aside aria-label="Simulator">
      <header className="tabs">
        <div className="segments" role="tablist">
          <button role="tab" aria-selected={tab === 'device'} onClick={() => setTab('device')}>
            {device.name}
          </button>
          <button role="tab" aria-selected={tab === 'server'} onClick={() => setTab('server')}>
            Server
          </button>
        </div>
        {children}
      </header>
      <div className="switches" role="tabpanel">
        {tab === 'device' ? <DeviceSwitches key={device.id} device={device} /> : <ServerSwitches />}
      </div>
      <Console />
    </aside>
  );
}

/** The space for devices, and whether the window is too narrow for anything else. */
function useRoom() {
  const stage = useRef<HTMLElement>(null);
  const [room, setRoom] = useState<Room>({ width: 0, height: 0 });
  const [isNarrow, setIsNarrow] = useState(() => innerWidth < kNarrowWidth);
  useLayoutEffect(() => {
    const measure = () => {
      // The client size includes the padding, which the devices can't use. One side is read and
      // taken twice, so opposite sides must have equal padding.
      const { paddingLeft, paddingTop } = getComputedStyle(stage.current!);
      setIsNarrow(innerWidth < kNarrowWidth);
      setRoom({
        width: stage.current!.clientWidth - 2 * Number.parseFloat(paddingLeft),
        height: stage.current!.clientHeight - 2 * Number.parseFloat(paddingTop),
      });
    };
    // The observer also reports once when it begins to observe, which replaces the initial room of
    // 0 by 0.
    const observer = new ResizeObserver(measure);
    observer.observe(stage.current!);
    return () => observer.disconnect();
  }, []);
  // Keeps this a tuple, so that each of the three has its own type when taken apart.
  return [stage, room, isNarrow] as const;
}
