/** Shows a screen of the host's own over the page. The browser's back takes it away with the page below. */
export function showHostScreen(frame: HTMLDialogElement): void {
  const leave = () => frame.close();
  frame.addEventListener('close', () => {
    frame.remove();
    window.removeEventListener('popstate', leave);
  });
  window.addEventListener('popstate', leave);
  document.body.append(frame);
  frame.showModal();
}
