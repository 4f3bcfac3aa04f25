/** Merged last into the options of a picker for pictures. */
export const imageConfig = { imagePickerParams: { compressImageQuality: 0.8 } } as const;
