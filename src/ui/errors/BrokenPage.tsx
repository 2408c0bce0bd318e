import { observer } from 'mobx-react-lite';
import { Images } from '@/assets/images';
import { DependencyContainer } from '@/core/container';
import { loc } from '@/core/text/loc';
import { kFailureStore } from './FailureStore';
import { PageError } from './PageError';

/** Takes the place of a page that could not be drawn. */
export default observer(function BrokenPage({ onRetry }: { readonly onRetry: () => void }) {
  const helpsToStartAgain = DependencyContainer.find(kFailureStore)?.helpsToStartAgain;
  return (
    <PageError
      picture={Images.image_broken_page}
      title={loc('page_broken_title')}
      message={loc(helpsToStartAgain ? 'page_broken_again_message' : 'page_broken_message')}
      onRetry={onRetry}
    />
  );
});
