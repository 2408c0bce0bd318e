/*
 * Opens any of the board's dialogs in the app and shows what the board has stored. A chosen name
 * picks sample props, which can be edited as JSON before both are posted to the device's channel.
 * The lists below come the other way: they follow the board's cache in the simulated storage and
 * are drawn again when it changes.
 */
import { useEffect, useState } from 'react';
import { RNDialogName } from '@/features/board/dialogs/RNDialogName';
import { kBoardCache } from '../native/gameboard/boardCache';
import { Piece, Section, Toggle } from './controls';
import { JsonField } from './fields';
import type { PanelDevice } from './PanelDevice';

/**
 * Where the tooltip's sample says the touched component is.
 */
const anchor = { pageX: 150, pageY: 630, width: 60, height: 60 };

/** What each dialog can be tried with. */
const samples: Readonly<Record<string, object>> = {
  [RNDialogName.RNCapsuleDialog]: { title: 'Bingo!', subtitle: 'All seven tiles' },
  [RNDialogName.RNConfirmationDialog]: { title: 'Sure?', buttonText: 'Yes', secondaryButtonText: 'No' },
  [RNDialogName.RNTooltip]: {
    tooltipText: 'Here is where your letters live',
    tooltipPosition: 'above',
    arrowAlignment: 'center',
    touchableComponentPosition: anchor,
  },
  [RNDialogName.RNPositionableContentDebugDialog]: {
    positionableProps: { top: 0.2, left: 0.1, width: 0.8, height: 0.4 },
    childPositionProps: { top: 0.5, left: 0.5, width: 0.5, height: 0.5 },
  },
  // It stays open only while the player has tiles to lay or to take.
  [RNDialogName.RNWordRivalsDraftingDialog]: {
    tileChoice: [
      { tile_id: 1, letter: 'V', tile_value: 5 },
      { tile_id: 2, letter: 'E', tile_value: 1 },
    ],
    rackSlot: 5,
    numSlotsToShow: 2,
  },
  [RNDialogName.RNWordRivalsOpponentIsDraftingTooltip]: {
    positionableProps: { top: 0.06, left: 0.55, width: 0.4, height: 0.06 },
  },
  [RNDialogName.RNWordRivalsEndOfGameDialog]: { endOfGameType: 'Win', autoDismissDelay: 2000 },
  [RNDialogName.RNWordRivalsOpponentResignedDialog]: {},
  [RNDialogName.RNWordRivalsOpponentDisconnectDialog]: {},
};

/** What the board knows and what it has the script show. */
export function BoardDialogs({ device }: { device: PanelDevice }) {
  const [name, setName] = useState<string>(RNDialogName.RNCapsuleDialog);
  // Stays undefined until the JSON is edited. From then on it replaces the sample as a whole; the
  // two are not merged.
  const [own, setOwn] = useState<unknown>();
  const [isHeld, setIsHeld] = useState(false);
  // A name without a sample, such as one half typed, gets empty props.
  const props = (own ?? samples[name] ?? {}) as object;
  const hold = (isOn: boolean) => {
    // The toggle shows what was last posted from here. It starts off and is not read back from the
    // device.
    setIsHeld(isOn);
    device.channel.post({ to: 'app', do: 'holdPositions', isHeld: isOn });
  };
  return (
    <Section title="The board’s dialogs">
      <div className="row">
        <input
          className="field wide"
          aria-label="Dialog"
          list="board-dialogs"
          value={name}
          onChange={event => {
            setName(event.target.value);
            // Props edited for one dialog must not go to the next. The JSON field has the name as
            // its key, so it too is mounted afresh and starts from the new sample.
            setOwn(undefined);
          }}
        />
        <datalist id="board-dialogs">
          {Object.values(RNDialogName).map(known => (
            <option key={known} value={known} />
          ))}
        </datalist>
        <Piece onClick={() => device.channel.post({ to: 'app', do: 'openBoardDialog', name, props })}>Open it</Piece>
      </div>
      <Piece onClick={() => device.channel.post({ to: 'app', do: 'sendEvent', name: 'ShowPopupEventsDebugMenu' })}>
        Why first-use popups show
      </Piece>
      <JsonField key={name} name="With" value={props} onChange={setOwn} />
      <Toggle name="Keeps its places to itself" isOn={isHeld} onChange={hold} />
      <Cache device={device} />
    </Section>
  );
}

type Values = Readonly<Record<string, unknown>>;

/**
 * Shows the board's cache as two lists that can be folded out, split by the beginnings of the
 * keys.
 */
function Cache({ device: { simulated } }: { device: PanelDevice }) {
  const { storage } = simulated;
  // Read in an initialiser, so that storage is asked at mounting and not at each render. Later
  // texts come through the watcher.
  const [text, setText] = useState(() => storage.get(kBoardCache));
  // What `watch` returns serves as the effect's cleanup and ends the watching when the storage
  // changes or the panel goes.
  useEffect(() => storage.watch(kBoardCache, setText), [storage]);
  // Without a stored text there is nothing known, and both lists are empty. A stored one has to be
  // a JSON object.
  const known = Object.entries(JSON.parse(text ?? '{}') as Values);
  // A key such as 'GameboardX' goes to the second list, 'X' to the first. Both lists use this one
  // test, so an entry is in exactly one of them.
  const isGlobal = ([key]: readonly [string, unknown]) => key.startsWith('Gameboard');
  return (
    <>
      <Known title="Knows of this game" values={known.filter(entry => !isGlobal(entry))} />
      <Known title="Knows at any time" values={known.filter(isGlobal)} />
    </>
  );
}

/**
 * Values are written with an indent of two, each folded under its key.
 */
const Known = ({ title, values }: { title: string; values: readonly (readonly [string, unknown])[] }) => (
  <details>
    <summary>{title}</summary>
    {values.map(([key, value]) => (
      <details key={key}>
        <summary>{key}</summary>
        <pre aria-label={key}>{JSON.stringify(value, null, 2)}</pre>
      </details>
    ))}
  </details>
);
