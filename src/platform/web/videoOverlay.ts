/** Plays a video over the page, as the phone's own player does. */
export function openVideo(url: string): void {
  const frame = document.createElement('dialog');
  frame.setAttribute('aria-label', '视频');
  frame.style.cssText =
    'border:0;padding:0;width:100vw;height:100vh;max-width:none;max-height:none;background:#000;display:grid;place-items:center';
  const video = document.createElement('video');
  video.src = url;
  video.controls = true;
  video.autoplay = true;
  video.style.cssText = 'max-width:100%;max-height:100%';
  video.onerror = () => {
    const text = document.createElement('p');
    text.textContent = '浏览器无法播放该视频';
    text.style.cssText = 'color:#fff;font:16px sans-serif';
    video.replaceWith(text);
  };
  const close = document.createElement('button');
  close.textContent = '关闭';
  close.style.cssText =
    'position:absolute;top:12px;left:12px;border:0;border-radius:16px;padding:8px 14px;background:#0008;color:#fff;font-size:15px';
  close.onclick = () => frame.close();
  frame.onclose = () => frame.remove();
  frame.append(video, close);
  document.body.append(frame);
  frame.showModal();
}
