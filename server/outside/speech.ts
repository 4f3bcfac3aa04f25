/*
 * Hands out tokens for the client's id and secret, and turns a text into a hummed sound for
 * whoever shows such a token. The tokens live in memory, one set for each server made, so a
 * restart voids them and the caller has to fetch a new one first.
 */
import { randomUUID } from 'node:crypto';
import { Hono } from 'hono';
import { speech } from '../../settings/sample.json';

const rate = 8000;
const perLetter = 0.09;

/** A hummed tune with a note for each letter, so that one hears where a text begins and ends. */
function hum(text: string): Buffer<ArrayBuffer> {
  // Spreading splits by code points, so a character made of two UTF-16 units gets one note.
  const letters = [...text];
  const note = Math.round(rate * perLetter);
  // Value 128 is silence in 8-bit samples, so skipped blanks and punctuation stay as pauses of 720
  // samples.
  const sound = Buffer.alloc(44 + letters.length * note, 128);
  sound.write('RIFF', 0);
  sound.writeUInt32LE(sound.length - 8, 4);
  sound.write('WAVEfmt ', 8);
  sound.writeUInt32LE(16, 16);
  sound.writeUInt16LE(1, 20); // plain samples
  sound.writeUInt16LE(1, 22); // one channel
  sound.writeUInt32LE(rate, 24);
  // Bytes per second equal samples per second, as a sample is one byte on one channel.
  sound.writeUInt32LE(rate, 28);
  sound.writeUInt16LE(1, 32);
  sound.writeUInt16LE(8, 34);
  sound.write('data', 36);
  sound.writeUInt32LE(sound.length - 44, 40);
  letters.forEach((letter, place) => {
    if (/[\s\p{P}]/u.test(letter)) return;
    const pitch = 220 * 2 ** ((letter.codePointAt(0)! % 8) / 12);
    for (let step = 0; step < note; step++) {
      // The swell starts and ends each note near silence, which avoids clicks; samples stay within
      // 88 and 168.
      const swell = Math.sin((step / note) * Math.PI);
      sound[44 + place * note + step] = 128 + Math.round(40 * swell * Math.sin((step / rate) * pitch * 2 * Math.PI));
    }
  });
  return sound;
}

/** The outside service that reads texts aloud. */
export function speechServer(): Hono {
  const tokens = new Set<string>();
  const app = new Hono();

  app.get('/token', (c) => {
    const { grant_type: kind, client_id: id, client_secret: secret } = c.req.query();
    if (kind !== 'client_credentials' || id !== speech.clientId || secret !== speech.clientSecret) {
      return c.json({ error: 'invalid_client', error_description: 'unknown client id' }, 401);
    }
    const token = randomUUID();
    tokens.add(token);
    return c.json({ access_token: token, expires_in: 2_592_000 });
  });

  app.post('/text2audio', async (c) => {
    const form = new URLSearchParams(await c.req.text());
    const text = form.get('tex') ?? '';
    if (!tokens.has(form.get('tok') ?? '')) return c.json({ err_no: 502, err_msg: 'authentication failed' });
    if (!text || text.length > 500 || !form.get('cuid')) return c.json({ err_no: 501, err_msg: 'params error' });
    return c.body(hum(text), 200, { 'content-type': 'audio/mp3' });
  });
  return app;
}
