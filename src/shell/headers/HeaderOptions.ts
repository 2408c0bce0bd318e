import type { StackNavigationOptions } from '@react-navigation/stack';
import { layout } from '@/ui/theme/tokens';

/** Called whenever the header is drawn. */
export type HeaderOptions = (screen: {
  readonly route: { readonly params?: object | undefined };
}) => StackNavigationOptions;

type Press = () => void;

/** What screens and their callers tell the headers. All of it may be missing: a control then does nothing. */
interface HeaderParams {
  readonly customTilesSettingsButtonClicked?: Press;
  readonly headerBackgroundColor?: string;
  readonly headerText?: string;
  readonly headerTextColor?: string;
  readonly hideAdBanner?: boolean;
  readonly infoButtonClicked?: Press;
  readonly onDismiss?: Press;
  readonly onHeaderLeftPress?: Press;
  readonly optionsClicked?: Press;
  readonly tileStylesInfoClicked?: Press;
  readonly title?: string;
  readonly userId?: number;
  readonly wordListClicked?: Press;
}

export const paramsOf = ({ route }: Parameters<HeaderOptions>[0]): HeaderParams => route.params ?? {};

export const standardHeaderStyle = (backgroundColor?: string) => ({
  ...(backgroundColor !== undefined && { backgroundColor }),
  borderBottomWidth: 0,
  height: layout.kNavigationHeaderHeight,
});
