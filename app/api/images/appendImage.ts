import { File } from 'expo-file-system';

/** Adds a picture on the device to a form. */
export async function appendImage(form: FormData, path: string, name: string, type: string) {
  const file = new File(path.startsWith('/') ? `file://${encodeURI(path)}` : path);
  // The phone's fetch takes any part that can hand over its bytes, but no file address.
  form.append('file', { name, type, bytes: () => file.bytes() } as unknown as Blob);
}
