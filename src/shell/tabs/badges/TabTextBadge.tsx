import { StyleSheet, View } from 'react-native';
import { TabBadge } from '@/ui/controls/tabBadges';
import type { NotificationBadgeKey } from './NotificationBadgeKey';

interface TabTextBadgeProps {
  badgeKey: NotificationBadgeKey | undefined;
  displayText: string;
}

/** A short word in a badge's place. It ends where the narrowest tab does, so that none is cut off at the screen's edge. */
export const TabTextBadge = ({ badgeKey, displayText }: TabTextBadgeProps) => (
  <View style={styles.room}>
    <TabBadge badgeKey={badgeKey} badgeValue={displayText} style={styles.badge} />
  </View>
);

const styles = StyleSheet.create({
  room: { position: 'absolute', top: -12, right: -12, width: 80, alignItems: 'flex-end' },
  badge: { position: 'relative', top: 0, right: 0, paddingHorizontal: 7 },
});
