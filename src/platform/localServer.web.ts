/** The page comes from the development server itself, whatever its port. */
export const localServer = (): string => window.location.origin;
