/*
 * Draws the button of a news page and carries out what a press on it asks for. The sent fields are
 * read against the defaults, and the sent colours decide between the app's standard button and one
 * with its own look. On a press, act takes the first way that fits: sharing if there is a text for
 * it, then a deep link that the app can handle, and otherwise an external link. Each way counts
 * the press before it sets out, so the count does not depend on how the rest turns out.
 */
import { observer } from 'mobx-react-lite';
import { Share, StyleSheet, View } from 'react-native';
import { isAndroid } from '@/core/build/isAndroid';
import { DependencyContainer, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { openExternalLink } from '@/shell/links/openExternalLink';
import { DeepLinkScreen } from '@/shell/links/vocabulary/DeepLinkScreen';
import { StandardPrimaryButton } from '@/ui/buttons/StandardPrimaryButton';
import { CapsuleButton } from '@/ui/controls/CapsuleButton';
import { useMountEffect } from '@/ui/hooks/useMountEffect';
import { FontNames, spacing } from '@/ui/theme/tokens';
import { CommsChannelEntryModel } from '../../models/CommsChannelEntryModel';
import { ButtonModuleDefaults } from '../../models/commsChannelScreenDefaults';
import type { CommsModule, CommsModuleProps } from '../../models/CommsModule';
import { fieldsOf, pageColour } from '../../models/fieldsOf';
import { CommsButtonAction, CommsChannelTaxonomy } from '../CommsChannelTaxonomy';
import { usePageWidth } from '../usePageWidth';
import { shiftOf } from './shiftOf';

const { CommsDeeplinkAction, CommsLinkAction, CommsShareAction } = CommsButtonAction;
const { getConfigLocalization } = CommsChannelEntryModel;

/** Leads on, or has the player share something. */
export const CommsButtonModule = observer(function CommsButtonModule({ module, moduleLoadComplete }: CommsModuleProps) {
  // There is nothing to wait for, so the button reports itself on mounting. Without this the page
  // would never have all its parts and would run into its time limit.
  useMountEffect(moduleLoadComplete);
  const fields = fieldsOf(ButtonModuleDefaults, module);
  // The side spacing is taken off twice, as the row is padded on both sides.
  const width = usePageWidth() - 2 * spacing.cellSide;
  // The width is held to what the row has room for: with 300 left, the default of 325 becomes 300.
  // The height has no such limit. The fallbacks are needed although fieldsOf knows the defaults,
  // because it leaves a field that was sent as null as null.
  const size = {
    width: Math.min(width, fields.buttonWidth ?? ButtonModuleDefaults.buttonWidth),
    height: fields.buttonHeight ?? ButtonModuleDefaults.buttonHeight,
  };
  // Read from the whole module and not from fields, which hold only the names of the defaults and
  // so lack the texts of the single languages.
  const title = getConfigLocalization(module, 'buttonText');
  const press = () => void act(module, fields.onPressTargetURI ?? '');
  // The standard button takes only the width from the configuration. A height, radius, border or
  // font size that was sent has an effect only if a colour was sent as well.
  return (
    <View style={[styles.row, shiftOf(module)]}>
      {hasOwnColours(module) ? (
        <OwnButton fields={fields} size={size} title={title} onPress={press} />
      ) : (
        <StandardPrimaryButton buttonSize="large" fixedWidth={size.width} onPress={press}>
          {title}
        </StandardPrimaryButton>
      )}
    </View>
  );
});

type Fields = ReturnType<typeof fieldsOf<typeof ButtonModuleDefaults>>;

/** A button that says nothing of its colours looks like all others in the app. */
const hasOwnColours = ({ backgroundColor, borderColor, textColor }: CommsModule): boolean =>
  Boolean(backgroundColor ?? borderColor ?? textColor);

interface OwnButtonProps {
  readonly fields: Fields;
  readonly size: { readonly width: number; readonly height: number };
  readonly title: string;
  readonly onPress: () => void;
}

/**
 * Fills the gaps that fieldsOf leaves: a number sent as null gets its default by ??, and
 * pageColour is given the default as its fallback for a colour it cannot use. A module that sends
 * only a textColor thus gets its background and border from the defaults.
 */
function OwnButton({ fields, size, title, onPress }: OwnButtonProps) {
  const usual = ButtonModuleDefaults;
  const colour = (name: 'backgroundColor' | 'borderColor' | 'onDownBackgroundColor' | 'onDownBorderColor') =>
    pageColour(fields[name], usual[name]);
  const titleColour = (name: 'onDownTextColor' | 'textColor') => ({ color: pageColour(fields[name], usual[name]) });
  return (
    <CapsuleButton
      title={title}
      borderRadius={fields.borderRadius ?? usual.borderRadius}
      underlayColor={colour('onDownBackgroundColor')}
      onPress={onPress}
      style={[
        styles.button,
        size,
        {
          backgroundColor: colour('backgroundColor'),
          borderColor: colour('borderColor'),
          borderWidth: fields.borderWidth ?? usual.borderWidth,
        },
      ]}
      titleStyle={[styles.title, titleColour('textColor'), { fontSize: fields.fontSize ?? usual.fontSize }]}
      onHighlightStyle={{ backgroundColor: colour('onDownBackgroundColor'), borderColor: colour('onDownBorderColor') }}
      onHighlightTitleStyle={titleColour('onDownTextColor')}
    />
  );
}

async function act(module: CommsModule, link: string): Promise<void> {
  // Read before anything is opened or awaited, so that later counts still go to the page on which
  // the button was pressed.
  const { displayedFeatureId: page } = DependencyContainer.get(ScreenStoreTypes.Comms);
  const text = getConfigLocalization(module, 'shareMessageText');
  // A share text goes before everything else: the link is then handed to the share sheet and not
  // opened.
  if (text) return share(text, link, page, module.moduleId);
  const deepLinkStore = DependencyContainer.get(ScreenStoreTypes.DeepLink);
  if (!deepLinkStore.canHandleLink(link)) {
    CommsChannelTaxonomy.commsButtonModulePressed(CommsLinkAction, page, module.moduleId);
    await openExternalLink(link);
    return;
  }
  CommsChannelTaxonomy.commsButtonModulePressed(CommsDeeplinkAction, page, module.moduleId);
  // Another page takes this one's place.
  const isToPage = link.includes(`qv_screen=${DeepLinkScreen.CommsScreen}`);
  // This has to come before the link is handled; afterwards it would close the very screen that
  // the link has opened.
  if (!isToPage) DependencyContainer.get(ServiceTypes.Navigation).navigateToRoot();
  await deepLinkStore.handleLink(link);
}

async function share(text: string, link: string, page: string, moduleId: string): Promise<void> {
  CommsChannelTaxonomy.commsButtonModulePressed(CommsShareAction, page, moduleId);
  // Android has one text for both.
  const content = isAndroid() ? { message: link, title: text } : { message: text, url: link };
  // On Android, React Native reports each share as done, even if the player closes the sheet, so
  // dismissals are counted on iOS only.
  const { action, activityType } = await Share.share(content);
  // A null activityType is turned into undefined, because only undefined brings in the default of
  // the parameter.
  if (action === Share.dismissedAction) CommsChannelTaxonomy.commsNativeShareDismissed(page, moduleId);
  else CommsChannelTaxonomy.commsNativeShareComplete(page, moduleId, activityType ?? undefined);
}

const styles = StyleSheet.create({
  row: { alignItems: 'center', width: '100%', paddingHorizontal: spacing.cellSide },
  button: { position: 'relative' },
  title: { fontFamily: FontNames.museo700 },
});
