import { ErrorAlert } from '@/api';

/** A download, since a page reaches no photo library. */
export async function savePicture(address: string) {
  const answer = await fetch(address).catch(ErrorAlert);
  if (!answer) return;
  const picture = await answer.blob();
  const link = document.createElement('a');
  link.href = URL.createObjectURL(picture);
  link.download = address.split('/').at(-1) ?? 'picture.jpg';
  link.click();
  URL.revokeObjectURL(link.href);
}
