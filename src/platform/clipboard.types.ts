export interface Clipboard {
  /** Puts a text where other apps can paste it from. */
  setText(text: string): Promise<void>;
}
