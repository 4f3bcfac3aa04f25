/*
 * Puts the measures and the treatment process under two fixed tabs; neither component gets any
 * props from here, so each finds its own data.
 */
import { Tab } from '~/component/bars/Tab';
import { Tabs } from '~/component/bars/Tabs';
import { HeartHealthMeasures } from '../components/HeartHealthMeasures';
import { HeartHealthTreatment } from '../components/HeartHealthTreatment';

export default function HeartHealth() {
  return (
    <Tabs>
      <Tab tabLabel="整改措施">
        <HeartHealthMeasures />
      </Tab>
      <Tab tabLabel="处理流程">
        <HeartHealthTreatment />
      </Tab>
    </Tabs>
  );
}
