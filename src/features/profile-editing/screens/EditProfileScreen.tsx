/*
 * Keeps one EditProfileForm for as long as the screen is mounted, and draws it as fields, or as an
 * error page with a retry. Loading starts as soon as there is a network and no data. useWayOut
 * stands between the navigator and the form's leaving object, which takes over when the player
 * goes back.
 */
import { useFocusEffect, useNavigation, useRoute } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { useCallback, useEffect, useState } from 'react';
import { isAndroid } from '@/core/build/isAndroid';
import { DependencyContainer, DomainStoreTypes, ServiceTypes } from '@/core/container';
import { AppLifeCycleEvent } from '@/core/events/AppLifeCycleEvent';
import { PageError } from '@/ui/errors/PageError';
import { setSoftInputMode, SoftInputModes } from '@/ui/animation/SoftInputModes';
import { useEventListener } from '@/ui/hooks/useEventListener';
import { useMountEffect } from '@/ui/hooks/useMountEffect';
import { ScreenWithLoadingSpinner } from '@/ui/loading/ScreenWithLoadingSpinner';
import { EditProfileForm } from '../form/EditProfileForm';
import { isWayBack } from '../form/isWayBack';
import '../texts/profileEditingTexts';
import { ProfileFields } from './ProfileFields';

/** Where players change who they are for others, and how the makers reach them. */
export default observer(function EditProfileScreen() {
  const [form] = useState(() => new EditProfileForm());
  const { isDataLoaded, hasFailedToLoad } = form;
  const { isOnline } = DependencyContainer.get(DomainStoreTypes.Connectivity);
  // Runs again when the network returns, so a form opened offline loads then, while one that has
  // its data is not loaded a second time.
  useEffect(() => {
    if (isOnline && !form.isDataLoaded) void form.load();
  }, [form, isOnline]);
  useMountEffect(() => {
    if (isAndroid()) setSoftInputMode(SoftInputModes.AdjustResize);
    return () => {
      form.isOver = true;
    };
  });
  useWayOut(form);
  // useFocusEffect runs again whenever its callback changes; without useCallback each render would
  // call handleReturn.
  useFocusEffect(useCallback(() => form.emailChange.codes.handleReturn(), [form]));
  useEventListener(AppLifeCycleEvent.WarmLaunch, () => void form.emailChange.checkVerification());
  return (
    <ScreenWithLoadingSpinner
      name="EditProfileScreen"
      isLoading={isOnline && !isDataLoaded && !hasFailedToLoad}
      // What was typed stays in sight without a network.
      showOfflineOverlay={!isDataLoaded}
    >
      {hasFailedToLoad ? <PageError onRetry={() => void form.load()} /> : <ProfileFields form={form} />}
    </ScreenWithLoadingSpinner>
  );
});

function useWayOut({ leaving }: EditProfileForm): void {
  const navigation = useNavigation();
  const { key } = useRoute();
  useEffect(
    () =>
      navigation.addListener('beforeRemove', event => {
        const { type, source } = event.data.action;
        const isGoingBack = isWayBack(type);
        if (leaving.isFree || !isGoingBack) return leaving.noteDeparture(isGoingBack);
        // Has to happen before the listener returns, so the removal is stopped first and the
        // leaving object handles the rest.
        event.preventDefault();
        // True only when the action names a different route as its source. With key 'a', source
        // 'b' gives true; source 'a' or none gives false.
        const isColumnClosing = source !== undefined && source !== key;
        void leaving.handleBackButton(isColumnClosing, DependencyContainer.get(ServiceTypes.Navigation));
      }),
    [key, leaving, navigation],
  );
}
