export { Cloudinary, type PickedImage } from './Cloudinary';
export { discardPicture } from './discardPicture';
export { lastingPicture } from './lastingPicture';
export { pictureFormat } from './pictureFormat';
export { uploadAvatar } from './uploadAvatar';
