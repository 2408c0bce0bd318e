// @vitest-environment jsdom
import { NavigationRouteContext } from '@react-navigation/native';
import { render } from '@testing-library/react';
import { expect, it } from 'vitest';
import { GameType } from '@/core/bridge/GameType';
import { DependencyContainer } from '@/core/container/DependencyContainer';
import { DomainStoreTypes } from '@/core/container/DomainStoreTypes';
import { ChatDictionaryTabletSidePanel, type SidePanelProps } from './featureParts';
import { SidePanelSelection } from './SidePanelSelection';
import { TabletGameboardSidePanel } from './TabletGameboardSidePanel';

const game = {
  gameType: GameType.Classic,
  isPracticeMode: false,
  isAgainstOpenPracticePartner: false,
  navigation: null,
};

it.each<[string, Partial<SidePanelProps>, boolean, string]>([
  ['with the chat that the player came for', {}, true, 'Chat'],
  ['with the dictionary for players who may not chat', {}, false, 'Dictionary'],
  ['without a chat in a solo game', { gameType: GameType.SoloSeries }, true, 'Dictionary, silent'],
  ['without a chat in a practice game', { isPracticeMode: true }, true, 'Dictionary, silent'],
])('opens %s', (_title, props, chatEnabled, expected) => {
  DependencyContainer.override(DomainStoreTypes.PlayerSafety, { chatEnabled });
  let shown = '';
  ChatDictionaryTabletSidePanel.register(({ initalSelectedScreen, disableChat }) => {
    shown = SidePanelSelection[initalSelectedScreen!] + (disableChat ? ', silent' : '');
    return null;
  });
  const route = { key: 'board', name: 'TabletGameboard', params: { showLandscapeTabletChat: true } };
  render(
    <NavigationRouteContext value={route}>
      <TabletGameboardSidePanel {...game} {...props} />
    </NavigationRouteContext>,
  );
  expect(shown).toBe(expected);
});
