import { observer } from 'mobx-react-lite';
import { StyleSheet } from 'react-native';
import { loc } from '@/core/text/loc';
import { SegmentedButton } from '@/ui/controls/SegmentedButton';
import { NeutralColors, semantic } from '@/ui/theme/tokens';
import { useProfileTabs } from '../screens/useProfileTabs';
import '../texts/profileTexts';

/** Stands in the header in place of the title, where there is more than the profile. */
export default observer(function ProfileTabs() {
  const { others, index, choose } = useProfileTabs();
  return (
    <SegmentedButton
      titles={[loc('profile_tab'), ...others.map(({ title }) => title())]}
      selectedIndex={index}
      onSelectedIndexChange={chosen => choose(others[chosen - 1]?.tab)}
      containerStyle={styles.tray}
      buttonStyle={styles.tab}
      buttonTitleStyle={styles.title}
      selectedTextStyle={styles.selectedTitle}
    />
  );
});

const styles = StyleSheet.create({
  tray: { backgroundColor: semantic.trayOnVelvet },
  /** Room for the longest title, so that both are of one size. */
  tab: { minWidth: 100, paddingHorizontal: 10 },
  title: { color: NeutralColors.white },
  selectedTitle: { color: semantic.text },
});
