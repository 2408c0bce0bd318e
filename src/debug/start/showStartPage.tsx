/*
 * Shows the start page through the dialog store, with a loading page in its place until its module
 * has arrived. The close button and the back button handler stand outside Suspense, so they are
 * there while the page still loads.
 */
import { lazy, Suspense } from 'react';
import { StyleSheet } from 'react-native';
import { DependencyContainer } from '@/core/container/DependencyContainer';
import { ScreenStoreTypes } from '@/core/container/ScreenStoreTypes';
import { ScreenSize } from '@/core/device/ScreenSize';
import { DialogFadingAnimation } from '@/ui/dialog/animations/dialogAnimations';
import { DialogBackButtonHandler } from '@/ui/dialog/standard/DialogBackButtonHandler';
import { DialogCloseButton } from '@/ui/dialog/standard/DialogCloseButton';
import { DialogTheme } from '@/ui/dialog/standard/DialogTheme';
import { LoadingPage } from '@/ui/loading/LoadingPage';

/**
 * React's lazy expects a default export, so the named one is wrapped. The import runs when the
 * page is first drawn.
 */
const StartPage = lazy(async () => ({ default: (await import('./StartPage')).StartPage }));

/** Lays the start page over the whole app. */
export const showStartPage = () =>
  DependencyContainer.get(ScreenStoreTypes.Dialog).show(() => (
    <DialogFadingAnimation style={StyleSheet.absoluteFill}>
      <Suspense fallback={<LoadingPage />}>
        <StartPage />
      </Suspense>
      <DialogCloseButton dialogTheme={DialogTheme.Dark} style={{ top: ScreenSize.topBarHeight() + 14 }} />
      <DialogBackButtonHandler />
    </DialogFadingAnimation>
  ));
