/** What a payment page says to its reader; one that leads on to the payment app says nothing. */
export const pageText = (html: string): string =>
  html
    .replace(/<(style|script|iframe)\b[\s\S]*?<\/\1\s*>/gi, '')
    .replace(/<[^>]*>/g, '')
    .replace(/\s+/g, ' ')
    .replaceAll('>', ' ')
    .replace('!', '')
    .replace('！', '')
    .trim();
