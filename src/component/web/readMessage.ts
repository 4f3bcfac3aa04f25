/** What a page says, as far as it can be understood. */
export function readMessage(text: string): { type?: unknown; value?: any } {
  try {
    return (JSON.parse(text) as object | null) ?? {};
  } catch {
    return {};
  }
}
