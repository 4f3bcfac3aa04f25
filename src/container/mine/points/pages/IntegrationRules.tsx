/*
 * Puts the two lists of rules under tabs, members first; each list brings its own source and
 * heading, so the page holds no state and passes nothing down.
 */
import { StyleSheet, View } from 'react-native';
import { Tab } from '~/component/bars/Tab';
import { Tabs } from '~/component/bars/Tabs';
import { themeVars } from '~/theme/theme';
import { MemberRulesList, OrgRulesList } from '../components/RulesList';

/** What earns points, for party members and for organisations. */
export default function IntegrationRules() {
  return (
    <View style={styles.page}>
      <Tabs>
        <Tab tabLabel="党员">
          <MemberRulesList />
        </Tab>
        <Tab tabLabel="党组织">
          <OrgRulesList />
        </Tab>
      </Tabs>
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: themeVars.color_fill_base } });
