import { when } from 'mobx';
import { observer } from 'mobx-react-lite';
import { type ReactNode, useRef, useState } from 'react';
import { type ColorValue, StyleSheet, View } from 'react-native';
import { DependencyContainer, ScreenStoreTypes } from '@/core/container';
import { DeviceInfoService } from '@/core/device/DeviceInfoService';
import { useMountEffect } from '../../hooks/useMountEffect';
import { NeutralColors } from '../../theme/tokens';
import { DialogSlideFromBottomAnimation } from '../animations/dialogAnimations';
import { DialogGameboardContainer } from '../blockers/DialogGameboardContainer';
import { GameboardPositionableContent } from '../blockers/GameboardPositionableContent';
import { kCardBorderRadius } from '../dialogConstants';
import { useDialogController } from '../stack/DialogContext';
import { BlockerType } from '../stack/DialogRequestParams';
import { DialogBackButtonHandler } from '../standard/DialogBackButtonHandler';
import { DialogCloseButton } from '../standard/DialogCloseButton';
import { DialogTapToClose } from '../standard/DialogTapToClose';
import { DialogTheme } from '../standard/DialogTheme';
import { BottomGameboardDrawerConstants } from './BottomGameboardDrawerConstants';
import {
  BottomGameboardDrawerTooltip,
  type BottomGameboardDrawerTooltipHandle,
  type BottomGameboardDrawerTooltipProps,
} from './BottomGameboardDrawerTooltip';

interface BottomGameboardDrawerProps {
  children?: ReactNode;
  /** How far it slides; by default from below the screen. */
  slideFromBottomHeight?: number;
  /** A banner above the content. */
  tooltipProps?: Pick<BottomGameboardDrawerTooltipProps, 'text' | 'color'>;
  hideCloseButton?: boolean;
  straightCorners?: boolean;
  drawerColor?: ColorValue;
}

/** The content of a dialog that slides up over the board. A tap on what its blocker dims closes it. */
export const BottomGameboardDrawer = ({
  children,
  slideFromBottomHeight,
  tooltipProps,
  hideCloseButton = false,
  straightCorners = false,
  drawerColor = NeutralColors.white,
}: BottomGameboardDrawerProps) => {
  const [tooltipHeight, setTooltipHeight] = useState(0);
  const tooltip = useTooltipAfterEntry(tooltipProps !== undefined);
  const backgroundColor = drawerColor;
  const { blockerType = BlockerType.None } = useDialogController()?.requestParams ?? {};
  return (
    <DialogGameboardContainer blockerType={blockerType}>
      <DialogBackButtonHandler />
      <View pointerEvents="box-none" style={StyleSheet.absoluteFill}>
        <DimmedArea blockerType={blockerType} />
        <DialogSlideFromBottomAnimation
          {...(slideFromBottomHeight !== undefined && { height: slideFromBottomHeight })}
          style={styles.drawer}
        >
          <View style={[styles.content, !straightCorners && styles.rounded, { marginTop: tooltipHeight }]}>
            {children}
            {!hideCloseButton && <DialogCloseButton dialogTheme={DialogTheme.Light} />}
            <View style={[styles.safeArea, { height: DeviceInfoService.safeArea().bottom, backgroundColor }]} />
          </View>
          {tooltipProps && (
            <BottomGameboardDrawerTooltip {...tooltipProps} ref={tooltip} onLayoutHeight={setTooltipHeight} />
          )}
          <View style={[styles.overflow, { backgroundColor }]} />
        </DialogSlideFromBottomAnimation>
      </View>
    </DialogGameboardContainer>
  );
};

const DimmedArea = observer(({ blockerType }: { blockerType: BlockerType }) => {
  const position = DependencyContainer.find(ScreenStoreTypes.Gameboard)?.getPositionPropsForBlocker(blockerType);
  return (
    <GameboardPositionableContent {...(position ?? { top: 0, left: 0, width: 1, height: 1 })}>
      <DialogTapToClose />
    </GameboardPositionableContent>
  );
});

/** The tooltip grows once the drawer stands. */
function useTooltipAfterEntry(hasTooltip: boolean) {
  const tooltip = useRef<BottomGameboardDrawerTooltipHandle>(null);
  const dialogController = useDialogController();
  useMountEffect(() => {
    if (!hasTooltip || !dialogController) return undefined;
    return when(
      () => dialogController.isActive,
      () => tooltip.current?.startAnimation(),
      { name: 'whenBottomGameboardDrawerActive' },
    );
  });
  return tooltip;
}

const { drawerOverflowHeight } = BottomGameboardDrawerConstants;

const styles = StyleSheet.create({
  drawer: { position: 'absolute', bottom: -drawerOverflowHeight, width: '100%' },
  content: { width: '100%', overflow: 'hidden' },
  rounded: { borderTopLeftRadius: kCardBorderRadius, borderTopRightRadius: kCardBorderRadius },
  /** No line may show between the parts while they move. */
  safeArea: { marginTop: -1 },
  overflow: { width: '100%', height: drawerOverflowHeight, marginTop: -5 },
});
