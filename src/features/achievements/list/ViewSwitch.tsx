/*
 * Draws the bar at the foot of the achievements screen that switches between its two views. It
 * keeps no selection itself: the parent passes one in, and a tap hands the new one back through
 * onSelect. The badge counts come from the level map store.
 */
import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';
import { DependencyContainer, ScreenStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { NotificationBadgeKey } from '@/shell/tabs/badges/NotificationBadgeKey';
import { BadgedSegmentedButton } from '@/ui/controls/BadgedSegmentedButton';
import { SkuUtils } from '@/ui/edition/SkuUtils';
import { BottomSafeAreaSpacerView } from '@/ui/layout/BottomSafeAreaSpacerView';
import { Gradient } from '@/ui/layout/Gradient';
import { boxShadows, NeutralColors, semantic } from '@/ui/theme/tokens';
import { AchievementScreenSelection } from '../models/AchievementScreenSelection';

interface ViewSwitchProps {
  /**
   * Used directly as the index of a segment, so the enum's values have to match the order of
   * titles and badgeCounts: 0 for the list, 1 for the map.
   */
  selected: AchievementScreenSelection;
  onSelect: (selected: AchievementScreenSelection) => void;
}

/** Leads from the list of achievements to the map of levels and back. */
export const ViewSwitch = observer(function ViewSwitch({ onSelect, selected }: ViewSwitchProps) {
  const { viewListBadgeCount, viewMapBadgeCount } = DependencyContainer.get(ScreenStoreTypes.LevelMap);
  // Players need no pointer to a list they are looking at. A count of 3 becomes 0 while the list
  // is shown and is 3 again on the map. The map's own count is passed on in both views.
  const isListShown = selected === AchievementScreenSelection.List;
  return (
    <Gradient colors={SkuUtils.getColours().velvet} style={styles.bar}>
      <BadgedSegmentedButton
        titles={[loc('lrm3_achievements_screen_toggle_list'), loc('lrm3_achievements_screen_toggle_map')]}
        selectedIndex={selected}
        onSelectedIndexChange={index => onSelect(index as AchievementScreenSelection)}
        badgeCounts={[isListShown ? 0 : viewListBadgeCount.value, viewMapBadgeCount.value]}
        badgeKey={NotificationBadgeKey.Achievements}
        containerStyle={styles.tray}
        buttonTitleStyle={styles.title}
      />
      <View style={styles.foot}>
        <BottomSafeAreaSpacerView />
      </View>
    </Gradient>
  );
});

/**
 * A zIndex of 4 puts the bar over the achievements panel, which has 3 on the same screen. The foot
 * adds its 12 points below the safe area's spacer.
 */
const styles = StyleSheet.create({
  bar: { alignItems: 'center', paddingTop: 12, boxShadow: boxShadows.tabBar, zIndex: 4 },
  tray: { width: 260, height: 44, borderRadius: 22, backgroundColor: semantic.trayOnVelvet },
  title: { fontSize: 17, color: NeutralColors.white },
  foot: { paddingBottom: 12 },
});
