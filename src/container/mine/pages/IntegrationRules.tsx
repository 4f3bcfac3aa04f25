/*
 * Switches between the rules for members and those for organisations, one list at a time.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { themeVars } from '../../../component/theme';
import { MemberRulesList, OrgRulesList } from '../components/RulesList';
import { TabRow } from '../components/TabRow';

/** What earns points, for party members and for organisations. */
export default function IntegrationRules() {
  // The index follows the order of the titles: 0 is members, 1 organisations. Switching unmounts
  // the list that was shown.
  const [tab, setTab] = useState(0);
  return (
    <View style={styles.page}>
      <TabRow titles={['党员', '党组织']} chosen={tab} onChoose={setTab} />
      {tab === 0 ? <MemberRulesList /> : <OrgRulesList />}
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: themeVars.color_fill_base } });
