/** What a row has room for: Chinese letters are wider. */
export const shorten = (text = '', chinese = false): string => {
  const limit = chinese ? 11 : 18;
  return text.length > limit ? `${text.slice(0, limit)}...` : text;
};
