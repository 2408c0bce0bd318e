import type { StackHeaderProps } from '@react-navigation/stack';
import { ScreenHeader } from '../navigation/ScreenHeader';
import { BelowBanner } from './BelowBanner';
import { paramsOf } from './HeaderOptions';

/** A screen's header below the banner, unless one of the open screens wants none. */
export function PhoneSecondaryHeader(props: StackHeaderProps) {
  const { routes } = props.navigation.getState();
  const isHidden = routes.some(route => paramsOf({ route }).hideAdBanner);
  const header = <ScreenHeader {...props} />;
  return isHidden ? header : <BelowBanner>{header}</BelowBanner>;
}
