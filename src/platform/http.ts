/*
 * Sends a request with the phone's `fetch` and has `readReply` turn the answer into an
 * `HttpReply`. A `form` takes precedence over `body`.
 */
import { files } from './files';
import type { FormPart, HttpCall, HttpReply } from './http.types';
import { readReply } from './readReply';

function toForm(parts: FormPart[]): FormData {
  const form = new FormData();
  for (const part of parts) {
    if ('value' in part) form.append(part.name, part.value);
    else {
      // Only bare paths are converted; an address with a scheme is already encoded, and a second
      // pass would spoil its percent signs.
      const uri = part.path.includes('://') ? part.path : files.uriOf(part.path);
      form.append(part.name, { uri, type: part.type, name: part.fileName } as unknown as Blob);
    }
  }
  return form;
}

/** The signal ends the exchange wherever it stands; it then fails. */
export async function send(call: HttpCall, signal: AbortSignal): Promise<HttpReply> {
  const { url, method, headers, body, form } = call;
  const reply = await fetch(url, { method, headers, body: form ? toForm(form) : body, signal });
  return readReply(reply, url);
}
