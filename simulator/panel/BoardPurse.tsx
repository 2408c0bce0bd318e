/*
 * Shows the coins and ad flags that are shared with the native part, and sends the events by which
 * the board would change them. Each button posts one named event with its body to the app. The
 * line at the top is not changed by the buttons directly: it follows the shared values alone.
 */
import { useState } from 'react';
import { kStoreHeatMapProductId } from '@/core/catalogue/productIds';
import type { HybridAppEvent } from '@/core/bridge/HybridAppEvents';
import { Piece, Section } from './controls';
import type { PanelDevice } from './PanelDevice';
import { useSharedValues, type SharedValues } from './sharedValues';

/**
 * Names of shared values and their titles, shown in this order.
 */
const flags = { AdsHasNoAds: 'No ads', AdsHasNoBannerAds: 'No banners', AdsHasPermanentNoAds: 'No ads, ever' };

/** What the native part knows of the player's purse, and what its board does to it. */
export function BoardPurse({ device }: { device: PanelDevice }) {
  // Kept as typed, so that the field can be empty meanwhile. It becomes a number on sending:
  // '12.9' gives 12, '-5' and 'abc' give 0.
  const [coins, setCoins] = useState('2000');
  const shared = useSharedValues(device);
  const send = (name: HybridAppEvent, body: unknown) => device.channel.post({ to: 'app', do: 'sendEvent', name, body });
  const product = { product_identifier: kStoreHeatMapProductId };
  // Here the product is nested in `params`, while taking one off sends it bare. The callback's id
  // is added at the click, from the time, so that one use can be told from the next.
  const use = { params: { ...product, game_id: 1 }, locallyDecrement: true, queueIfNoNetwork: true };
  return (
    <Section title="Board">
      <div className="row">
        <span className="row-name">Knows</span>
        <output aria-label="Purse">{describe(shared)}</output>
      </div>
      <div className="buttons">
        <Piece onClick={() => send('UseInventoryItem', { ...use, callbackId: Date.now() })}>Use a heat map</Piece>
        <Piece onClick={() => send('LocallyDecrementInventoryItem', product)}>Take one off</Piece>
        <Piece onClick={() => send('LocallyDecrementCoins', { amount: 10 })}>Spend 10 coins</Piece>
        <Piece onClick={() => send('CoinsButtonPressed', null)}>Coins button</Piece>
        <Piece onClick={() => send('RequestJoinGuild', { guild_id: '702' })}>Ask for a club</Piece>
        <Piece onClick={() => send('LoadFileSync', { filename: 'board/tiles.json' })}>Load a file</Piece>
      </div>
      <div className="row">
        <input
          className="field wide"
          aria-label="Coins"
          inputMode="numeric"
          value={coins}
          onChange={event => setCoins(event.target.value)}
        />
        <Piece onClick={() => send('CoinAmountUpdated', Math.max(0, Math.trunc(Number(coins) || 0)))}>Coins</Piece>
      </div>
    </Section>
  );
}

const describe = (shared: SharedValues) => {
  // A flag that is unset or false adds nothing. With a balance of 50 and `AdsHasNoAds` the line
  // reads '50 coins, No ads'; without a balance it starts with '0 coins'.
  const set = Object.entries(flags).flatMap(([name, title]) => (shared[name] ? [title] : []));
  return [`${String(shared.InventoryCoinBalance ?? 0)} coins`, ...set].join(', ');
};
