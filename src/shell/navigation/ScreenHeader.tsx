import type { StackHeaderProps } from '@react-navigation/stack';
import { observer } from 'mobx-react-lite';
import { StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { HeaderLeftButton } from '@/ui/controls/HeaderLeftButton';
import { HeroBand } from '@/ui/headers/HeroBand';
import { FittingText } from '@/ui/platform/FittingText';
import { Fonts, layout, NeutralColors, ShadowStyles, spacing } from '@/ui/theme/tokens';
import { FocusedBackLayer } from './FocusedBackLayer';

/** The band over a screen: the way back, its title and a control of its own, as the screen's options say. */
export const ScreenHeader = observer(function ScreenHeader({ options, navigation }: StackHeaderProps) {
  const { headerLeft, headerRight, headerTintColor = NeutralColors.white, headerTitle = options.title } = options;
  const canGoBack = navigation.canGoBack();
  const control = { canGoBack, tintColor: headerTintColor };
  const title =
    typeof headerTitle === 'function'
      ? headerTitle({ children: options.title ?? '', tintColor: headerTintColor })
      : headerTitle;
  // The height is that of the band, whatever the system's bar adds to it.
  const {
    height = layout.kNavigationHeaderHeight,
    backgroundColor,
    ...headerStyle
  } = StyleSheet.flatten(options.headerStyle ?? {}) as ViewStyle;
  return (
    <View style={[styles.header, headerStyle]}>
      <HeroBand
        colors={backgroundColor === undefined ? undefined : [String(backgroundColor), String(backgroundColor)]}
        style={[styles.band, { height }]}
      >
        <View style={[styles.side, styles.left]}>
          <FocusedBackLayer>
            {headerLeft ? headerLeft(control) : canGoBack && <HeaderLeftButton color={headerTintColor} />}
          </FocusedBackLayer>
        </View>
        <View style={[styles.titleBox, options.headerTitleContainerStyle as ViewStyle]}>
          {typeof title === 'object' ? (
            title
          ) : (
            <FittingText
              role="heading"
              numberOfLines={1}
              style={[styles.title, { color: headerTintColor }, options.headerTitleStyle as TextStyle]}
            >
              {title}
            </FittingText>
          )}
        </View>
        <View style={[styles.side, styles.right]}>{headerRight?.(control)}</View>
      </HeroBand>
    </View>
  );
});

const kSideWidth = 64;
const kRoomBesideArrow = 12;

const styles = StyleSheet.create({
  header: ShadowStyles.header,
  band: { flexDirection: 'row', alignItems: 'center' },
  side: { minWidth: kSideWidth, alignItems: 'flex-start' },
  /** The room that the arrow keeps to its right may lie under the title. A label there moves the title. */
  left: { maxWidth: '36%', marginRight: -kRoomBesideArrow },
  right: { alignItems: 'flex-end', paddingRight: spacing.cellSide },
  /** Where it spans the band, the controls below it can still be pressed. */
  titleBox: { flex: 1, alignItems: 'center', pointerEvents: 'box-none' },
  title: { ...Fonts.label4, textAlign: 'center' },
});
