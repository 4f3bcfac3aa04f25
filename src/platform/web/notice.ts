/** A line of text near the bottom of the window; call the result to take it away. */
export function notice(text: string): () => void {
  const box = document.createElement('div');
  box.textContent = text;
  box.setAttribute('role', 'status');
  box.style.cssText =
    'position:fixed;bottom:50px;left:50%;transform:translateX(-50%);padding:10px 18px;border-radius:20px;background:#333d;color:#fff;font-size:14px;z-index:3000;pointer-events:none';
  document.body.append(box);
  return () => box.remove();
}
