import { observer } from 'mobx-react-lite';
import type { ReactNode } from 'react';
import type { StyleProp, TextStyle, ViewStyle } from 'react-native';
import { DependencyContainer, DomainStoreTypes } from '@/core/container';
import { PageBoundary } from '../errors/PageBoundary';
import { ScreenBackground } from '../layout/ScreenBackground';
import { FadingOverlay } from './FadingOverlay';
import { LoadingPage } from './LoadingPage';
import { Offline } from './Offline';

export interface ScreenWithLoadingSpinnerProps {
  isLoading?: boolean | undefined;
  /** The content stays drawn under the loading page. */
  renderContentWhileLoading?: boolean | undefined;
  /** The loading page blurs the content instead of covering it. */
  blurBackground?: boolean | undefined;
  /** Milliseconds before the loading page shows. */
  delay?: number | undefined;
  timeout?: number | undefined;
  /** Called when the loading page has gone. */
  onDismiss?: (() => void) | undefined;
  animateSpinner?: boolean | undefined;
  showLoadingText?: boolean | undefined;
  text?: string | undefined;
  loadingTextStyle?: StyleProp<TextStyle>;
  /** For the loading page and the offline screen. */
  fadingOverlayStyle?: StyleProp<ViewStyle>;
  /** The offline screen takes the content's place while there is no network. */
  showOfflineOverlay?: boolean | undefined;
  includeOfflineGamelist?: boolean | undefined;
  /** The screen's header is part of the content: the offline screen brings a way back of its own. */
  hasHeaderInside?: boolean | undefined;
  style?: StyleProp<ViewStyle>;
  /** Where a failure is logged. */
  name?: string | undefined;
  children?: ReactNode;
}

/** The frame of screens that show data: it waits with them, stands in for them offline and catches their failures. */
export const ScreenWithLoadingSpinner = observer(function ScreenWithLoadingSpinner({
  isLoading = false,
  renderContentWhileLoading = false,
  blurBackground = false,
  delay,
  timeout,
  onDismiss,
  animateSpinner,
  showLoadingText,
  text,
  loadingTextStyle,
  fadingOverlayStyle,
  showOfflineOverlay = true,
  includeOfflineGamelist,
  hasHeaderInside,
  style,
  name = 'ScreenWithLoadingSpinner',
  children,
}: ScreenWithLoadingSpinnerProps) {
  const connectivityStore = DependencyContainer.get(DomainStoreTypes.Connectivity);
  const isOffline = showOfflineOverlay && !connectivityStore.isOnline;
  const isContentDrawn = !isOffline && (!isLoading || renderContentWhileLoading);
  return (
    <ScreenBackground style={style}>
      <PageBoundary name={name}>
        {isContentDrawn && children}
        <FadingOverlay
          showOverlay={isLoading}
          delay={delay}
          timeout={timeout}
          onFadeOut={onDismiss}
          style={[blurBackground && { backgroundColor: undefined }, fadingOverlayStyle]}
        >
          <LoadingPage
            animateSpinner={animateSpinner}
            showText={showLoadingText}
            text={text}
            textStyle={loadingTextStyle}
            blurBackground={blurBackground}
          />
        </FadingOverlay>
        <FadingOverlay showOverlay={isOffline && !isLoading} fadeInOverlay style={fadingOverlayStyle}>
          <Offline includeGamelist={includeOfflineGamelist} hasHeader={hasHeaderInside} />
        </FadingOverlay>
      </PageBoundary>
    </ScreenBackground>
  );
});
