import type { PictureLayerProps } from './PictureLayer';

/** The browser's own element: the library's measures the page for every picture and draws twice. */
export function PictureLayer({ uri, fit, priority, ...props }: PictureLayerProps) {
  return (
    <img
      {...props}
      alt=""
      src={uri}
      draggable={false}
      fetchPriority={priority === 'high' ? 'high' : 'auto'}
      style={{ position: 'absolute', inset: 0, width: '100%', height: '100%', objectFit: fit }}
    />
  );
}
