/** Why a picker handed back nothing; the `code` of its error. */
export type PickingFailure =
  | 'noLibraryAccess'
  | 'noCameraAccess'
  | 'fileMissing'
  /** There is no camera, as in a simulator. */
  | 'noCamera'
  | 'cancelled'
  | 'other';
