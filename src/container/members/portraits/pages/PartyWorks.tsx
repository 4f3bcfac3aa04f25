/*
 * A menu whose rows each open another page.
 */
import { ScrollView } from 'react-native';
import { TitleArrowRow } from '~/component/rows/TitleArrowRow';
import type { PageProps } from '~/navigation/navigation.types';

/**
 * Title and route name. `as const` keeps the names literal, so that `navigate` accepts them; they
 * are the React keys too and must differ.
 */
const entries = [
  ['转党组织关系', 'TransferPartyTab'],
  ['党员画像', 'partyMemberAnalysis'],
  ['组织画像', 'partyList'],
  ['党员分析', 'Analysis'],
  ['组织积分', 'OrgIntegral'],
] as const;

export default function PartyWorks({ navigation }: PageProps<'PartyWorks'>) {
  return (
    <ScrollView>
      {entries.map(([title, page]) => (
        <TitleArrowRow key={page} title={title} onPress={() => navigation.navigate(page)} />
      ))}
    </ScrollView>
  );
}
