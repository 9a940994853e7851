export { QRCode, type QRCodeProps } from './QRCode';
export { QRCodeCard, ShareWays, useCodePicture } from './ShareAddress';
