export interface Position {
  /** In degrees (WGS-84). */
  latitude: number;
  longitude: number;
}

/** Where the phone is now. The phone asks for its permission itself; refused, or without a position, it fails. */
export type CurrentPosition = () => Promise<Position>;
