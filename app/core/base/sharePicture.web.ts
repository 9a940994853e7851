/**
 * Clicks a link, never attached to the page, to download the picture.
 */
export async function sharePicture(name: string, data: string): Promise<void> {
  const link = document.createElement('a');
  link.href = `data:image/png;base64,${data}`;
  link.download = name;
  link.click();
}
