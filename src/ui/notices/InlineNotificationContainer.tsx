import { observer } from 'mobx-react-lite';
import { type ReactNode, useEffect, useEffectEvent, useState } from 'react';
import { Animated, StyleSheet, Text, View } from 'react-native';
import { DependencyContainer, ScreenStoreTypes } from '@/core/container';
import { DeviceInfoService } from '@/core/device/DeviceInfoService';
import { between } from '../animation/between';
import { bannerAdHeight } from '../layout/bannerAdHeight';
import { isMotionReduced } from '../animation/reducedMotion';
import { BetterTouchableHighlight } from '../controls/BetterTouchableHighlight';
import { ErrorBoundary } from '../errors/ErrorBoundary';
import { useIsNarrow } from '../hooks/useIsNarrow';
import { isAnswerDue } from '../popups/openQuestion';
import { AccentColors, boxShadows, Fonts, NeutralColors, radii, spacing } from '../theme/tokens';
import { backShadowOf } from '../tooltip/bubbles/backOf';
import { InlineNotificationCloseButton } from './InlineNotificationCloseButton';
import type { InlineNotificationOptions } from './InlineNotificationOptions';
import { InlineNotificationTaxonomy } from './InlineNotificationTaxonomy';
import { InlineNotificationState, useReveal } from './useReveal';

/** Shows the store's notices over the top of the app, which goes on below them. Mounted once, above everything else. */
export const InlineNotificationContainer = observer(() => {
  const inlineNotificationUIStore = DependencyContainer.get(ScreenStoreTypes.InlineNotification);
  const { currentNotification } = inlineNotificationUIStore;
  return (
    <View pointerEvents="box-none" style={styles.top}>
      {currentNotification && (
        <InItsTurn key={currentNotification.uniqueIdentifier} overDialogs={currentNotification.overDialogs}>
          <ErrorBoundary
            name={`InlineNotification-${currentNotification.uniqueIdentifier}`}
            onError={() => inlineNotificationUIStore.removeNotification(currentNotification)}
          >
            <InlineNotificationBanner
              notification={currentNotification}
              onHidden={gone => inlineNotificationUIStore.removeNotification(gone)}
            />
          </ErrorBoundary>
        </InItsTurn>
      )}
    </View>
  );
});

/** In milliseconds: what a word has brought, or the next popup, goes first. */
const kPopupsGoFirst = 300;

/**
 * It would cover the score while a word's points are counted, or the title of a dialog. One that a dialog has sent away
 * comes again.
 */
const InItsTurn = observer(({ overDialogs, children }: { overDialogs: boolean | undefined; children: ReactNode }) => {
  const popupStore = DependencyContainer.find(ScreenStoreTypes.Popup);
  const isDialogUp = !overDialogs && DependencyContainer.find(ScreenStoreTypes.Dialog)?.isShowingDialog;
  const mustWait = Boolean(isDialogUp || popupStore?.isBoardBusy || popupStore?.looksForPopups || isAnswerDue());
  const [hasBegun, setHasBegun] = useState(!mustWait);
  useEffect(() => {
    if (isDialogUp) setHasBegun(false);
  }, [isDialogUp]);
  useEffect(() => {
    if (hasBegun || mustWait) return undefined;
    const timer = setTimeout(() => setHasBegun(true), kPopupsGoFirst);
    return () => clearTimeout(timer);
  }, [hasBegun, mustWait]);
  return hasBegun && children;
});

interface BannerProps {
  notification: InlineNotificationOptions;
  onHidden: (notification: InlineNotificationOptions) => void;
}

const open = ({ onPress }: InlineNotificationOptions) =>
  typeof onPress === 'string' ? DependencyContainer.find(ScreenStoreTypes.DeepLink)?.handleLink(onPress) : onPress?.();

/** An ad may come above it while it shows. */
const InlineNotificationBanner = observer(({ notification, onHidden }: BannerProps) => {
  const { uniqueIdentifier, renderContent, callToAction, hasOwnButton, showClose, theme, onPress } = notification;
  const { backgroundColor = AccentColors.navy } = notification;
  // The whole notice leads there: on a narrow screen its text needs the room.
  const hasCallToAction = Boolean(callToAction) && !useIsNarrow();
  const { state, turn, shown, hide } = useReveal(notification, onHidden);
  const countView = useEffectEvent(() => InlineNotificationTaxonomy.trackInlineNotifViewed(uniqueIdentifier));
  useEffect(() => countView(), [notification]);

  const press = () => {
    InlineNotificationTaxonomy.trackInlineNotifOpened(uniqueIdentifier);
    hide();
    return open(notification);
  };
  const close = () => {
    InlineNotificationTaxonomy.trackInlineNotifDismissed(uniqueIdentifier);
    hide();
  };
  const translateY = between(shown, isMotionReduced() ? 0 : -kTravel, 0);
  const opacity = shown.interpolate({ inputRange: [0, 0.4, 1], outputRange: [0, 1, 1] });
  return (
    <Animated.View
      testID="notice"
      pointerEvents={state === InlineNotificationState.Hiding ? 'none' : 'box-none'}
      style={[
        styles.place,
        {
          paddingTop: DeviceInfoService.safeArea().top + bannerAdHeight(),
          opacity,
          transform: [{ translateY }],
        },
      ]}
    >
      <View
        style={[
          styles.banner,
          {
            backgroundColor,
            boxShadow: [backShadowOf(backgroundColor), boxShadows.floating].filter(Boolean).join(', '),
          },
        ]}
      >
        <Row hasOwnButton={hasOwnButton} onPress={onPress ? press : undefined}>
          <View key={turn} style={styles.content}>
            {renderContent()}
          </View>
          {hasCallToAction && <Text style={styles.callToAction}>{callToAction}</Text>}
        </Row>
        {showClose && <InlineNotificationCloseButton theme={theme} onPress={close} />}
      </View>
    </Animated.View>
  );
});

interface RowProps {
  hasOwnButton: boolean | undefined;
  onPress: (() => unknown) | undefined;
  children: ReactNode;
}

/** Only what leads somewhere is a button: one that is turned off would turn off the buttons in it. */
const Row = ({ hasOwnButton = false, onPress, children }: RowProps) =>
  onPress ? (
    <BetterTouchableHighlight
      accessible={!hasOwnButton}
      accessibilityRole={hasOwnButton ? 'none' : 'button'}
      pressRetentionOffset={10}
      onPress={onPress}
      style={styles.row}
    >
      {children}
    </BetterTouchableHighlight>
  ) : (
    <View style={styles.row}>{children}</View>
  );

/** From beyond the upper edge. */
const kTravel = 120;

const styles = StyleSheet.create({
  top: { position: 'absolute', top: 0, left: 0, width: '100%', alignItems: 'center' },
  place: { width: '100%', maxWidth: 480, paddingHorizontal: spacing.listSide },
  banner: { flexDirection: 'row', alignItems: 'center', minHeight: 62, marginTop: 8, borderRadius: radii.cell },
  row: { flex: 1, flexDirection: 'row', alignItems: 'center', alignSelf: 'stretch', borderRadius: radii.cell },
  content: { flex: 1 },
  callToAction: {
    ...Fonts.smallCta,
    marginLeft: 'auto',
    marginRight: 10,
    paddingHorizontal: 10,
    paddingVertical: 6,
    borderWidth: 1,
    borderColor: NeutralColors.white,
    borderRadius: 8,
    color: NeutralColors.white,
  },
});
