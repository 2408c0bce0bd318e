import { useNavigation } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { useLayoutEffect } from 'react';
import { standardHeaderStyle } from '@/shell/headers/HeaderOptions';
import { LinkedTab } from '@/shell/links/LinkedTab';
import { useMountEffect } from '@/ui/hooks/useMountEffect';
import { ScreenBackground } from '@/ui/layout/ScreenBackground';
import { ProfileTaxonomy } from '../ProfileTaxonomy';
import '../texts/profileTexts';
import { MyProfileScreen } from './MyProfileScreen';
import { useForgottenTab, useProfileTabs } from './useProfileTabs';

/** The player's own profile, with tabs for what other features put beside it. */
export default observer(function TabbedProfileScreen() {
  const { others, index, choose } = useProfileTabs();
  useForgottenTab();
  useMountEffect(ProfileTaxonomy.trackProfileViewed);
  const open = others[index - 1];
  useHeaderWithoutShadow(open?.isHeaderContinued === true);
  const Page = open?.Page ?? MyProfileScreen;
  return (
    <ScreenBackground>
      <LinkedTab onLink={choose} />
      <Page />
    </ScreenBackground>
  );
});

function useHeaderWithoutShadow(isWanted: boolean): void {
  const navigation = useNavigation();
  useLayoutEffect(() => {
    if (!isWanted) return undefined;
    const show = (headerStyle: object) => navigation.setOptions({ headerStyle } as object);
    show({ ...standardHeaderStyle(), boxShadow: 'none' });
    return () => show(standardHeaderStyle());
  }, [navigation, isWanted]);
}
