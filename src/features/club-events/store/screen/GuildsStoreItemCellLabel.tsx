import { observer } from 'mobx-react-lite';
import { Image, StyleSheet, View } from 'react-native';
import { Images } from '@/assets/images';
import { DependencyContainer, DomainStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { GuildsIconSize } from '@/features/clubs';
import { GuildsIcon } from '@/features/clubs/later';
import { FittingText } from '@/ui/platform/FittingText';
import { FontNames, NeutralColors } from '@/ui/theme/tokens';
import { StoreColors } from '../storeColours';

/** Says that the club can buy in a league. */
export const GuildsStoreItemCellLabel = observer(function GuildsStoreItemCellLabel({
  isCurrentLeague,
}: {
  isCurrentLeague: boolean;
}) {
  const { currentGuild } = DependencyContainer.get(DomainStoreTypes.Guilds);
  return (
    <View style={styles.pill}>
      {isCurrentLeague ? (
        <GuildsIcon name={currentGuild?.guildIcon} size={GuildsIconSize.Small} iconSideLength={20} />
      ) : (
        <Image source={Images.icon_checkmark_without_container} resizeMode="contain" style={styles.check} />
      )}
      <FittingText numberOfLines={1} maxFontSizeMultiplier={1.1} style={styles.text}>
        {loc(isCurrentLeague ? 'guilds_store_cell_label_my_club' : 'guilds_store_cell_label_unlocked')}
      </FittingText>
    </View>
  );
});

const styles = StyleSheet.create({
  pill: {
    flexShrink: 1,
    flexDirection: 'row',
    alignItems: 'center',
    gap: 5,
    height: 28,
    paddingLeft: 6,
    paddingRight: 11,
    borderRadius: 14,
    backgroundColor: NeutralColors.white,
  },
  check: { width: 15, height: 15, tintColor: StoreColors.yours },
  text: { flexShrink: 1, fontFamily: FontNames.museo500, fontSize: 15, lineHeight: 19, color: StoreColors.pill },
});
