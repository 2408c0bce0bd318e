import { observer } from 'mobx-react-lite';
import { useState } from 'react';
import { DependencyContainer, DomainStoreTypes, ScreenStoreTypes, ServiceTypes } from '@/core/container';
import { safeText } from '@/core/logging/safeText';
import { loc } from '@/core/text/loc';
import { useMountEffect } from '../../hooks/useMountEffect';
import '../../texts/uiTexts';
import { useDismissWhen } from '../gameboard/useDismissWhen';
import { extractBreadcrumbString } from '../standard/extractBreadcrumbString';
import { StandardDialog, type StandardDialogProps } from '../standard/StandardDialog';
import { ErrorDialogDetailScreen } from './ErrorDialogDetailScreen';
import { ErrorDialogTaxonomy, type ErrorDialogFields } from './ErrorDialogTaxonomy';

/** Everything but the texts is for developers; the texts and the dialog's own properties show in detailed mode only. */
export interface ErrorDialogProps extends StandardDialogProps {
  errorObject?: unknown;
  /** What failed, in a developer's words. */
  debugMessage?: string;
  /** Class and method, for the log. */
  loggingTag?: string;
  response?: unknown;
  /** When given, the view is counted under these fields. */
  taxonomyCount?: ErrorDialogFields;
}

/** Switches that a build may lack. */
const isDetailed = () =>
  DependencyContainer.find(DomainStoreTypes.Config)?.getBoolean('DetailedErrorDialogEnabled') ?? false;
const supportsDebugMenu = () => DependencyContainer.find(DomainStoreTypes.Debug)?.supportsDebugMenu ?? false;

const separator = `\n${' '.repeat(8)}\n\n`;

/** Tells the player that something failed, or that there is no network. Show it with `show` of the dialog store. */
export const ErrorDialog = observer((props: ErrorDialogProps) => {
  const {
    errorObject,
    debugMessage,
    loggingTag = 'ErrorDialog',
    response,
    taxonomyCount,
    title = loc('dialog_error'),
    message = loc('dialog_generic_message'),
    buttonText = loc('dialog_ok'),
    ...dialogProps
  } = props;
  const dialogStore = DependencyContainer.get(ScreenStoreTypes.Dialog);
  const loggingService = DependencyContainer.get(ServiceTypes.Logging);
  const errorText = () => (errorObject == null ? 'No error object available' : safeText(errorObject));
  const responseText = () => (response == null ? 'No response object available' : safeText(response));

  // It says the same for as long as it is up.
  const [isOffline] = useState(() => DependencyContainer.find(DomainStoreTypes.Connectivity)?.isOnline === false);

  useMountEffect(() => {
    if (taxonomyCount) ErrorDialogTaxonomy.trackErrorDialogViewed(taxonomyCount);
    if (!isDetailed()) return;
    const facts = [
      `User facing string: ${extractBreadcrumbString(message)}`,
      `Debug message: ${debugMessage ?? 'No debug message provided by the developer'}`,
      `Error object: ${errorText()}`,
      `Response object: ${responseText()}`,
    ];
    loggingService.error(loggingTag, facts.join(separator));
  });

  if (!isDetailed()) {
    const note = debugMessage && supportsDebugMenu() ? `\n\n${debugMessage}` : '';
    if (isOffline) return <OfflineDialog note={note} />;
    return (
      <StandardDialog
        title={loc('dialog_error')}
        message={loc('dialog_generic_message') + note}
        buttonText={loc('dialog_ok')}
      />
    );
  }

  const showDetails = () =>
    dialogStore.show(() => (
      <ErrorDialogDetailScreen
        title={title}
        message={message}
        debugMessage={debugMessage}
        errorObject={errorObject}
        errorObjectString={errorText()}
        response={response}
      />
    ));
  const details = supportsDebugMenu() && { secondaryButtonText: 'View More Details', onPressSecondary: showDetails };
  return <StandardDialog {...dialogProps} title={title} message={message} buttonText={buttonText} {...details} />;
});

/** Goes with its reason: the player can try again. */
function OfflineDialog({ note }: { note: string }) {
  const connectivityStore = DependencyContainer.get(DomainStoreTypes.Connectivity);
  useDismissWhen(() => connectivityStore.isOnline);
  return (
    <StandardDialog
      title={loc('no_connection_toaster_message')}
      message={loc('lrm2_offline_screen_view_controller_message') + note}
      buttonText={loc('dialog_ok')}
    />
  );
}
