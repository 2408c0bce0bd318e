import { observer } from 'mobx-react-lite';
import { Suspense, use } from 'react';
import { LocUtils } from '@/core/text/LocUtils';
import { whenTextsLoaded } from '@/core/text/translations';
import { StartPage } from '@/debug/start/StartPage';
import { DialogHost } from '@/ui/dialog/stack/DialogHost';
import { ErrorBoundary } from '@/ui/errors/ErrorBoundary';

const textsLoaded = whenTextsLoaded();

const Page = observer(function Page() {
  use(textsLoaded);
  // Read so that a new language draws everything again, not only the components that observe their texts.
  LocUtils.getCurrentLocaleCode();
  return <StartPage />;
});

export const App = () => (
  <>
    <ErrorBoundary name="App">
      <Suspense fallback={null}>
        <Page />
      </Suspense>
    </ErrorBoundary>
    <DialogHost />
  </>
);
