import type { HostInstance } from 'react-native';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { AppEvents } from '@/core/events/AppEvents';
import { measureInWindowAsync } from '@/core/utils/measureAsync';
import { BlockerType } from '@/ui/dialog/stack/DialogRequestParams';
import { type PlaceInWindow, SoloChallengeTicketTimerFTUEOverlay } from './SoloChallengeTicketTimerFTUEOverlay';

/** The component that shows the view answers at once. */
function placeOf(event: string): Promise<PlaceInWindow | undefined> {
  let found: HostInstance | null = null;
  const refCallback = (view: HostInstance | null) => void (found = view);
  DependencyContainer.get(ServiceTypes.EventEmitter).emit(event, { refCallback });
  return found ? measureInWindowAsync(found).catch(() => undefined) : Promise.resolve(undefined);
}

/** Settles when it is closed. Where the ladder does not show both tickets and price there is nothing to point at. */
export async function showTicketTimerFTUEOverlay(isOver: () => boolean): Promise<void> {
  const [energyWallet, playButton] = await Promise.all([
    placeOf(AppEvents.SoloChallengeEnergyWalletRefRequest),
    placeOf(AppEvents.SoloChallengePlayButtonRefRequest),
  ]);
  if (!energyWallet || !playButton || isOver()) return;
  DependencyContainer.get(DomainStoreTypes.SoloChallengeCommon).markExplained('tickets');
  const overlay = () => <SoloChallengeTicketTimerFTUEOverlay energyWallet={energyWallet} playButton={playButton} />;
  // What it points at stays in sight, and in its place.
  const params = { blockerType: BlockerType.None, leavesAds: true };
  await DependencyContainer.get(ScreenStoreTypes.Dialog).show(overlay, params).whenDismissed;
}
