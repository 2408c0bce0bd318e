import type { ReactNode } from 'react';
import type { DialogTheme } from '../dialog/standard/DialogTheme';

/** A notice that lies over the top of the app for a moment. */
export interface InlineNotificationOptions {
  /**
   * `answer` to what the player has just done, `owed` for what they have to know, or `news`: that comes neither to beginners
   * nor to players who want to play without notices.
   */
  readonly kind: 'answer' | 'owed' | 'news';
  /** Also what its views and presses are counted under. A new notice takes the place of one with the same. */
  readonly uniqueIdentifier: string;
  /** Draws what it says, as a rule with a `DefaultInlineNotification`. */
  readonly renderContent: () => ReactNode;
  readonly showClose?: boolean | undefined;
  /** The label of what a press leads to. */
  readonly callToAction?: string | null | undefined;
  /** A deep link, or a function. Without it the notice cannot be pressed. */
  readonly onPress?: string | (() => unknown) | undefined;
  /** What it shows has a button of its own that leads there too: screen readers reach none inside another. */
  readonly hasOwnButton?: boolean | undefined;
  /** It answers what the player does in a dialog. Others wait until no dialog is up. */
  readonly overDialogs?: boolean | undefined;
  /** Milliseconds from the moment at which it can be read. */
  readonly autoDismissTime?: number | undefined;
  readonly backgroundColor?: string | undefined;
  /** The look of the close button. */
  readonly theme?: DialogTheme | undefined;
}
