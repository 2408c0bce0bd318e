// @vitest-environment jsdom
import { NavigationRouteContext } from '@react-navigation/native';
import { render, waitFor } from '@testing-library/react';
import { expect, it } from 'vitest';
import { GameType } from '@/core/bridge/GameType';
import { DependencyContainer, DomainStoreTypes } from '@/core/container';
import { ChatDictionaryTabletSidePanel, type SidePanelProps } from './featureParts';
import { SidePanelSelection } from './featureParts';
import { TabletGameboardSidePanel } from './TabletGameboardSidePanel';

const game = {
  gameType: GameType.Classic,
  isPracticeMode: false,
  isAgainstOpenPracticePartner: false,
  navigation: null,
};

const Panel = ({ initalSelectedScreen, disableChat }: SidePanelProps) =>
  SidePanelSelection[initalSelectedScreen!] + (disableChat ? ', silent' : '');
ChatDictionaryTabletSidePanel.register(async () => ({ default: Panel }));

it.each<[string, Partial<SidePanelProps>, boolean, string]>([
  ['with the chat that the player came for', {}, true, 'Chat'],
  ['with the dictionary for players who may not chat', {}, false, 'Dictionary'],
  ['without a chat in a solo game', { gameType: GameType.SoloSeries }, true, 'Dictionary, silent'],
  ['without a chat in a practice game', { isPracticeMode: true }, true, 'Dictionary, silent'],
])('opens %s', async (_title, props, chatEnabled, expected) => {
  DependencyContainer.override(DomainStoreTypes.PlayerSafety, { chatEnabled } as never);
  const route = { key: 'board', name: 'TabletGameboard', params: { showLandscapeTabletChat: true } };
  const { container } = render(
    <NavigationRouteContext value={route}>
      <TabletGameboardSidePanel {...game} {...props} />
    </NavigationRouteContext>,
  );
  await waitFor(() => expect(container.textContent).toBe(expected));
});
