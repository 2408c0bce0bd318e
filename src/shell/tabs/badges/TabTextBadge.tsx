import { StyleSheet, View } from 'react-native';
import { TabBadge } from '@/ui/controls/tabBadges';
import type { NotificationBadgeKey } from './NotificationBadgeKey';

interface TabTextBadgeProps {
  badgeKey: NotificationBadgeKey;
  displayText: string;
}

/** A short word in a badge's place. It begins where a count would stand, so that the icon stays in sight. */
export const TabTextBadge = ({ badgeKey, displayText }: TabTextBadgeProps) => (
  <View style={styles.room}>
    <TabBadge badgeKey={badgeKey} badgeValue={displayText} style={styles.badge} />
  </View>
);

const styles = StyleSheet.create({
  room: { position: 'absolute', top: -9, left: 18, width: 80, alignItems: 'flex-start' },
  badge: { position: 'relative', top: 0, right: 0, paddingHorizontal: 7 },
});
