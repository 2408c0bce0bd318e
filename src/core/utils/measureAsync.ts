import type { HostInstance } from 'react-native';
import { DependencyContainer } from '../container/DependencyContainer';
import { ServiceTypes } from '../container/ServiceTypes';
import { kSecondInMillis } from '../time/TimeConstants';
import { TimeUtils } from '../time/TimeUtils';

type WindowPosition = { x: number; y: number; width: number; height: number };
/** In points; `pageX` and `pageY` from the root view, `x` and `y` from the parent. */
export type MeasuredPosition = WindowPosition & { pageX: number; pageY: number };

type Measurable = Pick<HostInstance, 'measure' | 'measureInWindow'> & Partial<Pick<HostInstance, 'isConnected'>>;

/** Whether a view was laid out and lies on the page; where it stands in its parent does not matter. */
export const validatePosition = ({ width, height, pageX, pageY }: Partial<MeasuredPosition>): boolean =>
  [width, height, pageX, pageY].every(measure => measure != null && measure >= 0);

/** The platform never answers for a view that has gone. */
const measure = (view: Measurable): Promise<Partial<MeasuredPosition>> =>
  new Promise(resolve => {
    if (view.isConnected === false) resolve({});
    else view.measure((x, y, width, height, pageX, pageY) => resolve({ x, y, width, height, pageX, pageY }));
  });

/** Where a view lies on the page. With `retry` a view that is not laid out yet gets a second chance after a second. */
export async function measureAsync(view: Measurable, retry = false): Promise<MeasuredPosition> {
  const position = await measure(view);
  if (validatePosition(position)) return position as MeasuredPosition;
  if (!retry) throw new Error(`Position validation failed for ${JSON.stringify(position)}`);
  await TimeUtils.sleep(kSecondInMillis);
  return measureAsync(view);
}

/** Where a view lies in the app's window. */
export async function measureInWindowAsync(view: Measurable | null | undefined): Promise<WindowPosition> {
  if (!view || view.isConnected === false) {
    DependencyContainer.find(ServiceTypes.Logging)?.warn('Called measureInWindowAsync with null node');
    throw new Error('Tried to call measureInWindowAsync with null node');
  }
  return new Promise(resolve => {
    view.measureInWindow((x, y, width, height) => resolve({ x, y, width, height }));
  });
}
