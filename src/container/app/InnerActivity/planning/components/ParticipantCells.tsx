/*
 * Shows the rows for choosing who takes part, and passes each choice up as a partial change of the
 * plan, so the other fields stay untouched. The people row is there for every type. A meeting gets
 * one more row, and `provider` decides whether it lists speakers or devices. The only thing kept
 * here is the device tree, which goes back to AddDevices when it is opened again.
 */
import { useRef } from 'react';
import { DrawSepLine } from '~/component/rows/DrawSepLine';
import { SelectCell } from '~/component/rows/SelectCell';
import type { ActivityType } from '~/container/app/InnerActivity/api';
import { usePageNavigation } from '~/navigation/PageContext';
import type { DeviceNode } from '../api';
import { peopleSummary, type Planned } from '../planned';

interface ParticipantCellsProps {
  plan: Planned;
  type?: ActivityType;
  /**
   * An empty string, too, leads to the device row in a meeting.
   */
  provider: string;
  onChange: (changed: Partial<Planned>) => void;
}

/**
 * Six characters are kept whole; a name of seven becomes its first six and "...".
 */
const cut = (name = '') => (name.length > 6 ? `${name.slice(0, 6)}...` : name);

/** Who is asked to an activity; for a video meeting also who may speak, or from which devices. */
export function ParticipantCells({ plan, type, provider, onChange }: ParticipantCellsProps) {
  const navigation = usePageNavigation();
  const { people, interactions, devices } = plan;
  /** As it was left, so that the next choice begins there. */
  const deviceTree = useRef<readonly DeviceNode[]>(undefined);
  // Undefined when nobody is chosen, which leaves the row without a value instead of a text about
  // 0 people.
  const first = interactions[0];
  return (
    <>
      <SelectCell
        title="参与人员"
        value={peopleSummary(people)}
        rightTitleNumberOfLines={2}
        onPress={() =>
          navigation.navigate('NewPersonSelect', {
            ...people,
            // The picker hands itself over and is closed here, before the plan changes.
            onSelected(chosen, picker) {
              picker.pop();
              onChange({ people: chosen });
            },
          })
        }
      />
      {DrawSepLine(10)}
      {type === 'MEETING' && provider === 'agora' && (
        <SelectCell
          title="互动人员"
          value={first && `${cut(String(first.user ?? first.userName ?? ''))}等${interactions.length}人互动`}
          onPress={() =>
            navigation.navigate('PersonList', {
              selectedUser: interactions,
              selectMode: 'user',
              maxCount: 12,
              // The list works with a wider type of person, hence the cast.
              selectUser: (chosen) => onChange({ interactions: chosen as Planned['interactions'] }),
            })
          }
        />
      )}
      {type === 'MEETING' && provider !== 'agora' && (
        <SelectCell
          title="与会设备"
          value={devices[0] && `${cut(devices[0].name)}等`}
          onPress={() =>
            navigation.navigate('AddDevices', {
              devicesDataSource: deviceTree.current,
              selectedDevices: devices,
              selectDevices(chosen, tree) {
                // A ref is enough, as nothing on screen depends on the tree; the `onChange` after
                // it brings the new render.
                deviceTree.current = tree;
                onChange({ devices: chosen });
              },
            })
          }
        />
      )}
    </>
  );
}
