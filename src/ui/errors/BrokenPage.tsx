import { observer } from 'mobx-react-lite';
import { Images } from '@/assets/images';
import { loc } from '@/core/text/loc';
import { PageError } from './PageError';

/** Takes the place of a page that could not be drawn. */
export default observer(function BrokenPage({ onRetry }: { readonly onRetry: () => void }) {
  return (
    <PageError
      picture={Images.image_broken_page}
      title={loc('page_broken_title')}
      message={loc('page_broken_message')}
      onRetry={onRetry}
    />
  );
});
