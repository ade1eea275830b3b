/*
 * Draws the controls for steering a phone and passes what the user does to one phoneSession.
 * Pointer settings are kept as text and sent only on OK, while shortcut keys go out at once, with
 * keydown on press and keyup on release, so that a key can be held. Mouse capture belongs to the
 * platform module: the panel asks for it with its own view and learns through a subscription
 * whether it is on. In landscape the panel is laid over its surroundings, otherwise it takes its
 * place in the normal flow.
 */
import { useEffect, useRef, useState } from 'react';
import { StyleSheet, TextInput, View } from 'react-native';

import type { Id } from '@/core/records/common';
import { useAppSelector } from '@/core/store/appStore';
import { pointerCapture } from '@/platform/pointerCapture';
import { colors } from '@/ui/theme/colors';
import { fonts } from '@/ui/theme/fonts';
import { textStyles } from '@/ui/theme/textStyles';
import { MirunButton } from '@/ui/widgets/MirunButton';
import { MirunText } from '@/ui/widgets/MirunText';

import { phoneSession } from './phoneSession';
import { VantixShortcuts } from './VantixShortcuts';

/**
 * The key in the typed state, the visible label and the name for screen readers. The OK handler
 * takes its numbers in this order, so width, height and speed must stay in that sequence.
 */
const fields = [
  ['width', 'Width', 'Width'],
  ['height', 'Height', 'Height'],
  ['speed', 'Speed', 'Pointer Speed'],
] as const;

/** What lies over the picture while a phone is steered: the pointer's settings, its capture and the phone's keys. */
export function PhonePanel({ ccId }: { ccId: Id }) {
  // The initializer runs once per mount, so a later change of ccId does not switch to another
  // session; that needs a remount.
  const [phone] = useState(() => phoneSession(ccId));
  // Text rather than numbers, so that a half-typed value such as "0." stays in the field as it is.
  const [typed, setTyped] = useState({ width: '810', height: '1080', speed: '0.75' });
  // Set only by the subscription, not by the Start button, so the text and the button follow the
  // real state even when capture ends with Escape.
  const [captured, setCaptured] = useState(false);
  // Under the picture it hides neither that nor the remote.
  const landscape = useAppSelector(({ layout }) => layout.orientation === 'LANDSCAPE');
  const layer = useRef<View>(null);
  // The value returned by onChange becomes the effect's cleanup, which ends the subscription on
  // unmount.
  useEffect(() => pointerCapture.onChange(setCaptured), []);
  return (
    <View ref={layer} style={landscape ? styles.layer : styles.below}>
      <View style={styles.settings}>
        <View style={styles.form}>
          {fields.map(([name, label, fullLabel]) => (
            <View key={name}>
              <TextInput
                value={typed[name]}
                aria-label={fullLabel}
                inputMode="decimal"
                style={styles.field}
                onChangeText={(text) => setTyped((others) => ({ ...others, [name]: text }))}
              />
              <MirunText aria-hidden style={[textStyles.small, styles.label]}>
                {label}
              </MirunText>
            </View>
          ))}
          <MirunButton
            title="OK"
            type="xsmall"
            style={styles.button}
            onPress={() => {
              // An empty field gives 0 and letters give NaN; both are falsy, so nothing is sent
              // unless all three are usable. The initial texts send 810, 1080 and 0.75.
              const [width, height, speed] = fields.map(([name]) => Number(typed[name]));
              if (width && height && speed) phone.setPointer({ width, height, speed });
            }}
          />
        </View>
        <View style={styles.capture}>
          <MirunText style={textStyles.body}>
            {captured ? 'Press Escape to stop capturing mouse' : 'Press Start to capture mouse'}
          </MirunText>
          {captured ? null : (
            <MirunButton
              title="Start"
              type="xsmall"
              style={styles.button}
              onPress={() => pointerCapture.capture(layer.current)}
            />
          )}
        </View>
      </View>
      <View style={landscape ? styles.shortcuts : null}>
        <VantixShortcuts
          pressInHandler={(key) => phone.key({ key, action: 'keydown' })}
          pressOutHandler={(key) => phone.key({ key, action: 'keyup' })}
        />
      </View>
    </View>
  );
}

/**
 * With box-none the layer and the settings column take no touches themselves, only their children
 * do. Without it the full-size layer would block the picture underneath.
 */
const styles = StyleSheet.create({
  layer: { ...StyleSheet.absoluteFill, pointerEvents: 'box-none' },
  below: { flexDirection: 'row', flexWrap: 'wrap', justifyContent: 'center', gap: 16, padding: 16 },
  settings: { alignSelf: 'flex-start', margin: 8, gap: 8, pointerEvents: 'box-none' },
  form: { width: 250, flexDirection: 'row', alignItems: 'center', gap: 4 },
  field: {
    width: 60,
    height: 52,
    paddingTop: 22,
    paddingBottom: 4,
    paddingHorizontal: 8,
    borderRadius: 6,
    fontSize: 16,
    fontFamily: fonts.medium,
    color: colors.gray_1,
    backgroundColor: colors.white,
  },
  label: { position: 'absolute', top: 4, left: 8, pointerEvents: 'none' },
  capture: { width: 250, padding: 12, gap: 8, borderRadius: 6, backgroundColor: colors.white },
  button: { minWidth: 52, alignSelf: 'center' },
  shortcuts: { position: 'absolute', top: 50, right: 50 },
});
