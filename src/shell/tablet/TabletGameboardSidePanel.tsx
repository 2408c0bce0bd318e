import { useRoute } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { GameType } from '@/core/bridge/GameType';
import { DependencyContainer, DomainStoreTypes } from '@/core/container';
import { ChatDictionaryTabletSidePanel, SidePanelSelection, type SidePanelProps } from './featureParts';

/** Games against opponents who cannot answer. */
const silentGames: readonly GameType[] = [GameType.SoloSeries, GameType.DailyChallenge, GameType.LightningRound];

/** What lies beside the board: the chat when the player came for it and may use it, else the dictionary. */
export const TabletGameboardSidePanel = observer(function TabletGameboardSidePanel(props: SidePanelProps) {
  const { gameType, isPracticeMode, isAgainstOpenPracticePartner } = props;
  const params = useRoute().params as { readonly showLandscapeTabletChat?: boolean } | undefined;
  const mayChat = DependencyContainer.find(DomainStoreTypes.PlayerSafety)?.chatEnabled ?? false;
  const disableChat = silentGames.includes(gameType) || isPracticeMode || isAgainstOpenPracticePartner;
  const startsWithChat = params?.showLandscapeTabletChat === true && mayChat && !disableChat;
  return (
    <ChatDictionaryTabletSidePanel
      disableChat={disableChat}
      initalSelectedScreen={startsWithChat ? SidePanelSelection.Chat : SidePanelSelection.Dictionary}
      {...props}
    />
  );
});

declare module '@/core/container/Token' {
  interface Expected {
    tablet: {};
  }
}
