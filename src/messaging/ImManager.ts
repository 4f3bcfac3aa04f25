export const ImManager = {
  logout(): void {},
};
