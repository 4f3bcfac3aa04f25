/** The server keeps small pictures beside the large ones: 512 or, for any other size, 256 points wide. */
export function GetThumbnail(address?: string, size?: number): string {
  const mark = size === 512 ? 'x512' : 'x256';
  return (address ?? '').replace('.jpg', `${mark}.jpg`).replace('.png', `${mark}.png`);
}
