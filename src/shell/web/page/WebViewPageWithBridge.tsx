import type { LoadCompleteType } from './LoadingState';
import { WebPageFrame, type WebPageProps } from './WebPageFrame';

export interface WebViewPageWithBridgeProps extends WebPageProps {
  readonly loadCompleteType?: LoadCompleteType | undefined;
  /** The page wants to be closed. */
  readonly onClose?: (() => void) | undefined;
  /** The page has said that everything is there. */
  readonly onLoadComplete?: (() => void) | undefined;
}

/** One web page that can ask things of the app, if it is one of the game's own. */
export const WebViewPageWithBridge = ({
  loadCompleteType,
  onClose,
  onLoadComplete,
  ...page
}: WebViewPageWithBridgeProps) => <WebPageFrame {...page} bridge={{ loadCompleteType, onClose, onLoadComplete }} />;
