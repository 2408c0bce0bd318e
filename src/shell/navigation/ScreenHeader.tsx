import type { StackHeaderProps } from '@react-navigation/stack';
import { StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { ScreenSize } from '@/core/device/ScreenSize';
import { HeaderLeftButton } from '@/ui/controls/HeaderLeftButton';
import { FittingText } from '@/ui/platform/FittingText';
import { Fonts, layout, MainColors, NeutralColors, ShadowStyles, spacing } from '@/ui/theme/tokens';
import { FocusedBackLayer } from './FocusedBackLayer';

/** The band over a screen: the way back, its title and a control of its own, as the screen's options say. */
export function ScreenHeader({ options, navigation }: StackHeaderProps) {
  const { headerStatusBarHeight = ScreenSize.topBarHeight(), headerTintColor = NeutralColors.white } = options;
  const { headerLeft, headerRight, headerTitle = options.title } = options;
  const canGoBack = navigation.canGoBack();
  const control = { canGoBack, tintColor: headerTintColor };
  return (
    <View style={[styles.header, options.headerStyle as ViewStyle, { paddingTop: headerStatusBarHeight }]}>
      <View style={styles.band}>
        <View style={styles.side}>
          <FocusedBackLayer>
            {headerLeft ? headerLeft(control) : canGoBack && <HeaderLeftButton color={headerTintColor} />}
          </FocusedBackLayer>
        </View>
        <View style={[styles.titleBox, options.headerTitleContainerStyle as ViewStyle]}>
          {typeof headerTitle === 'function' ? (
            headerTitle({ children: options.title ?? '', tintColor: headerTintColor })
          ) : (
            <FittingText
              role="heading"
              numberOfLines={1}
              style={[styles.title, { color: headerTintColor }, options.headerTitleStyle as TextStyle]}
            >
              {headerTitle}
            </FittingText>
          )}
        </View>
        <View style={[styles.side, styles.right]}>{headerRight?.(control)}</View>
      </View>
    </View>
  );
}

const kSideWidth = 64;

const styles = StyleSheet.create({
  header: { backgroundColor: MainColors.headerBackground, ...ShadowStyles.header },
  band: { flexDirection: 'row', alignItems: 'center', height: layout.kNavigationHeaderHeight },
  side: { width: kSideWidth, alignItems: 'flex-start' },
  right: { alignItems: 'flex-end', paddingRight: spacing.cellSide },
  titleBox: { flex: 1, alignItems: 'center' },
  title: { ...Fonts.label4, textAlign: 'center' },
});
