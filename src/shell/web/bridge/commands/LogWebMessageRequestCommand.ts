import { DependencyContainer } from '@/core/container/DependencyContainer';
import { ServiceTypes } from '@/core/container/ServiceTypes';
import { safeText } from '@/core/logging/safeText';
import { kWebBridgeStoreLogTag } from '../kWebBridgeStoreLogTag';
import type { WebParameters } from '../WebMessage';

const levels = ['debug', 'error', 'info', 'warn'] as const;

/** Pages write into the app's log. */
export class LogWebMessageRequestCommand {
  static log = (parameters: WebParameters): void => {
    const level = levels.find(each => each === parameters.level);
    if (!level) return;
    const { msg, stack } = parameters;
    const text = `[WebView] ${safeText(msg)}${stack ? `; stack: ${safeText(stack)}` : ''}`;
    DependencyContainer.get(ServiceTypes.Logging)[level](kWebBridgeStoreLogTag, text);
  };
}
