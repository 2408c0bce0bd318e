import { useNavigation, useRoute } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { useLayoutEffect, useState } from 'react';
import { StyleSheet } from 'react-native';
import { loc } from '@/core/text/loc';
import { standardHeaderStyle } from '@/shell/headers/HeaderOptions';
import { getDeepLinkInfo } from '@/shell/links/DeepLinkInfo';
import { LinkedTab } from '@/shell/links/LinkedTab';
import { SegmentedButton } from '@/ui/controls/SegmentedButton';
import { useMountEffect } from '@/ui/hooks/useMountEffect';
import { ScreenBackground } from '@/ui/layout/ScreenBackground';
import { NeutralColors, semantic } from '@/ui/theme/tokens';
import { profileTabs } from '../slots';
import { ProfileTaxonomy } from '../ProfileTaxonomy';
import { TabbedProfileScreenTab } from '../TabbedProfileScreenTab';
import '../texts/profileTexts';
import { MyProfileScreen } from './MyProfileScreen';

interface TabbedProfileParams {
  /** Set by links; it comes before `initialTab`. */
  readonly tabKey?: string;
  readonly initialTab?: TabbedProfileScreenTab;
}

/** The player's own profile, with tabs for what other features put beside it. */
export default observer(function TabbedProfileScreen() {
  const route = useRoute();
  const params: TabbedProfileParams = route.params ?? {};
  const [chosen, choose] = useState<string>(
    getDeepLinkInfo(route).tabKey ?? params.tabKey ?? params.initialTab ?? TabbedProfileScreenTab.Profile,
  );
  const others = profileTabs.all().filter(({ isShown }) => isShown());
  const index = others.findIndex(({ tab }) => tab === chosen) + 1;
  useMountEffect(ProfileTaxonomy.trackProfileViewed);
  useTabBar([loc('profile_tab'), ...others.map(({ title }) => title())], index, chosenIndex =>
    choose(others[chosenIndex - 1]?.tab ?? TabbedProfileScreenTab.Profile),
  );
  useHeaderShadow(others[index - 1]?.isHeaderContinued !== true);
  const Page = others[index - 1]?.Page ?? MyProfileScreen;
  return (
    <ScreenBackground>
      <LinkedTab onLink={choose} />
      <Page />
    </ScreenBackground>
  );
});

function useHeaderShadow(isWanted: boolean): void {
  const navigation = useNavigation();
  useLayoutEffect(() => {
    const headerStyle = { ...standardHeaderStyle(), ...(!isWanted && { boxShadow: 'none' }) };
    navigation.setOptions({ headerStyle } as object);
  }, [navigation, isWanted]);
}

/** Stands in the header in place of the title, where there is more than the profile. */
function useTabBar(titles: readonly string[], selectedIndex: number, onChange: (index: number) => void): void {
  const navigation = useNavigation();
  const names = titles.join();
  useLayoutEffect(() => {
    if (titles.length < 2) return;
    const headerTitle = () => (
      <SegmentedButton
        titles={titles}
        selectedIndex={selectedIndex}
        onSelectedIndexChange={onChange}
        containerStyle={styles.tray}
        buttonStyle={styles.tab}
        buttonTitleStyle={styles.title}
        selectedTextStyle={styles.selectedTitle}
      />
    );
    navigation.setOptions({ headerTitle } as object);
  }, [navigation, names, selectedIndex]);
}

const styles = StyleSheet.create({
  tray: { backgroundColor: semantic.trayOnVelvet },
  /** Room for the longest title, so that both are of one size. */
  tab: { minWidth: 100, paddingHorizontal: 10 },
  title: { color: NeutralColors.white },
  selectedTitle: { color: semantic.text },
});
