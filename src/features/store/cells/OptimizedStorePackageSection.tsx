import { observer } from 'mobx-react-lite';
import { type ReactNode, type Ref, useDeferredValue } from 'react';
import { Animated, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { DependencyContainer, ScreenStoreTypes } from '@/core/container';
import { loc } from '@/core/text/loc';
import type { PackageModel } from '@/features/economy';
import { BetterTouchableOpacity } from '@/ui/controls/BetterTouchableOpacity';
import { FontNames, MainColors, NeutralColors } from '@/ui/theme/tokens';
import { StoreCard } from '../controls/StoreCard';
import { StoreInfoBubble } from '../controls/StoreInfoBubble';
import { type StoreTabOptimizationSection, StoreTaxonomy } from '../StoreTaxonomy';
import { type OnBuyPackage, StorePackageCell, type StorePackageCellProps } from './StorePackageCell';
import { StoreProfileFrameCell } from './StoreProfileFrameCell';
import { StoreWideCell } from './StoreWideCell';
import { type HighlightHandle, useHighlight } from './useHighlight';

export const kStorePackageSectionMargin = 20;
const kPerRow = 3;
const kFirstPackages = 2 * kPerRow;

interface OptimizedStorePackageSectionProps {
  /** In the order in which they show. */
  packages: readonly PackageModel[];
  storeSubtabId: string;
  showHeader?: boolean;
  /** Where the store is one list. */
  optimizedStoreSection?: StoreTabOptimizationSection | undefined;
  onBuyButtonPressed: OnBuyPackage;
  ref?: Ref<HighlightHandle> | undefined;
}

/** A card with packages of one kind, three in a row. */
export const OptimizedStorePackageSection = observer((props: OptimizedStorePackageSectionProps) => {
  const { packages, storeSubtabId, showHeader = true, onBuyButtonPressed } = props;
  const storeScreenStore = DependencyContainer.get(ScreenStoreTypes.Store);
  const scale = useHighlight(props.ref);
  // What lies further down may come a moment later.
  const drawn = useDeferredValue(packages, packages.slice(0, kFirstPackages));
  const [only, ...others] = packages;
  const areFrames = only?.isProfileFrame === true;
  const Cell = areFrames ? StoreProfileFrameCell : StorePackageCell;
  if (only && others.length === 0 && !areFrames) {
    const note = loc(`${storeSubtabId}_description`);
    return (
      <StoreCard>
        <PackagePlace package={only} onBuyButtonPressed={onBuyButtonPressed}>
          <StoreWideCell package={only} note={note} onBuyButtonPressed={onBuyButtonPressed} />
        </PackagePlace>
      </StoreCard>
    );
  }
  const title = loc(storeSubtabId);
  return (
    <StoreCard>
      {showHeader && (
        <View style={styles.header}>
          <Animated.Text role="heading" style={[styles.title, { transform: [{ scale }] }]}>
            {title}
          </Animated.Text>
          <StoreInfoBubble
            title={title}
            description={storeScreenStore.getDescriptionForPowerupSubtab(storeSubtabId)}
            onShowTooltip={() => StoreTaxonomy.trackOptimizedInfoButtonClicked(props.optimizedStoreSection, '')}
          />
        </View>
      )}
      <View style={styles.grid}>
        {drawn.map((each, index) => (
          <PackagePlace
            key={each.package_identifier}
            package={each}
            onBuyButtonPressed={onBuyButtonPressed}
            style={[styles.place, index % kPerRow > 0 && styles.beside, index >= kPerRow && styles.below]}
          >
            <Cell package={each} onBuyButtonPressed={onBuyButtonPressed} />
          </PackagePlace>
        ))}
      </View>
    </StoreCard>
  );
});

interface PackagePlaceProps extends StorePackageCellProps {
  style?: StyleProp<ViewStyle>;
  children: ReactNode;
}

/** A press anywhere on a package buys it. Readers find the price alone, which says what it is for. */
const PackagePlace = observer(({ package: sold, onBuyButtonPressed, style, children }: PackagePlaceProps) => (
  <BetterTouchableOpacity
    accessible={false}
    accessibilityRole="none"
    disabled={DependencyContainer.get(ScreenStoreTypes.Store).isPackageOwned(sold)}
    onPress={() => onBuyButtonPressed(sold)}
    style={style}
  >
    {children}
  </BetterTouchableOpacity>
));

const styles = StyleSheet.create({
  header: { flexDirection: 'row', alignItems: 'center', height: 42, paddingLeft: 16, paddingRight: 14, paddingTop: 4 },
  title: {
    flex: 1,
    transformOrigin: 'left',
    fontFamily: FontNames.museo700,
    fontSize: 18,
    color: NeutralColors.quillInk,
  },
  grid: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center' },
  place: { width: '33.33%', borderColor: MainColors.cellDivider },
  beside: { borderLeftWidth: 1 },
  below: { borderTopWidth: 1 },
});
