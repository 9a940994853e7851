/** In a browser a picked picture is a blob or data address. */
export async function appendImage(form: FormData, path: string, name: string, type: string) {
  const picture = await (await fetch(path)).blob();
  form.append('file', new Blob([picture], { type }), name);
}
