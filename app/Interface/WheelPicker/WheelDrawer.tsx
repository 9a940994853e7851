/*
 * Feeds a controlled wheel from local state inside an action drawer: each choice on the wheel
 * updates the state, which returns to the wheel as its value. The footer button closes the drawer
 * and then hands the state to the caller.
 */
import { useState } from 'react';
import { __ } from '@/i18n';
import { Button } from '@/Interface/Button';
import { ActionDrawer, Drawer } from '@/Interface/Overlays';
import { WheelPicker, type WheelItem } from './WheelPicker';

interface WheelDrawerProps<Value> {
  title: string;
  data: readonly WheelItem<Value>[];
  value: Value;
  onChoose: (value: Value) => void;
}

/** A drawer with one wheel. What it stands on counts only once "Choose" is pressed. */
export function WheelDrawer<Value>({ title, data, value, onChoose }: WheelDrawerProps<Value>) {
  // `value` only seeds the state, so a new prop while the drawer is mounted doesn't move the
  // wheel.
  const [selected, setSelected] = useState(value);
  function choose() {
    Drawer.close();
    onChoose(selected);
  }
  return (
    <ActionDrawer
      title={title}
      titleVariant="Small"
      footerAction={
        <Button variant="Primary" size="Large" onPress={choose}>
          {__('system.choose')}
        </Button>
      }
    >
      <WheelPicker aria-label={title} data={data} value={selected} onValueChange={setSelected} />
    </ActionDrawer>
  );
}
