import { observer } from 'mobx-react-lite';
import { StyleSheet, Text, View } from 'react-native';
import { DependencyContainer } from '@/core/container/DependencyContainer';
import { DomainStoreTypes } from '@/core/container/DomainStoreTypes';
import { ScreenStoreTypes } from '@/core/container/ScreenStoreTypes';
import { loc } from '@/core/text/loc';
import { sprintf } from '@/core/text/sprintf';
import { MysteryBoxTray } from '@/features/rewards';
import { StandardSecondaryButton } from '@/ui/buttons/StandardSecondaryButton';
import { useDependency } from '@/ui/hooks/useDependency';
import { Fonts, FontNames, semantic } from '@/ui/theme/tokens';

const openAll = () => void DependencyContainer.get(ScreenStoreTypes.MysteryBox).claimAll();

/** The player's boxes, on velvet at the head of the games. */
export default observer(function BoxTrayCard() {
  const { length } = useDependency(DomainStoreTypes.MysteryBox).unclaimedMysteryBoxes;
  return (
    <View style={styles.card}>
      <View style={styles.head}>
        <Text style={styles.title}>{loc('mystery_box_tray_title')}</Text>
        <Text style={styles.count}>{sprintf(loc('mystery_box_tray_count'), length)}</Text>
        {length > 1 && (
          <StandardSecondaryButton disableUpperCasing buttonSize="small" onPress={openAll}>
            {loc('mystery_box_open_all')}
          </StandardSecondaryButton>
        )}
      </View>
      <MysteryBoxTray onBoxPress={box => void DependencyContainer.get(ScreenStoreTypes.MysteryBox).claim(box)} />
    </View>
  );
});

const styles = StyleSheet.create({
  card: { position: 'absolute', right: 12, bottom: 10, left: 12, paddingBottom: 6 },
  head: { flexDirection: 'row', alignItems: 'center', gap: 8, height: 40, paddingHorizontal: 11 },
  title: { fontFamily: FontNames.museo700, fontSize: 17, color: semantic.textOnVelvet },
  count: { ...Fonts.label3, flex: 1, color: semantic.textOnVelvet, opacity: 0.8 },
});
