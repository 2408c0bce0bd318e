import { OverlaySafeArea } from '../overlay/OverlaySafeArea';
import { LateWayOut } from './WayOut';
import { LoadingPage, type LoadingPageProps } from './LoadingPage';

/**
 * The loading page as a dialog's content: `dialogUIStore.show(() => <LoadingPageDialog />)`, dismissed when the work is
 * done. The player may leave before: ask `hasLeft`.
 */
export const LoadingPageDialog = (props: LoadingPageProps) => (
  <OverlaySafeArea>
    <LoadingPage isDialog {...props} />
    <LateWayOut />
  </OverlaySafeArea>
);
