/** One part of a multipart form: a file of the phone, or a plain value. */
export type FormPart = { name: string; path: string; type: string; fileName: string } | { name: string; value: string };

export interface HttpCall {
  url: string;
  method: string;
  headers: Record<string, string>;
  body?: string;
  form?: FormPart[];
}

export interface HttpReply {
  /** The final address, after redirects. */
  url: string;
  status: number;
  headers: Record<string, string>;
  text: string;
}
