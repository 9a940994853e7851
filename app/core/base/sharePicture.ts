import { File, Paths } from 'expo-file-system';
import { shareAsync } from 'expo-sharing';

/** Hands PNG data, as base64, out of the app: through the share sheet, in a browser as a download. */
export async function sharePicture(name: string, data: string): Promise<void> {
  const file = new File(Paths.cache, name);
  file.create({ overwrite: true });
  file.write(data, { encoding: 'base64' });
  await shareAsync(file.uri, { mimeType: 'image/png', UTI: 'public.png' });
}
