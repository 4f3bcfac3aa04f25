/*
 * Sends its request once on mounting and shows the articles under zwds; void keeps the effect from
 * returning the promise as its cleanup.
 */
import { useEffect } from 'react';
import { loadAsync } from '~/store/actions';
import { store } from '~/store/store';
import { ChannelArticleList } from '../components/ChannelArticleList';
import { GET_PARTY_HISTORY } from '../store';

export default function PartyHistory() {
  useEffect(() => void store.dispatch(loadAsync(GET_PARTY_HISTORY)), []);
  return <ChannelArticleList params={{ path: 'zwds' }} />;
}
