export { FoldingHeader } from './FoldingHeader';
export { ReturnButton, ReturnButtonRoom } from './ReturnButton';
export { type Folding, useFolding } from './useFolding';
