/*
 * Lays out one error as a scrolling page of labelled, selectable facts, with a close button at the
 * top. The caller passes the error twice: as an object, from which the status code is read, and as
 * text ready to show. The response comes raw and is turned into text here. Facts that are missing
 * get a fallback text, so a gap can be told from an empty value.
 */
import type { ReactNode } from 'react';
import { ScrollView, StatusBar, StyleSheet, Text, View } from 'react-native';
import { DeviceInfoService } from '@/core/device/DeviceInfoService';
import { safeText } from '@/core/logging/safeText';
import { FontNames, NeutralColors } from '../../theme/tokens';
import { kDialogMessageFontSize, kMinFontSize } from '../dialogConstants';
import { DialogBackButtonHandler } from '../standard/DialogBackButtonHandler';
import { CloseButton } from './CloseButton';

interface ErrorDialogDetailScreenProps {
  title?: ReactNode;
  message?: ReactNode;
  debugMessage?: string;
  /**
   * Not printed itself; printing it would bypass the cleaned text below.
   */
  errorObject?: unknown;
  /** The error as text, free of secrets. */
  errorObjectString?: string;
  /**
   * Goes through `safeText` before it is drawn; null and undefined get a fixed sentence instead.
   */
  response?: unknown;
}

/**
 * The cast checks nothing, so the optional steps do the work: an error with `response.status` 409
 * gives 409, while null or a plain string gives undefined, shown as `N/A`.
 */
const statusOf = (error: unknown) => (error as { response?: { status?: number } } | null | undefined)?.response?.status;

/** All that is known of one error, for developers. */
export const ErrorDialogDetailScreen = (props: ErrorDialogDetailScreenProps) => {
  const { title, message, debugMessage, errorObject, errorObjectString, response } = props;
  // The insets pad the content and not the scroll view, so the background still reaches the
  // screen's edges.
  const { top, bottom } = DeviceInfoService.safeArea();
  return (
    <ScrollView style={styles.screen} contentContainerStyle={{ paddingTop: top, paddingBottom: bottom }}>
      <StatusBar barStyle="dark-content" />
      <DialogBackButtonHandler />
      <View style={styles.column}>
        <View style={styles.top}>
          <Text style={styles.title}>{title}</Text>
          <CloseButton invert hitSlop={10} />
        </View>
        <Fact label="Status Code: ">{statusOf(errorObject) ?? 'N/A'}</Fact>
        <Fact label="User-facing message: ">{message || 'Unavailable'}</Fact>
        <Fact label="Developer provided debug message: ">{debugMessage || 'Unavailable'}</Fact>
        <Fact label="Error: ">{errorObjectString}</Fact>
        <Fact label="Response JSON: ">{response == null ? 'No response object available' : safeText(response)}</Fact>
      </View>
    </ScrollView>
  );
};

/**
 * The label is nested in the outer text, so it takes over its colour and size and sets just its
 * own font.
 */
const Fact = ({ label, children }: { label: string; children: ReactNode }) => (
  <Text selectable style={styles.fact}>
    <Text style={styles.label}>{label}</Text>
    {children}
  </Text>
);

const text = { color: NeutralColors.quillInk, fontSize: kMinFontSize, lineHeight: 20 };
const styles = StyleSheet.create({
  screen: { width: '100%', height: '100%', backgroundColor: NeutralColors.downFeather },
  column: { paddingHorizontal: 24, paddingVertical: 32 },
  top: { flexDirection: 'row', justifyContent: 'space-between', marginBottom: 16 },
  title: {
    flexShrink: 1,
    color: NeutralColors.quillInk,
    fontFamily: FontNames.museo500,
    fontSize: kDialogMessageFontSize,
  },
  fact: { ...text, marginBottom: 8, fontFamily: FontNames.museo300 },
  label: { fontFamily: FontNames.museo500 },
});
