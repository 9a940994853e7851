import type { FaceRowCutoutProps } from './FaceRowCutout';

export function FaceRowCutout({ size, distance, children }: FaceRowCutoutProps) {
  const r = size / 2;
  // Half a point of blend on either side smooths the edge.
  const maskImage = `radial-gradient(circle at ${r - distance}px 50%, transparent ${r - 0.5}px, black ${r + 0.5}px)`;
  return <div style={{ maskImage }}>{children}</div>;
}
