import { useState } from 'react';
import { Piece } from './controls';
import type { PanelDevice } from './PanelDevice';

/** The native part tells the app of a new balance, as after something was bought on the board. */
export function CoinsField({ device }: { device: PanelDevice }) {
  const [coins, setCoins] = useState('2000');
  const body = Math.max(0, Math.trunc(Number(coins) || 0));
  return (
    <div className="row">
      <input
        className="field wide"
        aria-label="Coins"
        inputMode="numeric"
        value={coins}
        onChange={event => setCoins(event.target.value)}
      />
      <Piece onClick={() => device.channel.post({ to: 'app', do: 'sendEvent', name: 'CoinAmountUpdated', body })}>
        Coins
      </Piece>
    </div>
  );
}
