/** A browser forgets a picked picture with the page, so the address holds the picture itself. */
export async function lastingPicture(path: string) {
  const picture = await (await fetch(path)).blob();
  return new Promise<string>((resolve, reject) => {
    const reader = new FileReader();
    reader.onload = () => resolve(String(reader.result));
    reader.onerror = () => reject(reader.error);
    reader.readAsDataURL(picture);
  });
}
