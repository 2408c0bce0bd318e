import { useNavigation } from '@react-navigation/native';
import { compareStructural } from 'mobx';
import type { RNGameListBridge } from '@/core/bridge/RNGameListBridge';
import { DependencyContainer, DomainStoreTypes, follow, ScreenStoreTypes } from '@/core/container';
import { nativeModule } from '@/core/native/nativeModule';
import { useMountEffect } from '@/ui/hooks/useMountEffect';
import { listedPlayers } from '../slots';

/** Tells the native list when home comes to the front and when it leaves. */
export function useListFocus(): void {
  const navigation = useNavigation();
  const gameListStore = DependencyContainer.get(ScreenStoreTypes.GameList);
  const loginStore = DependencyContainer.get(DomainStoreTypes.Login);

  useMountEffect(() => {
    let isInFront = false;
    let stopWatching: (() => void) | undefined;

    const appear = async () => {
      isInFront = true;
      await Promise.all([gameListStore.whenInitialized, loginStore.loginStateLoaded]);
      // The player may have gone on meanwhile, and come back.
      if (!isInFront || stopWatching) return;
      nativeModule<RNGameListBridge>('RNGameListBridge')?.onViewAppear?.();
      stopWatching = follow(
        'GameListScreen opponentsPlids',
        () => {
          const opponents = gameListStore.yourTurnGames.map(({ opponent }) => opponent);
          const match = DependencyContainer.find(DomainStoreTypes.MatchOfTheDay)?.user;
          return [...opponents, match].flatMap(player => player?.vantrel_account_id || []);
        },
        accountIds => void listedPlayers.get()(accountIds),
        { equals: compareStructural },
      );
    };
    const disappear = () => {
      isInFront = false;
      if (!stopWatching) return;
      stopWatching();
      stopWatching = undefined;
      nativeModule<RNGameListBridge>('RNGameListBridge')?.onViewDisappear?.();
    };

    if (navigation.isFocused()) void appear();
    const subscriptions = [navigation.addListener('focus', appear), navigation.addListener('blur', disappear)];
    return () => {
      for (const unsubscribe of subscriptions) unsubscribe();
      disappear();
    };
  });
}
