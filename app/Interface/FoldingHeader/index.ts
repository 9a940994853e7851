export { FoldingHeader } from './FoldingHeader';
export { ReturnButton } from './ReturnButton';
export { type Folding, useFolding } from './useFolding';
