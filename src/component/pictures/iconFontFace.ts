// The host carries icomoon.ttf among its fonts.
export {};
