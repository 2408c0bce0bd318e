import { observer } from 'mobx-react-lite';
import { StyleSheet, View } from 'react-native';
import { DomainStoreTypes } from '@/core/container/DomainStoreTypes';
import { ScreenStoreTypes } from '@/core/container/ScreenStoreTypes';
import { useDependency } from '@/ui/hooks/useDependency';
import { FittingText } from '@/ui/platform/FittingText';
import { Avatar } from '@/ui/players/Avatar';
import { FontNames, NeutralColors } from '@/ui/theme/tokens';
import { PriceButton } from '../controls/PriceButton';
import type { StorePackageCellProps } from './StorePackageCell';

const kAvatarSize = 70;

/** The player, as they would look in a frame. */
export const StoreProfileFrameCell = observer(({ package: sold, onBuyButtonPressed }: StorePackageCellProps) => {
  const { loggedInUser } = useDependency(DomainStoreTypes.User);
  const storeScreenStore = useDependency(ScreenStoreTypes.Store);
  return (
    <View style={styles.cell}>
      <View style={styles.picture}>
        <Avatar
          user={loggedInUser}
          size={kAvatarSize}
          includeFrame={false}
          includeEmblem={false}
          includePresence={false}
          customFrameUri={storeScreenStore.uriForThumbnail(sold) ?? undefined}
        />
      </View>
      <FittingText numberOfLines={1} style={styles.name}>
        {storeScreenStore.nameForPackage(sold)}
      </FittingText>
      <PriceButton packageModel={sold} onPress={() => onBuyButtonPressed(sold)} />
    </View>
  );
});

const styles = StyleSheet.create({
  cell: { alignItems: 'center', paddingTop: 12, paddingBottom: 15, paddingHorizontal: 6 },
  picture: { alignItems: 'center', justifyContent: 'center', height: 84 },
  name: {
    fontFamily: FontNames.museo700,
    fontSize: 16,
    lineHeight: 22,
    marginBottom: 5,
    color: NeutralColors.quillInk,
  },
});
