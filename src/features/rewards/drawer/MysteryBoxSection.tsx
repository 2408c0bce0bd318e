import { observer } from 'mobx-react-lite';
import { StyleSheet, Text, View } from 'react-native';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { sprintf } from '@/core/text/sprintf';
import { StandardSecondaryButton } from '@/ui/buttons/StandardSecondaryButton';
import { useMountEffect } from '@/ui/hooks/useMountEffect';
import { Fonts, semantic } from '@/ui/theme/tokens';
import { MysteryBoxTray } from '../boxes/MysteryBoxTray';
import type { MysteryBoxModel } from '../models/MysteryBoxModel';
import { DrawerCard } from './DrawerCard';
import { RewardDrawerContentHeader } from './RewardDrawerContentHeader';
import { RewardDrawerTaxonomy } from './RewardDrawerTaxonomy';

const boxes = () => DependencyContainer.get(ScreenStoreTypes.MysteryBox);

function open(box: MysteryBoxModel): void {
  RewardDrawerTaxonomy.trackUnclaimedMysteryBoxClick(box.packageId);
  void boxes().claim(box);
}

/** The boxes that wait: one to open by a press, or all of them. */
export const MysteryBoxSection = observer(() => {
  const { unclaimedMysteryBoxes } = DependencyContainer.get(DomainStoreTypes.MysteryBox);
  const ids = unclaimedMysteryBoxes.map(({ id }) => id);
  useMountEffect(() => RewardDrawerTaxonomy.trackRewardDrawerMysteryBoxView(ids));
  const openAll = () => {
    RewardDrawerTaxonomy.trackUnclaimedMysteryBoxClaimAllClick(ids);
    void boxes().claimAll();
  };
  return (
    <DrawerCard>
      <RewardDrawerContentHeader
        text={loc('mystery_box_tray_title')}
        renderRightDecoration={() =>
          ids.length > 1 ? (
            <StandardSecondaryButton disableUpperCasing buttonSize="small" onPress={openAll}>
              {loc('mystery_box_open_all')}
            </StandardSecondaryButton>
          ) : (
            <Text style={styles.count}>{sprintf(loc('mystery_box_tray_count'), ids.length)}</Text>
          )
        }
      />
      <View style={styles.boxes}>
        <MysteryBoxTray onBoxPress={open} />
      </View>
    </DrawerCard>
  );
});

const styles = StyleSheet.create({
  count: { ...Fonts.label3, color: semantic.textOnVelvet, opacity: 0.85 },
  boxes: { marginTop: 7 },
});
