import { DependencyContainer } from '@/core/container/DependencyContainer';
import { ServiceTypes } from '@/core/container/ServiceTypes';
import { safeText } from '@/core/logging/safeText';
import { kWebBridgeStoreLogTag } from '../kWebBridgeStoreLogTag';
import type { WebParameters } from '../WebMessage';

export const WebMessageLogLevel = { Debug: 'debug', Error: 'error', Info: 'info', Warn: 'warn' } as const;

/** Pages write into the app's log. */
export class LogWebMessageRequestCommand {
  static log = (parameters: WebParameters): void => {
    const level = Object.values(WebMessageLogLevel).find(each => each === parameters.level);
    if (!level) return;
    const { msg, stack } = parameters;
    const text = `[WebView] ${safeText(msg)}${stack ? `; stack: ${safeText(stack)}` : ''}`;
    DependencyContainer.get(ServiceTypes.Logging)[level](kWebBridgeStoreLogTag, text);
  };
}
