/** In pixels of the picture. */
export interface PictureCut {
  x: number;
  y: number;
  width: number;
  height: number;
}
