import type { RowText } from '~/component/pickers/PickRow';
import type { MeetingDevice } from './api';

/** A device goes by its name, else by its number. */
export function deviceText({ displayName, deviceNo, orgName }: MeetingDevice): RowText {
  const number = deviceNo ? `终端号:${deviceNo}` : '';
  return { title: displayName ? `终端名称：${displayName}` : number, subTitle: orgName };
}
