/*
 * Draws a status bar and a home indicator into a framed page and keeps them in step with the
 * device's settings. `drawSystemBars` builds the elements once, and its inner `draw` refreshes
 * them from the current settings on every later call.
 */
import { frameOf } from '../device/deviceSettings';
import { isFramed } from '../device/isFramed';
import { simulatedDevice } from '../device/simulatedDevice';
import './systemBars.css';

const signs = `
<svg viewBox="0 0 64 14" width="64" height="14" fill="currentColor">
  <rect y="9" width="3.5" height="5" rx="1" /><rect x="5.5" y="6" width="3.5" height="8" rx="1" />
  <rect x="11" y="3" width="3.5" height="11" rx="1" /><rect x="16.5" width="3.5" height="14" rx="1" />
  <rect x="30.75" y=".75" width="27" height="12.5" rx="4" fill="none" stroke="currentColor" stroke-width="1.5" />
  <rect x="33" y="3" width="19" height="8" rx="2" /><rect x="59.5" y="4.5" width="2.5" height="5" rx="1.2" />
</svg>`;

/** The clock, the signal and the home indicator, which a device draws over the app. */
export function drawSystemBars(): void {
  if (!isFramed()) return;
  const top = document.createElement('div');
  top.id = 'status-bar';
  top.ariaHidden = 'true';
  top.innerHTML = `<time></time>${signs}`;
  const home = document.createElement('div');
  home.id = 'home-indicator';
  document.body.append(top, home);

  const clock = top.querySelector('time')!;
  // Reads the settings anew each time, as the model can change: `phone` gives a bar of 47 pixels,
  // and `tiny`, whose `bottom` is 0, hides the home indicator.
  const draw = () => {
    const frame = frameOf(simulatedDevice.settings);
    top.style.height = `${frame.top}px`;
    home.hidden = frame.bottom === 0;
    clock.textContent = new Date().toLocaleTimeString(simulatedDevice.settings.language, { timeStyle: 'short' });
  };
  draw();
  // The timer moves the clock on; the subscription shows changed settings without waiting for the
  // next tick.
  setInterval(draw, 1000);
  simulatedDevice.subscribeAll(draw);
}
