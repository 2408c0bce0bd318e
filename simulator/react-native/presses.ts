import PressResponder from 'react-native-web/dist/modules/usePressEvents/PressResponder.js';

type Responder = {
  _selectionTerminated: boolean;
  _receiveSignal: (this: Responder, signal: string, event: unknown) => void;
};

const { prototype } = PressResponder as { prototype: Responder };
const receiveSignal = prototype._receiveSignal;

/**
 * As on devices, a touch that something else has taken over, such as a page that is swiped away, is no press. A browser
 * sends a click all the same where the finger is lifted over the element that it came down on.
 */
prototype._receiveSignal = function (this: Responder, signal, event) {
  if (signal === 'RESPONDER_TERMINATED') this._selectionTerminated = true;
  receiveSignal.call(this, signal, event);
};
