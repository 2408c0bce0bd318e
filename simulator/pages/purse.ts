/*
 * Shows the coins the app reports and, on a press, the player's number; `load_complete` is sent
 * last, once the subscription and handlers stand.
 */
import { ask, subscribe, tell } from './appChannel';

const element = (id: string) => document.getElementById(id)!;

subscribe<number>('user_coin', coins => {
  element('coins').textContent = coins.toLocaleString('en');
});

element('who').onclick = async () => {
  const { data } = await ask('get_user_auth');
  element('player').textContent = `You are player ${(data as { hubixId: number }).hubixId}.`;
};
element('close').onclick = () => tell('close');

tell('load_complete');
