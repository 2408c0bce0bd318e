/*
 * Plays the native part towards the app: the buttons post events over the device's channel, with
 * the opponent, the bot or the tiles picked in the menus. These picks live here and start from
 * fixed values, whatever the app has at that time. The last switch is different, as it changes the
 * simulated device's settings and posts nothing.
 */
import { useState } from 'react';
import type { HybridAppEvent } from '@/core/bridge/HybridAppEvents';
import { Menu, option, Piece, Section, Segments } from './controls';
import { useSettings, type PanelDevice } from './PanelDevice';

/** By user id; the app may not know Zoë, and nobody has the last id. */
const opponents = { 102: 'Greta', 103: 'Leo', 106: 'Inês', 124: 'Zoë', 999: 'Nobody' };

/** The last ones belong to few players: the server refuses them to the others. */
const tiles = { default: 'Classic', tileset_coral: 'Coral', tileset_candy: 'Candy', tileset_castle: 'Castle' };

/** By their places on the ladder. */
const bots = ['Dot', 'Dash', 'Comma', 'Tilde', 'Quote', 'Plus', 'Caret', 'Query', 'Bang'];

/** The native part's own ways to a new game, and to other tiles. */
export function NativeGames({ device }: { device: PanelDevice }) {
  const { areBotsSilent, platform } = useSettings(device);
  // The picks are strings, because the keys of an object and the indices made for the menu are.
  // They become numbers just before they are sent.
  const [opponent, setOpponent] = useState('102');
  const [tileset, setTileset] = useState('default');
  // An index into the list of bots, counted from 0: "2" is Comma and goes out as goalIndex 2.
  // Reordering the list changes which index a name sends.
  const [goalIndex, setGoalIndex] = useState('2');
  // Unlike the other menus, this one sends as soon as something is picked. The menu shows the new
  // tiles without waiting for an answer.
  const equip = (id: string) => {
    setTileset(id);
    device.channel.post({ to: 'app', do: 'sendEvent', name: 'SetActiveTileset', body: { tileset_id: id } });
  };
  const opponentId = Number(opponent);
  // The same way of creating a game is spelled differently on each platform.
  const createType = platform === 'android' ? 'InviteFriend' : 'invite_friend';
  const send = (name: HybridAppEvent, body?: object) => device.channel.post({ to: 'app', do: 'sendEvent', name, body });
  // Gives back a handler for a button. It sends the opponent and the createType of the latest
  // render, so a new pick counts from the next press.
  const ask = (name: HybridAppEvent) => () => send(name, { hubixId: opponentId, createType });
  return (
    <Section title="The native part asks for">
      <Menu
        name="A game with"
        value={opponent}
        onChange={setOpponent}
        options={Object.entries(opponents).map(([id, name]) => option(id, name))}
      />
      <div className="buttons">
        <Piece onClick={ask('CreateGameWithUser')}>At once</Piece>
        <Piece onClick={ask('ShowCreateGameDialog')}>After the dialog</Piece>
        <Piece onClick={() => device.channel.post({ to: 'app', do: 'requestRematch', opponentId })}>As a rematch</Piece>
      </div>
      <Menu
        name="The ladder’s bot"
        value={goalIndex}
        onChange={setGoalIndex}
        options={bots.map((name, index) => option(String(index), name))}
      />
      <div className="buttons">
        <Piece onClick={() => send('CreateSoloChallengeGame', { goalIndex: Number(goalIndex) })}>A game</Piece>
        <Piece onClick={() => send('SoloChallengeBypassTimeRemainingForGoal')}>No wait for the next one</Piece>
      </div>
      <Menu
        name="Tiles"
        value={tileset}
        onChange={equip}
        options={Object.entries(tiles).map(([id, name]) => option(id, name))}
      />
      <Segments
        name="Bots of ladders"
        value={areBotsSilent}
        onChange={isSilent => device.simulated.change({ areBotsSilent: isSilent })}
        options={[option(false, 'Answer'), option(true, 'Are silent')]}
      />
    </Section>
  );
}
