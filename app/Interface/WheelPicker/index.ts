export { WheelPicker, type WheelItem } from './WheelPicker';
export { WheelPickerTime } from './WheelPickerTime';
export { WheelDrawer } from './WheelDrawer';
