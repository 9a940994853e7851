/** A browser keeps the picture in its address. */
export const keepPicture = (data: string) => `data:image/png;base64,${data}`;
