import { useState } from 'react';

/** A stored value that moves at once when it is changed, and goes back if that is refused. */
export function useInstantSetting<Value>(stored: Value, save: (value: Value) => Promise<unknown>) {
  const [change, setChange] = useState<{ value: Value }>();

  function onChange(value: Value) {
    const own = { value };
    setChange(own);
    // The live record has the new value before the answer comes. A later change stays.
    const settle = () => setChange((latest) => (latest === own ? undefined : latest));
    save(value).then(settle, settle);
  }

  return [change ? change.value : stored, onChange] as const;
}
