import { DeviceChannel } from '../device/DeviceChannel';

type Goods = {
  readonly package_identifier: string;
  readonly usd_cost: number;
  readonly package_products: readonly { readonly quantity: number }[];
};

const element = (id: string) => document.getElementById(id)!;
const query = new URLSearchParams(location.search);
/** The app writes its parameters encoded twice: once more than the address needs. */
const parameter = (name: string) => decodeURIComponent(query.get(name) ?? '');

const app = new DeviceChannel(query.get('device') ?? 'a');
const goTo = (path: string) => app.post({ to: 'app', do: 'openLink', url: `https://link.store.lorimo.example${path}` });

async function post<Answer>(path: string, body: object): Promise<Answer | undefined> {
  const headers = { 'Content-Type': 'application/json' };
  const response = await fetch(`/api/shop/${path}`, { method: 'POST', headers, body: JSON.stringify(body) });
  return response.ok ? ((await response.json()) as Answer) : undefined;
}

async function enter(): Promise<void> {
  const asked = { token: parameter('token'), game_player_id: query.get('game_player_id') };
  const visitor = await post<{ visit: string; name: string; goods: readonly Goods[] }>('visits', asked);
  if (!visitor) {
    element('visitor').textContent = 'This invitation is no longer good.';
    return;
  }
  element('visitor').textContent = `Hello, ${visitor.name}!`;
  element('sign-in').remove();
  for (const { package_identifier, usd_cost, package_products } of visitor.goods) {
    const button = document.createElement('button');
    button.textContent = `${package_products[0]!.quantity.toLocaleString('en')} coins for $${usd_cost}`;
    button.onclick = async () => {
      const sold = await post<{ coins: number }>('purchases', { visit: visitor.visit, package_identifier });
      element('visitor').textContent = sold ? `You have ${sold.coins.toLocaleString('en')} coins now.` : 'Try again.';
    };
    element('goods').append(button);
  }
}

element('sign-in').onclick = () => goTo('/store-open/2103/?duuid=a%20b&vq=123456');
element('back').onclick = () => goTo('/store-return/2103/');
if (query.has('token')) void enter();
