import { observer } from 'mobx-react-lite';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { DeviceInfoService } from '@/core/device/DeviceInfoService';
import { SkuFeature } from '@/ui/edition/SkuFeature';
import { SkuUtils } from '@/ui/edition/SkuUtils';
import { kHeldRoomStore, useHeldRoom } from '@/ui/layout/HeldRoomStore';
import { layout } from '@/ui/theme/tokens';
import { useHomeCorner } from '../fab/fabConstants';
import { FloatingButton, standInForPlus } from '../slots';

const kStandIn = 'StandInForPlus';
/** Milliseconds in which a button that has just taken the other one's place takes no presses: they were meant for that one. */
const kShield = 500;

const isAllowed = (): boolean => SkuUtils.isFeatureEnabled(SkuFeature.FAB);

/** The plus does not go while its menu is open. */
const hasStandIn = (): boolean =>
  isAllowed() &&
  standInForPlus.get()?.isShown() === true &&
  !DependencyContainer.find(ScreenStoreTypes.Fab)?.isMenuOpen;

/** Another button stood there before the app was closed: the plus would only turn into it under the player's finger. */
const isStandInAwaited = (): boolean =>
  standInForPlus.get()?.isShown() === undefined && DependencyContainer.get(kHeldRoomStore).heldHeight(kStandIn) > 0;

/** Whether home has the plus. Where it does not, the list has a row that begins a game. Observable. */
export const hasPlus = (): boolean =>
  isAllowed() &&
  !hasStandIn() &&
  !isStandInAwaited() &&
  (!DeviceInfoService.usesTabletUI() || DependencyContainer.get(ScreenStoreTypes.Tablet).shouldShowFab);

/** Whether anything floats over the list's lower end. Observable. */
export const hasFloatingButton = (): boolean => hasStandIn() || hasPlus();

/** Lies over the whole of home: what it opens covers the header too. Without a network no game can begin. */
export const HomeFloatingButton = observer(function HomeFloatingButton() {
  const { isOnline } = DependencyContainer.get(DomainStoreTypes.Connectivity);
  const isStandIn = hasStandIn();
  useHeldRoom(kStandIn, isStandIn ? layout.fab.size : 0);
  const isShielded = useShield(isStandIn);
  const corner = useHomeCorner();
  const StandIn = standInForPlus.get()?.Button;
  if (!isOnline || !hasFloatingButton()) return null;
  return (
    <View style={[styles.home, isShielded && styles.shielded]}>
      {isStandIn && StandIn ? (
        <View style={corner.style}>
          <StandIn />
        </View>
      ) : (
        <FloatingButton />
      )}
    </View>
  );
});

/** True for a moment after one button has taken the place of the other. */
function useShield(isStandIn: boolean): boolean {
  const [settled, settle] = useState(isStandIn);
  useEffect(() => {
    if (settled === isStandIn) return undefined;
    const timer = setTimeout(settle, kShield, isStandIn);
    return () => clearTimeout(timer);
  }, [settled, isStandIn]);
  return settled !== isStandIn;
}

const styles = StyleSheet.create({
  home: { ...StyleSheet.absoluteFill, zIndex: 2, pointerEvents: 'box-none' },
  shielded: { pointerEvents: 'none' },
});
