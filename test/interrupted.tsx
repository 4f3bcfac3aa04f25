import { Suspense, type ReactNode } from 'react';

/** Draws its content twice, as happens when a page opens with the app: what the first drawing began is thrown away. */
export function interrupted(): (props: { children: ReactNode }) => ReactNode {
  let came = false;
  const late = Promise.resolve().then(() => {
    came = true;
  });
  const Late = () => {
    if (!came) throw late;
    return null;
  };
  return ({ children }) => (
    <Suspense fallback={null}>
      {children}
      <Late />
    </Suspense>
  );
}
