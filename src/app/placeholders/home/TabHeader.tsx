import { Image, StyleSheet } from 'react-native';
import { SkuUtils } from '@/ui/edition/SkuUtils';
import { FittingText } from '@/ui/platform/FittingText';
import { Fonts, layout, NeutralColors, spacing } from '@/ui/theme/tokens';
import { HeroBand } from './HeroBand';

const pictures = {
  InGameEvents: SkuUtils.getDefaultInGameEventsHeaderImage,
  Leaderboard: SkuUtils.getDefaultLeaderboardHeaderImage,
  Social: SkuUtils.getDefaultSocialHeaderImage,
  Store: SkuUtils.getDefaultStoreHeaderImage,
} as const;

/** A tab's name over the picture of its feature. */
export function TabHeader({ tab, title }: { tab: string; title: string }) {
  const picture = pictures[tab as keyof typeof pictures]?.();
  return (
    <HeroBand hasTiles={!picture} style={styles.band}>
      {picture && <Image source={picture} style={styles.picture} />}
      <FittingText role="heading" numberOfLines={1} style={styles.title}>
        {title}
      </FittingText>
    </HeroBand>
  );
}

const styles = StyleSheet.create({
  band: { justifyContent: 'center', height: layout.kNavigationHeaderHeight, paddingHorizontal: spacing.cellSide },
  picture: { position: 'absolute', right: 0, bottom: 0 },
  title: { ...Fonts.label4, color: NeutralColors.white, textAlign: 'center' },
});
