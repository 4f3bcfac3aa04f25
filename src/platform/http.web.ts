/*
 * Sends a request with the browser's `fetch`. Unlike on the phone, a form needs the content of its
 * files, so they are read before the request starts.
 */
import { files } from './files';
import type { FormPart, HttpCall, HttpReply } from './http.types';
import { readReply } from './readReply';
import { contentAt } from './web/localAddress';

async function toForm(parts: FormPart[]): Promise<FormData> {
  const form = new FormData();
  for (const part of parts) {
    if ('value' in part) form.append(part.name, part.value);
    else {
      // Content held under a local address is used directly; any other path is fetched first.
      const file = contentAt(part.path) ?? (await (await fetch(files.uriOf(part.path))).blob());
      form.append(part.name, new File([file], part.fileName, { type: part.type }));
    }
  }
  return form;
}

export async function send(call: HttpCall, signal: AbortSignal): Promise<HttpReply> {
  const { url, method, headers, body, form } = call;
  const sent = form ? new Headers(headers) : headers;
  if (sent instanceof Headers) sent.delete('content-type'); // the browser writes it, with the boundary
  const content = form ? await toForm(form) : body;
  let reply: Response;
  try {
    // An abort during the request is caught here too and surfaces as the same `TypeError`, not as
    // an `AbortError`.
    reply = await fetch(url, { method, headers: sent, body: content, signal });
  } catch {
    throw new TypeError('Network request failed'); // what the phone's client says
  }
  return readReply(reply, url);
}
