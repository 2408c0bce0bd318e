import { useState } from 'react';
import type { HybridAppEvent } from '@/core/bridge/HybridAppEvents';
import { Menu, option, Piece, Section } from './controls';
import { useSettings, type PanelDevice } from './PanelDevice';

/** By user id; the app may not know Zoë, and nobody has the last id. */
const opponents = { 102: 'Greta', 103: 'Leo', 106: 'Inês', 124: 'Zoë', 999: 'Nobody' };

/** The native part's own ways to a new game. */
export function NativeGames({ device }: { device: PanelDevice }) {
  const { platform } = useSettings(device);
  const [opponent, setOpponent] = useState('102');
  const opponentId = Number(opponent);
  const createType = platform === 'android' ? 'InviteFriend' : 'invite_friend';
  const ask = (name: HybridAppEvent) => () =>
    device.channel.post({ to: 'app', do: 'sendEvent', name, body: { hubixId: opponentId, createType } });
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
    </Section>
  );
}
