import { observer } from 'mobx-react-lite';
import type { ComponentType } from 'react';
import { Animated, StyleSheet, View } from 'react-native';
import { ScreenSize } from '@/core/device/ScreenSize';
import { between } from '@/ui/animation/between';
import { easings } from '@/ui/animation/easings';
import { useAnimatedToggle } from '@/ui/animation/useAnimatedToggle';
import { BetterTouchableOpacity } from '@/ui/controls/BetterTouchableOpacity';
import { spokenNews } from '@/ui/controls/NewsDot';
import { SkuUtils } from '@/ui/edition/SkuUtils';
import { attempt } from '@/ui/errors/attempt';
import { ErrorBoundary } from '@/ui/errors/ErrorBoundary';
import { Gradient } from '@/ui/layout/Gradient';
import { linearGradient } from '@/ui/theme/linearGradient';
import { StyleCache } from '@/ui/theme/StyleCache';
import { boxShadows, layout, ShadowStyles, velvetShadows } from '@/ui/theme/tokens';
import type { NavigationRouteName } from '../../navigation/NavigationRouteName';
import { countTabNews } from '../badges/tabNews';
import { MainNavTabButton } from './MainNavTabButton';

export interface Tab {
  readonly routeName: NavigationRouteName;
  readonly title: string;
  readonly Badge?: ComponentType | undefined;
}

interface MainNavTabBarProps {
  tabs: readonly Tab[];
  selectedIndex: number;
  onSelect: (index: number) => void;
}

/** The way between the parts of home, at its lower edge. */
export const MainNavTabBar = observer(function MainNavTabBar({ tabs, selectedIndex, onSelect }: MainNavTabBarProps) {
  const paddingBottom = Math.max(0, ScreenSize.bottomBarHeight() - kIndicatorMargin);
  return (
    <Gradient colors={SkuUtils.getColours().velvet} style={[styles.bar, { paddingBottom }]}>
      <View role="tablist" style={styles.tabs}>
        {tabs.map((tab, index) => (
          <BarTab
            key={tab.routeName}
            {...tab}
            focused={index === selectedIndex}
            // A badge may reach over the next tab.
            zIndex={tabs.length - index}
            onPress={() => onSelect(index)}
          />
        ))}
      </View>
    </Gradient>
  );
});

interface BarTabProps extends Tab {
  readonly focused: boolean;
  readonly zIndex: number;
  readonly onPress: () => void;
}

/** Draws itself again when it has news, and leaves the others alone. */
const BarTab = observer(function BarTab({ routeName, title, Badge, focused, zIndex, onPress }: BarTabProps) {
  return (
    <BetterTouchableOpacity
      accessibilityRole="tab"
      accessibilityLabel={title}
      aria-valuetext={spokenNews(attempt(`TabNews-${routeName}`, () => countTabNews(routeName), 0))}
      accessibilityState={{ selected: focused }}
      activeOpacity={focused ? 1 : 0.6}
      debounceDuration={0}
      onPress={onPress}
      style={[styles.tab, { zIndex }]}
    >
      {!SkuUtils.shouldUseRoundedTabButtons() && <Plate focused={focused} />}
      <MainNavTabButton routeName={routeName} focused={focused}>
        <ErrorBoundary name={`Badge-${routeName}`}>{Badge && <Badge />}</ErrorBoundary>
      </MainNavTabButton>
    </BetterTouchableOpacity>
  );
});

const plateIn = { duration: 250, easing: easings.easeOutBack };
const plateOut = { duration: 160, easing: easings.inQuad };

/** Where tabs do not rise themselves, the focused one stands on a piece. */
function Plate({ focused }: { focused: boolean }) {
  const shown = useAnimatedToggle(focused, plateIn, plateOut);
  const { raised, velvetBack } = SkuUtils.getColours();
  const { plate } = plates.getOrCreateStyle(linearGradient(raised), velvetBack);
  const opacity = shown.interpolate({ inputRange: [0, 0.5], outputRange: [0, 1], extrapolate: 'clamp' });
  const scale = between(shown, 0.7, 1);
  return <Animated.View style={[plate, { opacity, transform: [{ scale }] }]} />;
}

/** The home indicator stands low: the icons may come this much closer than its safe area says. */
const kIndicatorMargin = 10;
const kWidest = 560;

const styles = StyleSheet.create({
  bar: {
    ...ShadowStyles.navbar,
    alignItems: 'center',
    boxShadow: boxShadows.tabBar,
  },
  tabs: { flexDirection: 'row', width: '100%', maxWidth: kWidest, height: layout.tabBarHeight, paddingHorizontal: 6 },
  tab: { flex: 1, alignItems: 'center', justifyContent: 'center' },
});

const plates = new StyleCache((backgroundImage: string, back: string) =>
  StyleSheet.create({
    plate: {
      position: 'absolute',
      top: 7,
      width: 60,
      height: 42,
      borderRadius: 15,
      backgroundImage,
      boxShadow: velvetShadows.plate(back),
    },
  }),
);
