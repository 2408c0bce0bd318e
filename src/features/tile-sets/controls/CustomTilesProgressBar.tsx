import { observer } from 'mobx-react-lite';
import { useEffect, useState } from 'react';
import { StyleSheet, View, type StyleProp, type ViewStyle } from 'react-native';
import { DependencyContainer, DomainStoreTypes } from '@/core/container';
import { kRewardsFlowBarAnimationDelay } from '@/ui/animation/rewardTimings';
import { RemoteImage } from '@/ui/pictures/RemoteImage';
import { FittingText } from '@/ui/platform/FittingText';
import { ProgressBar } from '@/ui/progress/ProgressBar';
import { ProgressBarRollUpText } from '@/ui/progress/ProgressBarRollUpText';
import { HexOpacity } from '@/ui/theme/colourHelpers';
import { FontNames, NeutralColors } from '@/ui/theme/tokens';
import { kUsualTarget } from '../models/CustomTileUserDataModel';

interface CustomTilesProgressBarProps {
  customTilesetId: string;
  /** How much paint has just come. */
  grantedCount: number;
  textColor?: string | undefined;
  style?: StyleProp<ViewStyle>;
}

/** How far the player has come with a set, moving from before a grant to after it. */
export const CustomTilesProgressBar = observer(function CustomTilesProgressBar({
  customTilesetId,
  grantedCount,
  textColor = NeutralColors.white,
  style,
}: CustomTilesProgressBarProps) {
  const customTilesStore = DependencyContainer.get(DomainStoreTypes.CustomTiles);
  const record = customTilesStore.getUserDataForTileset(customTilesetId);
  const tileset = customTilesStore.getStaticDataForTileset(customTilesetId);
  const { collection_progress = 0, collection_target: goal = kUsualTarget } = record ?? {};
  // What was granted may not have arrived in the record yet.
  const [before] = useState(Math.max(0, collection_progress - grantedCount));
  const [isMoving, setMoving] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => setMoving(true), kRewardsFlowBarAnimationDelay);
    return () => clearTimeout(timer);
  }, []);
  return (
    <View style={[styles.whole, style]}>
      <View style={styles.row}>
        <View style={styles.progress}>
          <FittingText numberOfLines={1} style={[styles.name, { color: textColor }]}>
            {customTilesStore.getNameForTileset(tileset)}
          </FittingText>
          <ProgressBar
            progress={isMoving ? Math.min(collection_progress, goal) : before}
            goal={goal}
            enableAnimation
            roundedRight={false}
            renderBar={() => <View style={[styles.fill, { backgroundColor: tileset?.theme_color || undefined }]} />}
            style={styles.bar}
          />
        </View>
        <RemoteImage
          uri={customTilesStore.getTilesetImageURL(customTilesetId)}
          resizeMode="contain"
          style={styles.tile}
        />
      </View>
      <View style={styles.count}>
        <RemoteImage uri={customTilesStore.getTilesetDooberURL(customTilesetId)} style={styles.paint} />
        <ProgressBarRollUpText progress={before} rollUpCount={grantedCount} goal={goal} textColor={textColor} />
      </View>
    </View>
  );
});

const styles = StyleSheet.create({
  whole: { alignSelf: 'center', width: 290, maxWidth: '100%' },
  row: { flexDirection: 'row', alignItems: 'flex-end' },
  progress: { flex: 1, marginBottom: 10 },
  name: { marginBottom: 6, fontFamily: FontNames.museo700, fontSize: 17, lineHeight: 21 },
  bar: { height: 16 },
  /** The rim shows a dark set's colour on velvet, too. */
  fill: {
    width: '100%',
    height: '100%',
    boxShadow: `inset 0 0 0 1.5px ${NeutralColors.white}${HexOpacity(0.5)}`,
  },
  tile: { width: 60, height: 60, marginLeft: -4 },
  count: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center', gap: 6, marginTop: 8 },
  paint: { width: 20, height: 20 },
});

export default CustomTilesProgressBar;
