import { useState } from 'react';
import { Page } from '../../kit/Page';
import { Segmented } from '../../kit/Segmented';
import { CityFilter } from '../CityFilter';
import { CasesTab } from './CasesTab';
import { ScoresTab } from './ScoresTab';

const TABS = [
  { value: 'cases', label: 'Ring Cases' },
  { value: 'scores', label: 'Fraud Scores' },
];

export function FraudCenter() {
  const [tab, setTab] = useState('cases');
  const [cityId, setCityId] = useState<string | null>(null);
  return (
    <>
      <Segmented value={tab} options={TABS} onChange={setTab} />
      <Page>
        <CityFilter cityId={cityId} onChange={setCityId} />
        {tab === 'cases' ? <CasesTab cityId={cityId} /> : <ScoresTab cityId={cityId} />}
      </Page>
    </>
  );
}
