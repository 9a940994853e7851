/*
 * Asks for a duration, either picked from a wheel or typed as hours. The wheel's choice and the
 * typed text are separate states: the text counts only while the wheel stands on the custom entry.
 * The typing window and the field in the drawer share the same text. Both the drawer's button and
 * the window end in `confirm`, which reports once and closes the drawer.
 */
import { useEffect, useState } from 'react';
import { Keyboard, Pressable, StyleSheet } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { __ } from '@/i18n';
import { Button, useGreyOnCard } from '@/Interface/Button';
import { Icons } from '@/Interface/Icons';
import { KeyboardAvoidingContainer } from '@/Interface/MainView';
import { Fade } from '@/Interface/Motion';
import { ActionDrawer, Drawer, ModalLayer } from '@/Interface/Overlays';
import { TouchablePush } from '@/Interface/Pressable';
import { Surface } from '@/Interface/Surface';
import { WheelPicker } from '@/Interface/WheelPicker';
import { FormTextInput, type FormTextInputProps } from '../FormTextInput';
import { CUSTOM_TIME_VALUE, getOptions, HOUR, parseDuration, secondsOf } from './durations';

export interface DurationProps {
  /** Seconds; null for no duration. */
  value?: number | null;
  /** Offers "no duration". */
  allowEmpty?: boolean;
  /**
   * Called on confirming only; closing the typing window by its backdrop reports nothing.
   */
  onChoose?: (seconds: number | null) => void;
}

export function FormItemTimeTrackDrawer({ value, allowEmpty, onChoose }: DurationProps) {
  const options = getOptions(12, allowEmpty);
  // Null stays null only if "no duration" is offered. Undefined, 0, and null without `allowEmpty`
  // all start at one `HOUR`.
  const stored = value === null && allowEmpty ? null : value || HOUR;
  const isListed = options.some((option) => option.value === stored);
  // Only a duration that is missing from the wheel fills the field. One of one and a half `HOUR`
  // is handed to `parseDuration` as "1.5".
  const storedHours = stored && !isListed ? parseDuration(String(stored / HOUR)) : '';

  // `CUSTOM_TIME_VALUE` marks the wheel's custom entry and is no duration; `confirm` puts the real
  // seconds in its place. A stored duration that the wheel doesn't list starts there.
  const [selected, setSelected] = useState(isListed ? stored : CUSTOM_TIME_VALUE);
  // Undefined means that nobody has typed yet, which `confirm` must tell apart from a field that
  // was emptied.
  const [typedHours, setTypedHours] = useState<string>();
  const [isTyping, setIsTyping] = useState(false);
  useEffect(() => Keyboard.dismiss(), []);

  const isCustom = selected === CUSTOM_TIME_VALUE;
  // With `||` in place of `??`, clearing the field would bring the stored hours straight back.
  const hours = typedHours ?? storedHours;
  const field = {
    value: hours,
    // The text goes through `parseDuration` on each change, so the state holds its result and not
    // the raw input.
    onChangeText: (text: string) => setTypedHours(parseDuration(text)),
  };

  function confirm() {
    // Three decimals only come near a stored duration, so one that nobody touched is kept.
    const isUntouched = !isListed && typedHours === undefined;
    // This is worked out even when a listed duration is selected, but is then not used.
    const custom = isUntouched ? stored : secondsOf(hours);
    setIsTyping(false);
    onChoose?.(isCustom ? custom : selected);
    Drawer.close();
  }

  return (
    <>
      <ActionDrawer
        aria-label={__('system.how_long')}
        footerAction={
          <Button variant="Primary" size="Large" onPress={confirm}>
            {__('system.choose')}
          </Button>
        }
      >
        <WheelPicker
          aria-label={__('system.how_long')}
          data={options}
          value={selected}
          onValueChange={setSelected}
        />
        {isCustom && (
          <Fade shown={!isTyping} duration={200}>
            <Surface variant="Grey" style={styles.custom}>
              <HoursField {...field} forceDisabled />
              <TouchablePush
                aria-label={__('system.enter_hours')}
                scale={1}
                onPress={() => setIsTyping(true)}
                style={styles.cover}
              />
            </Surface>
          </Fade>
        )}
      </ActionDrawer>
      {isTyping && <HoursWindow {...field} onDone={confirm} onClose={() => setIsTyping(false)} />}
    </>
  );
}

/**
 * The props are spread last, so a caller can replace the label, placeholder or input mode.
 */
function HoursField(props: FormTextInputProps) {
  return (
    <FormTextInput
      label={__('system.custom_hours')}
      placeholder={__('system.enter_hours')}
      inputMode="decimal"
      {...props}
    />
  );
}

interface HoursWindowProps extends Pick<FormTextInputProps, 'value' | 'onChangeText'> {
  onDone: () => void;
  onClose: () => void;
}

/** The hours are typed right above the keyboard, which leaves the drawer too little room. */
function HoursWindow({ onDone, onClose, ...field }: HoursWindowProps) {
  // The safe area is added to the window's own margin: an inset of 34 leaves 50 below it.
  const { bottom } = useSafeAreaInsets();
  const grey = useGreyOnCard();
  return (
    <ModalLayer label={__('system.custom_hours')} onEscape={onClose}>
      <Fade appear shown style={styles.fill}>
        <Pressable
          aria-label={__('system.close')}
          tabIndex={-1}
          onPress={onClose}
          style={styles.backdrop}
        />
        <KeyboardAvoidingContainer style={styles.atFoot}>
          <Surface variant="Elevated" style={[styles.window, { marginBottom: 16 + bottom }]}>
            <HoursField {...field} autoFocus onSubmitEditing={onDone} />
            <Button
              size="Small"
              variant={grey}
              leftComponent={<Icons.Chevron direction="Down" />}
              onPress={onDone}
              style={styles.done}
            >
              {__('system.done')}
            </Button>
          </Surface>
        </KeyboardAvoidingContainer>
      </Fade>
    </ModalLayer>
  );
}

/**
 * `atFoot` lies over the backdrop and fills the layer. Its `box-none` lets touches beside the
 * window reach the backdrop, which closes the window.
 */
const styles = StyleSheet.create({
  custom: { paddingBottom: 4 },
  // It leaves the field's clear button free.
  cover: { position: 'absolute', top: 0, bottom: 0, left: 0, right: 54, borderRadius: 12 },
  fill: { flex: 1 },
  backdrop: { position: 'absolute', inset: 0, backgroundColor: 'rgba(0, 0, 0, 0.115)' },
  atFoot: { flex: 1, justifyContent: 'flex-end', pointerEvents: 'box-none' },
  window: { margin: 16 },
  done: { alignSelf: 'flex-end', marginHorizontal: 16, marginBottom: 16 },
});
