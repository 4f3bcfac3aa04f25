import { useEffect } from 'react';
import { loadAsync } from '../../../../store/actions';
import { store } from '../../../../store/store';
import { ChannelSectionList } from '../../../study/channels/ChannelSectionList';
import { REQUEST_HEART_WAKE } from '../store';

export default function HeartWake() {
  useEffect(() => void store.dispatch(loadAsync(REQUEST_HEART_WAKE)), []);
  return <ChannelSectionList params={{ path: 'cxhx' }} />;
}
