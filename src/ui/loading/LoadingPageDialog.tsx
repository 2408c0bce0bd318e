import { OverlaySafeArea } from '../overlay/OverlaySafeArea';
import { LoadingPage, type LoadingPageProps } from './LoadingPage';

/** The loading page as a dialog's content: `dialogUIStore.show(() => <LoadingPageDialog />)`, dismissed when the work is done. */
export const LoadingPageDialog = (props: LoadingPageProps) => (
  <OverlaySafeArea>
    <LoadingPage isDialog {...props} />
  </OverlaySafeArea>
);
