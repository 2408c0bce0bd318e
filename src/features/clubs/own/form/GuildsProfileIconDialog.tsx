import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { FlatList, Image, type ListRenderItemInfo, StyleSheet, View } from 'react-native';
import { Images } from '@/assets/images';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import { BetterTouchableOpacity } from '@/ui/controls/BetterTouchableOpacity';
import { StandardDialogWithHeader } from '@/ui/dialog/standard/StandardDialogWithHeader';
import { Gradient } from '@/ui/layout/Gradient';
import { HexOpacity } from '@/ui/theme/colourHelpers';
import { AccentColors, ClubNeutralColors } from '@/ui/theme/tokens';
import { useEndWithClub } from '../../controls/ClubDialog';
import { GuildsIcon } from '../../controls/GuildsIcon';
import type { GuildModel } from '../../models/GuildModel';
import { GuildsIconSize } from '../../models/GuildsUtils';
import '../texts/ownTexts';

const kIconsInRow = 3;
const kIcon = 80;
const kMargin = 10;

interface IconDialogProps {
  readonly selectedIcon: string;
  /** Runs where the player has chosen one and said so. */
  readonly onIconChanged: (icon: string) => void;
}

export const askForIcon = (selectedIcon: string, onIconChanged: IconDialogProps['onIconChanged']): unknown =>
  DependencyContainer.get(ScreenStoreTypes.Dialog).show(() => (
    <GuildsProfileIconDialog selectedIcon={selectedIcon} onIconChanged={onIconChanged} />
  ));

/** All shields that a club can have. */
export const GuildsProfileIconDialog = observer(function GuildsProfileIconDialog({
  selectedIcon,
  onIconChanged,
}: IconDialogProps) {
  const [pick, setPick] = useState<string>();
  // A founder has no club yet.
  useEndWithClub(DependencyContainer.get(DomainStoreTypes.Guilds).hasCurrentGuild);
  return (
    <StandardDialogWithHeader
      title={loc('guilds_icon_dialog_title')}
      message={loc('guilds_icon_dialog_message')}
      middleContent={<GuildIconList selectedIcon={pick ?? selectedIcon} onIconChanged={setPick} />}
      middleContentStyle={styles.middle}
      buttonText={loc('guilds_icon_dialog_button')}
      onPress={() => pick !== undefined && onIconChanged(pick)}
    />
  );
});

const GuildIconList = observer(function GuildIconList({ selectedIcon, onIconChanged }: IconDialogProps) {
  const icons = DependencyContainer.get(DomainStoreTypes.Config).getValue('GuildsIconList');
  const { currentGuild } = DependencyContainer.get(DomainStoreTypes.Guilds);
  const drawIcon = ({ item }: ListRenderItemInfo<string>) => (
    <GuildIconListCell
      item={item}
      isEquipped={item === selectedIcon}
      guild={currentGuild}
      onIconChanged={onIconChanged}
    />
  );
  return (
    <FlatList
      data={icons}
      extraData={selectedIcon}
      numColumns={kIconsInRow}
      keyExtractor={icon => icon}
      renderItem={drawIcon}
      columnWrapperStyle={styles.row}
    />
  );
});

interface IconCellProps {
  readonly item: string;
  readonly isEquipped: boolean;
  /** The player's: its league shows around each of them. */
  readonly guild: GuildModel | null | undefined;
  readonly onIconChanged: (icon: string) => void;
}

const { bg } = ClubNeutralColors;

const GuildIconListCell = ({ item, isEquipped, guild, onIconChanged }: IconCellProps) => (
  <BetterTouchableOpacity
    accessibilityRole="radio"
    accessibilityLabel={item}
    accessibilityState={{ checked: isEquipped }}
    activeOpacity={1}
    debounceDuration={0}
    hitSlop={kMargin}
    onPress={() => onIconChanged(item)}
    style={[styles.cell, isEquipped && styles.chosen]}
  >
    {isEquipped && (
      <Gradient
        colors={[AccentColors.leaf + HexOpacity(0), AccentColors.leaf + HexOpacity(0.8)]}
        style={StyleSheet.absoluteFill}
      />
    )}
    <GuildsIcon name={item} size={GuildsIconSize.Small} tier={guild?.tier} iconSideLength={kIcon} />
    {isEquipped && (
      <View style={styles.mark}>
        <Image source={Images.icon_equip_checkmark} style={styles.sign} />
      </View>
    )}
  </BetterTouchableOpacity>
);

const styles = StyleSheet.create({
  middle: { width: '100%', marginHorizontal: 0, backgroundColor: bg },
  row: { justifyContent: 'center' },
  cell: {
    alignItems: 'center',
    justifyContent: 'center',
    margin: kMargin,
    marginHorizontal: 6,
    borderWidth: 2,
    borderColor: bg,
  },
  chosen: { borderColor: AccentColors.leaf, borderRadius: 5 },
  mark: { position: 'absolute', top: -10, right: -10 },
  sign: { width: 23, height: 23 },
});
