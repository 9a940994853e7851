export { InputSearch, type InputSearchProps } from './InputSearch';
export { Checkbox } from './Checkbox';
export { RadioButton, type RadioButtonProps } from './RadioButton';
export { SegmentedControl, type SegmentedControlProps } from './SegmentedControl';
export type { Segment } from './SegmentedControlSegment';
export { Switch, type SwitchProps } from './Switch';
export { GrowingTextInput, type GrowingTextInputProps } from './GrowingTextInput';
