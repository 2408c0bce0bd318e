import type { StackHeaderProps } from '@react-navigation/stack';
import { memo } from 'react';
import { ScreenHeader } from '../navigation/ScreenHeader';
import { BelowBanner } from './BelowBanner';
import { paramsOf } from './HeaderOptions';

/** The navigator draws all headers whenever a screen moves. They change only with its state, and then have new options. */
const isSameHeader = (before: StackHeaderProps, now: StackHeaderProps) =>
  before.options === now.options && before.navigation === now.navigation;

/** A screen's header below the banner, unless one of the open screens wants none. */
export const PhoneSecondaryHeader = memo(function PhoneSecondaryHeader(props: StackHeaderProps) {
  const { routes } = props.navigation.getState();
  const isHidden = routes.some(route => paramsOf({ route }).hideAdBanner);
  const header = <ScreenHeader {...props} />;
  return isHidden ? header : <BelowBanner>{header}</BelowBanner>;
}, isSameHeader);
