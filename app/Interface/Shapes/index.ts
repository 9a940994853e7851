export { ClipPath, Defs, G, Path } from 'react-native-svg';
