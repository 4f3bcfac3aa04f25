/*
 * Sends its request once on mounting and shows the sections under jxjy; void keeps the promise out
 * of the effect's return value.
 */
import { useEffect } from 'react';
import { ChannelSectionList } from '~/container/study/channels/ChannelSectionList';
import { loadAsync } from '~/store/actions';
import { store } from '~/store/store';
import { GET_ALL_CHANNEL } from '../store';

export default function WakeEdu() {
  useEffect(() => void store.dispatch(loadAsync(GET_ALL_CHANNEL)), []);
  return <ChannelSectionList params={{ path: 'jxjy' }} />;
}
