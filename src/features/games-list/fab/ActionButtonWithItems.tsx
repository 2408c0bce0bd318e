import { useFocusEffect } from '@react-navigation/native';
import { observer } from 'mobx-react-lite';
import { type ComponentType, createContext, type ReactNode, useCallback, useEffect, useState } from 'react';
import { Animated, ScrollView, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { DependencyContainer, ScreenStoreTypes } from '@/core/container';
import { between } from '@/ui/animation/between';
import { useTransition } from '@/ui/animation/useTransition';
import { PressArea } from '@/ui/controls/PressArea';
import { FadingOverlay } from '@/ui/loading/FadingOverlay';
import { BackButtonInterceptor } from '@/ui/platform/BackButtonInterceptor';
import { layout } from '@/ui/theme/tokens';
import { Background } from './Background';
import { AnimationValues, useFabSizes, useHomeCorner } from './fabConstants';
import type { MainButtonProps } from './MainActionButton';

/** The side of a row's picture. */
export const kFABItemHeight = 56;
/** Between a row's texts and its picture. */
export const kFABHorizontalPadding = 14;

/** Closes the menu that a row stands in. */
export const CloseMenuContext = createContext<() => void>(() => {});

interface ActionButtonWithItemsProps {
  MainButtonComponent: ComponentType<MainButtonProps>;
  onOpen?: () => unknown;
  /** Also when the menu goes with its screen. */
  onChange?: ((isOpen: boolean) => void) | undefined;
  /** The style of the menu. */
  style?: StyleProp<ViewStyle>;
  /** The menu's rows. */
  children?: ReactNode;
}

/** The main button and the menu that it opens. Whether that is open is known here only: the list behind it is not drawn again. */
export const ActionButtonWithItems = observer(function ActionButtonWithItems({
  MainButtonComponent,
  onOpen,
  onChange,
  style,
  children,
}: ActionButtonWithItemsProps) {
  const { uxcEnabled } = DependencyContainer.get(ScreenStoreTypes.GameList);
  const { isLow } = useFabSizes();
  const corner = useHomeCorner();
  const [isOpen, setOpen] = useState(false);
  const close = useCallback(() => setOpen(false), []);
  // The menu closes when the player leaves home.
  useFocusEffect(useCallback(() => close, [close]));
  useEffect(() => {
    if (!isOpen) return undefined;
    onChange?.(true);
    return () => onChange?.(false);
  }, [isOpen, onChange]);
  const toggle = () => {
    if (!isOpen) onOpen?.();
    setOpen(!isOpen);
  };
  return (
    <View style={styles.home}>
      <FadingOverlay showOverlay={isOpen} fadeInOverlay shieldsWhileFading style={styles.overlay}>
        <Background />
        <CloseMenuContext value={close}>
          <ScrollView contentContainerStyle={styles.scrolled}>
            <PressArea onPress={close} style={[styles.beside, isLow && styles.besideLow]}>
              <Rows style={[{ marginRight: corner.middle - kFABItemHeight / 2 }, isLow && styles.rowsLow, style]}>
                {children}
              </Rows>
            </PressArea>
          </ScrollView>
        </CloseMenuContext>
      </FadingOverlay>
      {isOpen && <BackButtonInterceptor handler={() => (close(), true)} />}
      <View style={corner.style}>
        <MainButtonComponent isOpen={isOpen} onPress={toggle} uxcEnabled={uxcEnabled} />
      </View>
    </View>
  );
});

/** They rise from the button. */
function Rows({ style, children }: { style: StyleProp<ViewStyle>; children: ReactNode }) {
  const progress = useTransition({}, { duration: AnimationValues.slideUp });
  const transform = [{ translateY: between(progress, 60, 0) }];
  return <Animated.View style={[styles.rows, style, { transform }]}>{children}</Animated.View>;
}

const { size, aboveTabBar } = layout.fab;

const styles = StyleSheet.create({
  home: { ...StyleSheet.absoluteFill, pointerEvents: 'box-none' },
  overlay: { backgroundColor: undefined },
  scrolled: { flexGrow: 1 },
  beside: { flexGrow: 1, justifyContent: 'flex-end', paddingTop: 110 },
  besideLow: { paddingTop: 84 },
  rows: {
    alignItems: 'flex-end',
    gap: 20,
    marginLeft: 20,
    marginBottom: aboveTabBar + size + 24,
  },
  rowsLow: { gap: 8, marginBottom: aboveTabBar + size + 12 },
});
