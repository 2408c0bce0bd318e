import { getObserverTree } from 'mobx';
import { afterAll, beforeEach, describe, expect, it, vi } from 'vitest';
import { DomainStoreTypes, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { AuthenticationMethod } from '@/net/login/AuthenticationMethod';
import { launch, phone, signInAs } from '../../../../tools/test/player';
import type { WebMessageReply } from './WebMessage';

phone.addFeatures('challenges');
afterAll(phone.server.close);
beforeEach(() => phone.reset());

const kOwn = 'https://web.lorimo.example';

type Sent = WebMessageReply & { readonly id?: string; readonly value?: unknown };

/** The app, and web views that show a page of the game. */
async function start(edit?: Parameters<typeof launch>[0]) {
  const stores = await launch(edit);
  const { WebPageChannel } = await import('./WebPageChannel');
  const config = stores.app.get(DomainStoreTypes.Config);
  vi.spyOn(config, 'getValue').mockReturnValue([kOwn, 'http://plain.lorimo.example'] as never);
  return {
    ...stores,
    economyStore: stores.app.get(DomainStoreTypes.Economy),
    openPage(address = `${kOwn}/purse?of=maya`) {
      const channel = new WebPageChannel();
      const sent: Sent[] = [];
      const onFlow = vi.fn();
      channel.open({ post: text => void sent.push(JSON.parse(text) as Sent), onFlow });
      channel.noteLocation(address);
      const send = (message: object, url = address) => channel.receive({ data: JSON.stringify(message), url });
      const ask = async (command: string, parameters?: object) => {
        await send({ type: 'request', command, parameters });
        const { data, success } = sent.at(-1)!;
        return { data, success };
      };
      return { channel, sent, onFlow, send, ask };
    },
  };
}

const coins = { type: 'request', command: 'get_user_coins' };

describe('who may speak with the app', () => {
  it.each([
    ['a page of the game', `${kOwn}/purse`, `${kOwn}/purse`, true],
    ['the same with its usual port', `${kOwn}:443/purse`, kOwn, true],
    ['a stranger', 'https://evil.example/', 'https://evil.example/', false],
    ['a stranger with a longer name', `${kOwn}.evil.example/`, `${kOwn}.evil.example/`, false],
    [
      'a stranger who writes the name elsewhere',
      `https://evil.example/@${kOwn}`,
      `https://evil.example/@${kOwn}`,
      false,
    ],
    ['another port', `${kOwn}:8443/`, `${kOwn}:8443/`, false],
    ['a subdomain', 'https://x.web.lorimo.example/', 'https://x.web.lorimo.example/', false],
    [
      'a page that anybody could have changed on the way',
      'http://plain.lorimo.example/',
      'http://plain.lorimo.example/',
      false,
    ],
    ['a stranger’s frame in a page of the game', `${kOwn}/purse`, 'https://evil.example/', false],
    ['a page of the game in a stranger’s frame', 'https://evil.example/', `${kOwn}/purse`, false],
    ['a document without an address', `${kOwn}/purse`, 'about:srcdoc', false],
  ])('%s', async (_who, shown, sender, isAnswered) => {
    const { openPage } = await start(({ RNBuildConfig }) => Object.assign(RNBuildConfig!, { buildType: 'release' }));
    const { send, sent } = openPage(shown);
    await send(coins, sender);
    await send({ type: 'flow', command: 'subscribe', parameters: { ids: ['user_coin'] } }, sender);
    expect(sent.length > 0).toBe(isAnswered);
  });

  it('old engines of Android, which cannot tell a frame from the page around it, get nothing', async () => {
    const { openPage } = await start(({ RNBuildConfig }) => Object.assign(RNBuildConfig!, { platform: 'android' }));
    const { send, sent } = openPage();
    await send(coins, `${kOwn}/purse`);
    expect(sent).toEqual([]);
    await send(coins, kOwn);
    expect(sent).toHaveLength(1);
  });

  it('nobody hears an answer or a value that was meant for the page before', async () => {
    const { economyStore, openPage } = await start();
    const { channel, send, sent } = openPage();
    await send({ type: 'flow', command: 'subscribe', parameters: { ids: ['user_coin'] } });
    sent.length = 0;
    const answering = send({ type: 'request', command: 'is_valid_word', parameters: { word: 'ZA' } });
    channel.noteLocation('https://evil.example/');
    await answering;
    economyStore.updateCoinBalance(99);
    expect(sent).toEqual([]);
  });
});

it('tells each page its values at once and at every change, until it closes', async () => {
  const { economyStore, openPage } = await start();
  economyStore.updateCoinBalance(10);
  const [first, second] = [openPage(), openPage()];
  const subscribe = { type: 'flow', command: 'subscribe', parameters: { ids: ['user_coin', 'user_coin', 'unknown'] } };
  const values = ({ sent }: typeof first) => sent.flatMap(({ id, value }) => (id === 'user_coin' ? [value] : []));
  await first.send(subscribe);
  economyStore.updateCoinBalance(20);
  await second.send(subscribe);
  economyStore.updateCoinBalance(30);
  // The page has been reloaded.
  await second.send(subscribe);
  first.channel.close();
  economyStore.updateCoinBalance(40);
  expect([values(first), values(second)]).toEqual([
    [10, 20, 30],
    [20, 30, 30, 40],
  ]);
  expect(first.sent[0]).toEqual({ id: 'user_coin', type: 'subscribe', value: 10 });
  const watches = () => getObserverTree(economyStore, 'coinBalance').observers?.map(({ name }) => name) ?? [];
  expect(watches()).toContain('WebBridgeSubscription.user_coin');
  second.channel.close();
  expect(watches()).not.toContain('WebBridgeSubscription.user_coin');
});

describe('an answer', () => {
  it('repeats the message, whatever it was', async () => {
    const { openPage } = await start();
    const { onFlow, send, sent } = openPage();
    const messages = [
      { type: 'flow', command: 'close', id: 7 },
      { type: 'flow', command: 'dance' },
      { type: 'request', command: 'constructor' },
      { type: 'gossip', webViewId: 'another' },
    ];
    for (const message of messages) await send(message);
    expect(sent.map(({ success }) => success)).toEqual([true, false, false, false]);
    const webViewId = sent[0]!.message.webViewId;
    expect(sent.map(({ message }) => message)).toEqual(messages.map(message => ({ ...message, webViewId })));
    expect(onFlow.mock.calls).toEqual([['close'], ['dance']]);
  });

  it('comes for every command, also where the feature is missing or fails', async () => {
    const recordProgress = vi.fn(async () => {
      throw new Error('The server is away');
    });
    const calls: unknown[] = [];
    phone.beforeStart = async () => {
      const { DependencyContainer } = await import('@/core/container/DependencyContainer');
      DependencyContainer.override(DomainStoreTypes.CasualGameEvent, {
        getCasualGameEventById: () => undefined,
        isBonusPuzzleEnabled: true,
        recordProgress,
        usePowerup: async () => 0,
      }).override(ScreenStoreTypes.CasualGameEvent, {
        setWaitingForInterstitial: (isWaiting: boolean) => calls.push(isWaiting),
        showInterstitialAdCompleted: () => calls.push('ad'),
      } as never);
    };
    const { openPage } = await start();
    const { ask } = openPage();
    const record = { challengeId: 1, status: 'complete' };
    expect(await ask('get_challenge', { id: 1 })).toEqual({ success: true });
    expect(await ask('casual_game_record_progess', record)).toEqual({ success: false });
    const { filmScreen } = await import('@simulator/native/ads/filmScreen');
    vi.spyOn(filmScreen, 'play').mockResolvedValue(true);
    expect(await ask('show_ad', { source: 'casual_game' })).toEqual({ data: true, success: true });
    expect(await ask('show_info_dialog')).toEqual({ data: { shouldShowNextPuzzle: false }, success: true });
    expect(calls).toEqual([true, 'ad', false]);
    expect(await ask('buy_powerup')).toEqual({ data: 0, success: true });
    expect(await ask('get_package_cost', { packageId: 'none' })).toEqual({ data: -1, success: false });
    expect(await ask('get_optimization')).toEqual({ data: null, success: false });
    expect(await ask('is_valid_word', { word: 'ZA', locale: 'en' })).toEqual({
      data: { locale: 'en', valid: true, word: 'ZA' },
      success: true,
    });
    expect(await ask('share')).toEqual({ data: null, success: true });
  });

  it('hands over the player’s credentials and writes them nowhere', async () => {
    const stores = await start();
    await signInAs(stores, 'Maya', AuthenticationMethod.Facebook);
    const written: unknown[] = [];
    for (const level of ['log', 'debug', 'info', 'warn', 'error'] as const) {
      vi.spyOn(console, level).mockImplementation((...texts) => void written.push(texts));
    }
    const breadcrumb = vi.spyOn(stores.app.get(ServiceTypes.Logging), 'leaveBreadcrumb');
    const { data } = await stores.openPage().ask('get_user_auth');
    const { authToken, facebookToken } = stores.loginStore;
    expect(data).toMatchObject({ authToken, fbToken: facebookToken, hubixId: 101, plid: 9101, bundleName: 'Lorimo3' });
    expect(authToken).toBeTruthy();
    expect(JSON.stringify([written, breadcrumb.mock.calls])).not.toContain(authToken);
  });
});
