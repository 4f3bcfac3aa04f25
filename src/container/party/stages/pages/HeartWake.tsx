/*
 * Sends its request once on mounting and shows the sections under cxhx; void keeps the promise
 * from being taken for the effect's cleanup.
 */
import { useEffect } from 'react';
import { ChannelSectionList } from '~/container/study/channels/ChannelSectionList';
import { loadAsync } from '~/store/actions';
import { store } from '~/store/store';
import { REQUEST_HEART_WAKE } from '../store';

export default function HeartWake() {
  useEffect(() => void store.dispatch(loadAsync(REQUEST_HEART_WAKE)), []);
  return <ChannelSectionList params={{ path: 'cxhx' }} />;
}
