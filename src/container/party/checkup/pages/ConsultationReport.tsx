/*
 * Makes a page of the report for the id in its parameters and adds a header button that opens the
 * explanation of all its parts.
 */
import { IconButton } from '~/component/buttons/IconButton';
import type { Page, PageProps } from '~/navigation/navigation.types';
import { Report } from '../components/Report';

const ConsultationReport: Page = ({ params }: PageProps<'ConsultationReport'>) => <Report id={params.id} />;

// Set on the component itself, where the navigation looks for the options of a page.
ConsultationReport.navigationOptions = ({ navigation }) => ({
  headerRight: (
    <IconButton icon="question" label="报告说明" onPress={() => navigation.navigate('Explain', { type: 'all' })} />
  ),
});

export default ConsultationReport;
