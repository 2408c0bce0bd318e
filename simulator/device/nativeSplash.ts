import lrm1 from '../../src/assets/img/bg_login_lrm1.webp';
import lrm2 from '../../src/assets/img/bg_login_lrm2.webp';
import lrm3 from '../../src/assets/img/bg_login_lrm3.webp';
import otto from '../../src/assets/img/icon_login.webp';
import { noteOnDevice } from './DeviceChannel';
import './nativeSplash.css';
import { simulatedDevice } from './simulatedDevice';

const backgrounds = { lrm1, lrm2, lrm3 };
const kId = 'native-splash';

/** The picture that the native part lays over the app from the first moment on. */
export function showNativeSplash(): void {
  const layer = document.createElement('div');
  layer.id = kId;
  layer.style.backgroundImage = `url(${backgrounds[simulatedDevice.settings.edition]})`;
  layer.innerHTML = `<img src="${otto}" alt="" />`;
  document.body.append(layer);
}

/** It stays until the app says that a screen is ready. */
export function dismissNativeSplash(): void {
  const layer = globalThis.document?.getElementById(kId);
  if (!layer || layer.classList.contains('gone')) return;
  noteOnDevice('The splash screen goes');
  layer.classList.add('gone');
  layer.addEventListener('transitionend', () => layer.remove());
}
