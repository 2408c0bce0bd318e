/*
 * Runs the web shop: it turns the token from the address into a visit and sells coins under it.
 * `enter` trades the token for a visitor with a name, goods and a `visit`, which the purchase
 * buttons send back through `post`. Without a token the page only offers the ways to the app,
 * which go out over the `DeviceChannel`.
 */
import { DeviceChannel } from '../device/DeviceChannel';
import { say, write } from './say';

type Goods = {
  readonly package_identifier: string;
  readonly usd_cost: number;
  readonly package_products: readonly { readonly quantity: number }[];
};

write({
  h1: 'The web shop|La tienda web|La boutique web|Der Webshop|Il negozio web|A loja web',
  '#visitor': 'Who’s there?|¿Quién es?|Qui est là ?|Wer ist da?|Chi è?|Quem é?',
  '#sign-in':
    'Sign in with the app|Entrar con la app|Se connecter avec l’appli|Mit der App anmelden|Accedi con l’app|Entrar com o app',
  '#back': 'Back to the game|Volver al juego|Retour au jeu|Zurück zum Spiel|Torna al gioco|Voltar ao jogo',
});

const texts = {
  stale:
    'This invitation is no longer good.|Esta invitación ya no vale.|Cette invitation n’est plus valable.|Diese Einladung gilt nicht mehr.|Questo invito non vale più.|Este convite não vale mais.',
  hello: 'Hello, %s!|¡Hola, %s!|Salut, %s !|Hallo, %s!|Ciao, %s!|Olá, %s!',
  goods: '%1 coins for %2|%1 monedas por %2|%1 pièces pour %2|%1 Münzen für %2|%1 monete per %2|%1 moedas por %2',
  balance:
    'You have %1 coins now.|Ahora tienes %1 monedas.|Tu as maintenant %1 pièces.|Du hast jetzt %1 Münzen.|Ora hai %1 monete.|Agora você tem %1 moedas.',
  again: 'Try again.|Inténtalo de nuevo.|Réessaie.|Versuch es noch einmal.|Riprova.|Tente de novo.',
};
/**
 * Reads the language that `write` has set on the document, so it must not be called before that:
 * 1200 becomes 1,200 in English and 1.200 in German.
 */
const number = (count: number) => count.toLocaleString(document.documentElement.lang);

const element = (id: string) => document.getElementById(id)!;
const query = new URLSearchParams(location.search);
/** The app writes its parameters encoded twice: once more than the address needs. */
const parameter = (name: string) => decodeURIComponent(query.get(name) ?? '');

const app = new DeviceChannel(query.get('device') ?? 'a');
const goTo = (path: string) => app.post({ to: 'app', do: 'openLink', url: `https://link.store.lorimo.example${path}` });

/**
 * Gives `undefined` for a status outside 200 to 299, so callers tell a refusal from an answer by a
 * simple test.
 */
async function post<Answer>(path: string, body: object): Promise<Answer | undefined> {
  const headers = { 'Content-Type': 'application/json' };
  const response = await fetch(`/api/shop/${path}`, { method: 'POST', headers, body: JSON.stringify(body) });
  return response.ok ? ((await response.json()) as Answer) : undefined;
}

async function enter(): Promise<void> {
  // `query` undoes one encoding and `parameter` the other: `a%252Bb` in the address is read as
  // `a%2Bb` and sent as `a+b`.
  const asked = { token: parameter('token'), game_player_id: query.get('game_player_id') };
  const visitor = await post<{ visit: string; name: string; goods: readonly Goods[] }>('visits', asked);
  if (!visitor) {
    element('visitor').textContent = say(texts.stale);
    return;
  }
  element('visitor').textContent = say(texts.hello).replace('%s', visitor.name);
  // Goes only after success: with a stale token the button stays, as the way to the app.
  element('sign-in').remove();
  for (const { package_identifier, usd_cost, package_products } of visitor.goods) {
    const button = document.createElement('button');
    // A function's result goes in as it is, whereas `$` can have a meaning of its own in a
    // replacement string. The first product gives the number of coins, so a package needs at least
    // one.
    button.textContent = say(texts.goods)
      .replace('%1', number(package_products[0]!.quantity))
      .replace('%2', () => `$${usd_cost}`);
    button.onclick = async () => {
      const sold = await post<{ coins: number }>('purchases', { visit: visitor.visit, package_identifier });
      element('visitor').textContent = sold ? say(texts.balance).replace('%1', number(sold.coins)) : say(texts.again);
    };
    element('goods').append(button);
  }
}

element('sign-in').onclick = () => goTo('/store-open/2103/?duuid=a%20b&vq=123456');
element('back').onclick = () => goTo('/store-return/2103/');
if (query.has('token')) void enter();
