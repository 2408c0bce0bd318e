import { Share, type ShareContent, type ShareOptions } from 'react-native';
import { InteractionManager } from '@/ui/platform/InteractionManager';
import type { WebParameters } from '../WebMessage';

export class ShareWebMessageRequestCommand {
  static share = async ({ content, options }: WebParameters): Promise<unknown> => {
    if (!content) return null;
    await InteractionManager.whenInteractionsEnd();
    return Share.share(content as ShareContent, options as ShareOptions | undefined);
  };
}
