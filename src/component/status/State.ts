/**
 * How something stands, in a word and its colour, as the `states.ts` of an area tells it and tags take it. For a `Label`
 * the colour is one of its five looks.
 */
export interface State {
  text: string;
  color: string;
}
