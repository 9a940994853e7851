export { Cloudinary, type PickedImage } from './Cloudinary';
export { discardPicture } from './discardPicture';
export { pictureFormat } from './pictureFormat';
export { uploadAvatar } from './uploadAvatar';
