import { observer } from 'mobx-react-lite';
import { type Ref, useEffect, useImperativeHandle, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useMountEffect } from '@/ui/hooks/useMountEffect';
import { AuthCodeDigitInput, kDigitWidth } from './AuthCodeDigitInput';
import { kCodeLength } from './codeAfterChange';
import { PincodeEntry } from './PincodeEntry';

export interface PincodeHandle {
  /** Begins anew at the first field: what was typed so far belongs to an older code. */
  focus(): void;
}

interface EmailAuthPincodeInputProps {
  /** Is awaited; the fields are emptied a while later. */
  onConfirmAuthCode: (code: string) => Promise<unknown>;
  /** Keeps the digits while the fields are away. */
  entry?: PincodeEntry;
  ref?: Ref<PincodeHandle>;
}

/** Takes a code of six digits, typed, pasted or filled in by the system, and submits it with the last one. */
export const EmailAuthPincodeInput = observer(function EmailAuthPincodeInput({
  onConfirmAuthCode,
  entry: given,
  ref,
}: EmailAuthPincodeInputProps) {
  const [entry] = useState(() => given ?? new PincodeEntry());
  useEffect(() => {
    entry.onConfirmAuthCode = onConfirmAuthCode;
  });
  useMountEffect(() => entry.stop);
  useImperativeHandle(ref, () => ({ focus: entry.clearAndReset }));
  return (
    <View style={styles.row}>
      {Array.from({ length: kCodeLength }, (_, index) => (
        <AuthCodeDigitInput
          key={index}
          ref={field => {
            entry.fields[index] = field;
          }}
          digit={entry.currentCode[index] ?? ''}
          place={index + 1}
          places={kCodeLength}
          autoFocus={index === entry.lastPlace}
          tabIndex={index === entry.lastPlace ? 0 : -1}
          moveForward={text => entry.moveForward(index, text)}
          moveBackward={() => entry.moveBackward(index)}
          checkIfShouldMoveForward={() => entry.checkIfShouldMoveForward(index)}
          onFocus={() => entry.handleFocus(index)}
        />
      ))}
    </View>
  );
});

const kGap = 10;

const styles = StyleSheet.create({
  /** On the narrowest phones the fields move closer together. */
  row: {
    flexDirection: 'row',
    alignSelf: 'center',
    justifyContent: 'space-evenly',
    width: '100%',
    maxWidth: kCodeLength * (kDigitWidth + kGap) + kGap,
  },
});
