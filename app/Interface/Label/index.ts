export { Label, LabelSize, type LabelProps, type LabelVariant } from './Label';
