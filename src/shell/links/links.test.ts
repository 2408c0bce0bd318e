import { describe, expect, it, vi } from 'vitest';
import { AppInfoService } from '@/core/build/AppInfoService';
import { DependencyContainer, DomainStoreTypes } from '@/core/container';
import { DeepLinkDomains, isOfDomain } from './DeepLinkDomains';
import { DeepLinkTaxonomy } from './DeepLinkTaxonomy';
import { describeTarget } from './describeTarget';
import { getActionRoute } from './getActionRoute';
import { parseNormalLinkParameters } from './parseNormalLinkParameters';
import { DeepLinkNavigationRoute } from './vocabulary/DeepLinkNavigationRoute';

const { Conditional, Dialog, FeatureStore, Invalid, Undefined } = DeepLinkNavigationRoute;

const parse = (query: string) => parseNormalLinkParameters(`https://www.lorimo.example/?${query}`);

describe('where a link leads', () => {
  it.each([
    ['qv_action=navigate&qv_screen=games_list&qv_games_list_section=your_turn', 'GameList', { section: 'YourTurn' }],
    ['qv_action=navigate&qv_screen=games_list&qv_section=rewards_drawer', 'GameList', { open: true }],
    ['qv_action=navigate&qv_screen=leaderboard&qv_tab=global', 'Leaderboard', { tabKey: 'global' }],
    ['qv_action=navigate&qv_screen=achievements', 'AchievementList', { tabKey: 'all' }],
    ['qv_action=navigate&qv_screen=profile_inventory', 'TabbedProfile', { tabKey: 'inventory' }],
    ['qv_action=navigate&qv_screen=store&qv_store_tab_index=powerups&qv_tab=coins', 'Store', { tabKey: 'powerups' }],
    ['qv_action=navigate&qv_screen=casual_game&qv_content_identifier=7', 'InGameEvents', { open: true }],
    ['qv_action=navigate&qv_screen=tile_info_dialog', Dialog, {}],
    ['qv_action=navigate&qv_screen=season_pass', FeatureStore, {}],
    ['qv_action=navigate&qv_screen=gameboard_or_create_game', Conditional, {}],
    ['qv_action=navigate&qv_game=quick_play_event_duels', FeatureStore, {}],
    ['qv_action=game&qv_game_id=17', 'Gameboard', {}],
    ['qv_action=create&qv_smart_match=1', FeatureStore, {}],
    ['qv_action=create&qv_opponent_id=102', 'Gameboard', {}],
    ['qv_action=open&qv_game=practice_mode', FeatureStore, {}],
    ['qv_feature=referrals', FeatureStore, {}],
    ['qv_action=chat&qv_game_id=17', 'Conversation', {}],
    // The native part's
    ['qv_action=open', Undefined, {}],
    ['qv_action=navigate&qv_screen=nowhere', Undefined, {}],
    // Nobody's
    ['', Invalid, {}],
    ['qv_action=undefined', Invalid, {}],
    ['qv_action=constructor', Invalid, {}],
    ['qv_feature=toString', Invalid, {}],
    ['qv_action=navigate&qv_screen=__proto__', Undefined, {}],
    ['qv_action=navigate&qv_screen={"toString":1}', Undefined, {}],
    ['qv_action=navigate&qv_screen=leaderboard&qv_tab=constructor', 'Leaderboard', {}],
    ['qv_action=navigate&qv_screen=games_list&qv_section=["your_turn"]', 'GameList', {}],
  ])('%s', (query, route, target) => {
    const parameters = parse(query);
    expect([getActionRoute(parameters), describeTarget(parameters)]).toEqual([route, target]);
  });

  it('finds the inventory where the first edition has it', () => {
    vi.spyOn(AppInfoService, 'isLorimo1').mockReturnValue(true);
    const tabs = ['inventory', 'profile'].map(tab => `qv_action=navigate&qv_screen=profile&qv_tab=${tab}`);
    expect(tabs.map(tab => getActionRoute(parse(tab)))).toEqual(['Inventory', 'TabbedProfile']);
    vi.restoreAllMocks();
  });
});

describe('what a link’s query says', () => {
  it.each([
    ['qv_edit=true&qv_value=007&autostart=0', { qv_edit: true, qv_value: '007', autostart: 0 }],
    ['qv_class=two+words&qv_class=later&qv_family=100%', { qv_class: 'two words', qv_family: '100%' }],
    ['qv_word=true', { qv_word: 'true' }],
    ['qv_content_identifier=12345678901234567890', { qv_content_identifier: '12345678901234567890' }],
    ['qv_game_id=-3&qv_user_id=1.5&qv_opponent_id="7"&qv_guild_id=..%2Fusers', { qv_game_id: -3 }],
    ['__proto__={"isRich":true}&constructor=1&qv_edit={"__proto__":{"isRich":true},"a":1}', { qv_edit: { a: 1 } }],
    ['link=https%3A%2F%2Fevil.example', {}],
  ])('%s', (query, expected) => {
    const { link, qv_action, ...parameters } = parse(query);
    expect(parameters).toEqual(expected);
    expect([link, qv_action]).toEqual([`https://www.lorimo.example/?${query}`, 'undefined']);
    expect({}).not.toHaveProperty('isRich');
  });
});

it('counts the short plain words of a link, and nothing else that it carries', () => {
  const count = vi.fn();
  DependencyContainer.override(DomainStoreTypes.Analytics, { count });
  const query = `qv_action=game&qv_class=spring&qv_value=7&qv_family={"mail":"a@b.example"}&qv_genus=${'x'.repeat(65)}`;
  DeepLinkTaxonomy.trackDeepLink(parse(query));
  expect(count.mock.calls[0]).toEqual([
    { counter: 'flows', kingdom: 'deeplink', phylum: 'game', class: 'spring', value: 7 },
  ]);
});

it.each([
  ['https://lorimo.example', true],
  ['https://WWW.lorimo.example:443/?qv_action=game', true],
  ['https://lorimo.example.evil.example/', false],
  ['https://evillorimo.example/', false],
  ['https://evil.example/lorimo.example', false],
  ['https://evil.example/x@lorimo.example/', false],
  ['https://lorimo.example@evil.example/', false],
  ['https://evil.example\\@lorimo.example/', false],
  ['https://evil.example#@lorimo.example/', false],
  ['//lorimo.example', false],
])(`%s is of the domain ${DeepLinkDomains.Web}: %s`, (link, isOurs) => {
  expect(isOfDomain(link, 'Web')).toBe(isOurs);
});
