export { Cloudinary, type PickedImage } from './Cloudinary';
export { uploadAvatar } from './uploadAvatar';
