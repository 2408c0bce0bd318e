import { deviceChannel, noteOnDevice } from '../device/DeviceChannel';

type Handler = () => boolean | null | undefined;

const handlers: Handler[] = [];

/** The Escape key is the back button of a browser's phone: the newest listener that answers `true` takes the press. */
export const BackHandler = {
  addEventListener(_event: 'hardwareBackPress', handler: Handler) {
    handlers.push(handler);
    return {
      remove() {
        const index = handlers.lastIndexOf(handler);
        if (index >= 0) handlers.splice(index, 1);
      },
    };
  },
  exitApp(): void {
    noteOnDevice('The app closes');
  },
};

const pressBack = (): void => {
  for (const handler of handlers.toReversed()) if (handler() === true) return;
  BackHandler.exitApp();
};

globalThis.document?.addEventListener('keydown', event => {
  if (event.key === 'Escape' && !event.defaultPrevented) pressBack();
});

deviceChannel.listen(message => {
  if (message.to === 'app' && message.do === 'pressBack') pressBack();
});
