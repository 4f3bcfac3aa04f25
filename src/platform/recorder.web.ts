/**
 * What the app asked of the phone and no browser can do. Tests and the developer read the calls under
 * `window.phone.calls` and steer the rest of the phone through `window.phone`.
 */
export interface PhoneCall {
  name: string;
  args: unknown[];
}

declare global {
  interface Window {
    phone: { calls: PhoneCall[]; [control: string]: any };
  }
}

export const phone = (window.phone ??= { calls: [] });

export function record(name: string, ...args: unknown[]): void {
  phone.calls.push({ name, args });
  if (phone.calls.length > 500) phone.calls.shift();
}
