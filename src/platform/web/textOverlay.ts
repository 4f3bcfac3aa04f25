/*
 * Lays a title bar and an iframe over the whole window. The given HTML goes into a document of its
 * own through `srcdoc`, so its styles and the page's don't mix; removal and the browser's back are
 * left to `showHostScreen`.
 */
import { showHostScreen } from './hostScreen';

/** Shows a text over the page, in place of a screen that the host has. Nothing in it runs. */
export function openText({ title, html }: { title: string; html: string }): void {
  const frame = document.createElement('dialog');
  frame.setAttribute('aria-label', title);
  frame.style.cssText =
    'border:0;padding:0;width:100vw;height:100vh;max-width:none;max-height:none;background:#fff;color:#333';
  const bar = document.createElement('div');
  bar.style.cssText =
    'height:44px;display:flex;align-items:center;gap:12px;padding:0 16px;background:#e22829;color:#fff;font-size:17px';
  const close = document.createElement('button');
  close.textContent = '关闭';
  close.style.cssText = 'border:0;padding:8px 0;background:none;color:inherit;font-size:15px';
  close.onclick = () => frame.close();
  const heading = document.createElement('span');
  heading.textContent = title;
  heading.style.cssText = 'overflow:hidden;text-overflow:ellipsis;white-space:nowrap';
  bar.append(close, heading);
  const text = document.createElement('iframe');
  // The empty value switches on every restriction: no scripts, no forms, no access to the page. It
  // must be set before the iframe loads.
  text.setAttribute('sandbox', '');
  text.style.cssText = 'border:0;width:100%;height:calc(100% - 44px)';
  text.srcdoc = `<meta charset="utf-8"><style>body{margin:16px;font:16px/1.7 sans-serif;color:#333}</style>${html}`;
  frame.append(bar, text);
  showHostScreen(frame);
}
