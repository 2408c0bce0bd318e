import { StyleSheet, Text, View } from 'react-native';
import { loc } from '@/core/text/loc';
import { SkuUtils } from '@/ui/edition/SkuUtils';
import { FontNames } from '@/ui/theme/tokens';
import { StoreInfoBubble } from './StoreInfoBubble';

interface BannerSectionHeaderProps {
  title: string;
  /** The section that the "i" explains. */
  storeSubtabId: string;
  showSectionInfo?: boolean | undefined;
  /** Runs when the explanation opens. */
  trackInfo?: (() => unknown) | undefined;
}

/** The name of a part of the store where all stand in one list. */
export default function BannerSectionHeader(props: BannerSectionHeaderProps) {
  const { title, storeSubtabId, showSectionInfo, trackInfo } = props;
  return (
    <View style={styles.header}>
      <Text role="heading" style={[styles.title, { color: SkuUtils.getColours().velvet[0] }]}>
        {title}
      </Text>
      {showSectionInfo && (
        <StoreInfoBubble
          title={loc(storeSubtabId)}
          description={loc(`${storeSubtabId}_description`)}
          onShowTooltip={trackInfo}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  header: { flexDirection: 'row', alignItems: 'center', gap: 8, height: 34, paddingHorizontal: 6, marginBottom: 2 },
  title: { fontFamily: FontNames.museo700, fontSize: 16, letterSpacing: 0.5 },
});
