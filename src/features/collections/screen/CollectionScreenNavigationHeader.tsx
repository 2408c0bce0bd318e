import { observer } from 'mobx-react-lite';
import { Image, StyleSheet, View } from 'react-native';
import { Images } from '@/assets/images';
import { durationText } from '@/core/text/durationText';
import { loc } from '@/core/text/loc';
import { sprintf } from '@/core/text/sprintf';
import { FocusedBackLayer } from '@/shell/navigation/FocusedBackLayer';
import { HeaderLeftButton } from '@/ui/controls/HeaderLeftButton';
import { HeaderInfoButton } from '@/ui/headers/HeaderInfoButton';
import { Gradient } from '@/ui/layout/Gradient';
import { useTopInset } from '@/ui/layout/topInset';
import { FittingText } from '@/ui/platform/FittingText';
import { FontNames, NeutralColors } from '@/ui/theme/tokens';
import { CollectionPicture } from '../cards/CollectionPicture';
import { CollectionColors, inkOn } from '../featureColours';
import type { CollectionModel } from '../models/CollectionModel';

/** Below the system's bar. */
const kHeight = 129;

const useHeaderHeight = (): number => useTopInset() + kHeight;

interface CollectionScreenNavigationHeaderProps {
  collection: CollectionModel;
  /** While the last lock opens nobody leaves. */
  isBlocked: boolean;
  onBack: () => void;
  onInfo: () => unknown;
  /** For developers. */
  onLongInfo: () => unknown;
}

/** The collection's sky and name, and how long it is there. */
export const CollectionScreenNavigationHeader = observer(function CollectionScreenNavigationHeader({
  collection,
  isBlocked,
  onBack,
  onInfo,
  onLongInfo,
}: CollectionScreenNavigationHeaderProps) {
  const inset = useTopInset();
  const height = useHeaderHeight();
  const { end, middle, start } = collection.collectionThemeConfig.lobbyHeaderBackground;
  const hasLogo = collection.getAssetSourceByKey('logo') !== null;
  const name = collection.localizedCollectionName;
  return (
    <View style={{ height, pointerEvents: isBlocked ? 'none' : 'auto' }}>
      <Gradient colors={[start, middle, end]} locations={[0, 0.62, 1]} style={StyleSheet.absoluteFill} />
      <CollectionPicture collection={collection} name="lobby_header_bg" resizeMode="stretch" style={styles.sky} />
      <View style={[styles.content, { top: inset }]}>
        <View
          accessible
          role="heading"
          accessibilityLabel={sprintf(loc('collection_screen_navigation_header'), name)}
          style={styles.logo}
        >
          {hasLogo ? (
            <CollectionPicture collection={collection} name="logo" resizeMode="contain" style={styles.picture} />
          ) : (
            <FittingText
              numberOfLines={1}
              style={[styles.name, { color: inkOn(collection.collectionThemeConfig.theme) }]}
            >
              {name}
            </FittingText>
          )}
        </View>
        <View style={styles.status}>
          <StatusSlot collection={collection} />
        </View>
        <View style={styles.back}>
          <FocusedBackLayer>
            <HeaderLeftButton onPress={onBack} color={inkOn(collection.collectionThemeConfig.theme)} />
          </FocusedBackLayer>
        </View>
        <HeaderInfoButton
          accessibilityLabel={loc('collection_screen_info')}
          color={NeutralColors.quillInk}
          onPress={onInfo}
          onLongPress={onLongInfo}
          style={styles.info}
        />
      </View>
    </View>
  );
});

/** The time that is left, or what has become of the collection. */
const StatusSlot = observer(function StatusSlot({ collection }: { collection: CollectionModel }) {
  const { isActive, isCapstoneUnlocked } = collection;
  if (isActive) {
    return (
      <View style={styles.pill}>
        <Image source={Images.icon_clock_normal} style={styles.clock} />
        <FittingText numberOfLines={1} style={styles.statusText}>
          {sprintf(
            loc('collections_time_left'),
            durationText(Math.max(collection.timeRemainingInMillis, 0), { units: 1, long: true }),
          )}
        </FittingText>
      </View>
    );
  }
  return (
    <View style={styles.pill}>
      {isCapstoneUnlocked && <Image source={Images.icon_checkmark_without_container} style={styles.clock} />}
      <FittingText numberOfLines={1} style={styles.statusText}>
        {loc(isCapstoneUnlocked ? 'collections_inventory_card_complete' : 'collections_inventory_card_expired')}
      </FittingText>
    </View>
  );
});

const styles = StyleSheet.create({
  sky: { position: 'absolute', right: 0, bottom: 0, left: 0, width: '100%', height: 176 },
  content: { position: 'absolute', right: 0, left: 0, height: kHeight },
  logo: {
    position: 'absolute',
    top: 0,
    right: 44,
    left: 44,
    height: 86,
    alignItems: 'center',
    justifyContent: 'center',
  },
  picture: { width: '100%', maxWidth: 236, height: 86 },
  name: { fontFamily: FontNames.museo700, fontSize: 30 },
  status: { position: 'absolute', top: 87, right: 12, left: 12, alignItems: 'center' },
  pill: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 4,
    height: 24,
    paddingRight: 10,
    paddingLeft: 8,
    borderRadius: 12,
    backgroundColor: CollectionColors.pill,
  },
  clock: { width: 13, height: 13, tintColor: NeutralColors.white },
  statusText: { fontFamily: FontNames.museo500, fontSize: 14, lineHeight: 18, color: NeutralColors.white },
  info: { position: 'absolute', top: 9, right: 6, backgroundColor: NeutralColors.white },
  back: { position: 'absolute', top: 0, left: 6, height: 44, justifyContent: 'center' },
});
