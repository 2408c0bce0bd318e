/*
 * Chooses between the phone and the tablet navigator for a signed-in player, and shows the one
 * chosen.
 */
import { useState } from 'react';
import { DependencyContainer, DomainStoreTypes } from '@/core/container';
import { DeviceInfoService } from '@/core/device/DeviceInfoService';
import { ScreenSize } from '@/core/device/ScreenSize';
import { createPhoneAppNavigator } from '@/shell/navigation/createAppNavigators';
import { createTabletAppNavigator } from '@/shell/tablet/createTabletAppNavigator';

/** All screens of a player who is signed in. Not built anew while they play. */
export default function SignedInNavigator() {
  // The initialiser runs only at the first render, so device type, width and the guilds switch are
  // fixed while this stays mounted. A navigator created at each render would be a new component
  // type to React, which would throw away all screens and their state.
  const [AppNavigator] = useState(() => {
    const createAppNavigator = DeviceInfoService.usesTabletUI() ? createTabletAppNavigator : createPhoneAppNavigator;
    const isGuildsEnabled = DependencyContainer.get(DomainStoreTypes.Config).getBoolean('GuildsEnabled');
    return createAppNavigator({ screenWidth: ScreenSize.screenWidth(), isGuildsEnabled });
  });
  return <AppNavigator />;
}
