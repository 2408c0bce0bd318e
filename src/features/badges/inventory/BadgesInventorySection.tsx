/*
 * Draws the inventory's row of badges from two stores: the user's profile tells which badges there
 * are, the badge case's store which of them are new. Both are read while rendering, so the
 * observer draws again when they change. A press on the header or on a picture leads through
 * openCase to the player's own case.
 */
import { observer } from 'mobx-react-lite';
import { StyleSheet } from 'react-native';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { InventoryTaxonomy } from '@/features/economy';
import { InventoryItemCell, InventorySection, kInventoryItemLimit } from '@/features/inventory';
import { BadgePicture } from '../BadgePicture';
import { openBadgeCase } from '../openBadgeCase';
import { BadgeSectionNull } from './BadgeSectionNull';

/** What the case notes itself. */
const markViewed = () => {};

/** The player's newest badges, in the inventory. */
export default observer(function BadgesInventorySection() {
  const { loggedInUser } = DependencyContainer.get(DomainStoreTypes.User);
  // The same records as in the profile are expected here: includes below compares by identity, so
  // an equal copy would not be marked as new.
  const { newBadgesSinceLastVisit } = DependencyContainer.get(ScreenStoreTypes.BadgeCase);
  const badges = loggedInUser?.profile?.allBadges ?? [];
  const openCase = () => {
    // Counted even when nobody is logged in, though nothing opens then.
    InventoryTaxonomy.trackInventoryHeaderPress(InventoryTaxonomy.allBadges);
    if (loggedInUser) openBadgeCase(loggedInUser.id);
  };
  // Records whose badge is missing are left out, as a cell needs its name and id. Of five records
  // with one such, four become items, while ownedItemsLength stays five.
  const items = badges.flatMap(record => (record.badge ? { record, badge: record.badge, markViewed } : []));
  return (
    <InventorySection
      title={loc('inventory_badges_header_title')}
      items={items.slice(0, kInventoryItemLimit)}
      ownedItemsLength={badges.length}
      badgeNumber={newBadgesSinceLastVisit.length}
      onHeaderPress={openCase}
      renderItem={({ badge, record }) => (
        <InventoryItemCell
          name={badge.name}
          nameLines={2}
          showNewBadge={newBadgesSinceLastVisit.includes(record)}
          onImagePress={openCase}
        >
          <BadgePicture badge={badge} style={styles.badge} />
        </InventoryItemCell>
      )}
      keyExtractor={({ badge }) => String(badge.badge_id)}
      emptyContent={<BadgeSectionNull />}
    />
  );
});

const styles = StyleSheet.create({ badge: { width: 80, height: 83 } });
