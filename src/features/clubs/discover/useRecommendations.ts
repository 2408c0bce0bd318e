import { useEffect, useRef, useState } from 'react';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { insist } from '@/core/life-cycle/insist';
import { showErrorDialog } from '@/ui/dialog/error/showErrorDialog';
import { InviteStatus } from '../models/guildNames';
import { GuildsTaxonomy } from '../taxonomy/GuildsTaxonomy';

/** How many ids a view of the screen is counted with. */
const kCountedIds = 10;

export const showError = (errorObject: unknown, debugMessage: string): void =>
  void showErrorDialog({ errorObject, debugMessage, loggingTag: 'GuildsDiscover componentDidMount' });

/** Brings what the screen begins with. */
async function loadRecommendations(): Promise<void> {
  const store = DependencyContainer.get(ScreenStoreTypes.Guilds);
  await DependencyContainer.get(DomainStoreTypes.Guilds).fetchCurrentUserRequests();
  await store.fetchMoreRecommendations();
  if (store.recommendationsForDiscover.length === 0) store.updateRecommendationList();
}

/** Without a network the screen says so itself, and a list that is there will do. */
function explainFailure(error: unknown): void {
  const hasList = DependencyContainer.get(ScreenStoreTypes.Guilds).recommendationsForDiscover.length > 0;
  if (hasList || !DependencyContainer.get(DomainStoreTypes.Connectivity).isOnline) return;
  showError(error, 'Error fetching recommendations / user requests');
}

function countView(): void {
  const { fetchedRecommendations: fetched, recommendationsForDiscover: shown } = DependencyContainer.get(
    ScreenStoreTypes.Guilds,
  );
  const open = fetched.filter(({ inviteStatus }) => inviteStatus === InviteStatus.Open).length;
  const ids = shown.slice(0, kCountedIds).map(({ guildId }) => guildId);
  GuildsTaxonomy.trackDiscoverScreenViewed(fetched.length, open, ids.join(';'));
}

/** Asks for them until they are here. The player is told of the first failure, and of one after their own press. */
export function useRecommendations() {
  const { isOnline } = DependencyContainer.get(DomainStoreTypes.Connectivity);
  const [state, setState] = useState<'loading' | 'failed' | 'ready'>('loading');
  const [attempt, setAttempt] = useState(0);
  useEffect(() => {
    let isThere = true;
    let hasFailed = false;
    const onFailure = (error: unknown) => {
      if (!isThere || hasFailed) return;
      hasFailed = true;
      setState('failed');
      explainFailure(error);
    };
    const load = async () => {
      await loadRecommendations();
      if (isThere) setState('ready');
    };
    if (isOnline) void insist(load, { isWanted: () => isThere, onFailure });
    return () => void (isThere = false);
  }, [attempt, isOnline]);
  const isReady = state === 'ready';
  // Once a visit, however often the network comes back.
  const isCounted = useRef(false);
  useEffect(() => {
    if (!isReady || isCounted.current) return;
    isCounted.current = true;
    countView();
  }, [isReady]);
  const tryAgain = () => {
    setState('loading');
    setAttempt(attempt + 1);
  };
  return { state, tryAgain };
}
