import { useImperativeHandle, useLayoutEffect, useRef } from 'react';
import { TextInput } from 'react-native';
import { useDimensions } from '@/hooks';
import type { GrowingTextInputProps } from './GrowingTextInput';

export function GrowingTextInput({ ref, ...props }: GrowingTextInputProps) {
  const input = useRef<TextInput>(null);
  useImperativeHandle<TextInput | null, TextInput | null>(ref, () => input.current);
  const { width } = useDimensions();

  // A browser's text area keeps its height, and has to shrink before it tells what it needs.
  useLayoutEffect(() => {
    const area: unknown = input.current;
    if (!(area instanceof HTMLTextAreaElement)) return;
    area.style.setProperty('height', 'auto');
    // The placeholder must not run into a second line, which would be cut.
    area.style.setProperty('white-space', area.value ? 'pre-wrap' : 'nowrap');
    // Asking lays out the whole page, and an empty field is one line.
    if (area.value && area.scrollHeight) area.style.setProperty('height', `${area.scrollHeight}px`);
  }, [props.value, width]);

  // It would also put the caret before a text that is there from the start.
  useLayoutEffect(() => {
    const area: unknown = input.current;
    if (area instanceof HTMLTextAreaElement && area.value) {
      area.setSelectionRange(area.textLength, area.textLength);
    }
  }, []);

  return <TextInput multiline numberOfLines={1} {...props} ref={input} />;
}
