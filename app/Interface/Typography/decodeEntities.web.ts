const ENTITY = /&(?:#\d+|#x[\da-f]+|[a-z][a-z\d]*);/gi;

/** A browser knows all two thousand by itself. */
export function decodeEntities(text: string) {
  const reader = document.createElement('textarea');
  return text.replace(ENTITY, (entity) => {
    reader.innerHTML = entity;
    return reader.textContent;
  });
}
