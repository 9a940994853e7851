export { Cloudinary, type PickedImage } from './Cloudinary';
export { pictureFormat } from './pictureFormat';
export { uploadAvatar } from './uploadAvatar';
