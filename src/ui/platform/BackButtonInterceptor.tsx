import { createContext, useContext, useEffect, useEffectEvent } from 'react';
import { addBackListener, screenLayer, type BackListener } from './hardwareBack';

/** The layer that a component stands in; the dialog host gives one to each dialog. */
export const BackLayerContext = createContext(screenLayer);

/** Takes hardware back presses while the component is mounted; `handler` answers true when it has dealt with one. */
export const useHardwareBack = (handler: BackListener): void => {
  const layer = useContext(BackLayerContext);
  const goBack = useEffectEvent(handler);
  useEffect(() => addBackListener(() => goBack(), layer), [layer]);
};

/** `useHardwareBack` as an element, for content that is put together from parts. */
export const BackButtonInterceptor = ({ handler }: { handler: BackListener }) => {
  useHardwareBack(handler);
  return null;
};
