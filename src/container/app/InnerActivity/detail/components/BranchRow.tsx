/*
 * Draws one organisation as a row that unfolds into its participants. It keeps no state: the
 * parent hands in the branch, a press on the title goes up through onToggle, and a press on a
 * person goes up through onPerson together with the organisation's id.
 */
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { IconFont } from '~/component/pictures/IconFont';
import { ListCell } from '~/component/rows/ListCell';
import { themeVars } from '~/theme/theme';
import type { ParticipantOrg, ParticipantRecord } from '../api';
import { ParticipantRow } from './ParticipantRow';

/**
 * The people are held apart from the open flag, so a closed branch can still carry its list.
 */
export interface Branch {
  open: boolean;
  people: ParticipantRecord[];
}

interface BranchRowProps {
  org: ParticipantOrg;
  /**
   * May be missing, which counts as closed.
   */
  branch?: Branch;
  /**
   * Both callbacks receive the organisation's id, so one function can serve all rows. The memo
   * around the row helps only while the parent passes the same functions from one render to the
   * next.
   */
  onToggle: (orgId: string) => unknown;
  onPerson: (orgId: string, person: ParticipantRecord, state: number) => void;
}

/** An organisation, and those of it who take part once it is open. */
export const BranchRow = memo(function BranchRow({ org, branch, onToggle, onPerson }: BranchRowProps) {
  // This is true only if branch exists, which is why the rows below can read branch.people without
  // a check.
  const open = !!branch?.open;
  return (
    <View>
      <ListCell
        title={org.orgName}
        showRightArrow={!open}
        rightComponent={
          open && (
            <View style={styles.unfolded}>
              <IconFont name="rightArrow" size={16} color={themeVars.color_text_dark_gray} />
            </View>
          )
        }
        onPress={() => onToggle(org.id)}
      />
      {open &&
        branch.people.map((person) => (
          <ParticipantRow key={person.userId} person={person} onPress={(who, state) => onPerson(org.id, who, state)} />
        ))}
    </View>
  );
});

const styles = StyleSheet.create({ unfolded: { transform: [{ rotate: '90deg' }] } });
