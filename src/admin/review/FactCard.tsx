import { Card } from '../kit/Card';
import { type Fact, Facts } from '../kit/Facts';

/** A card of facts. A row that is false does not apply to the record and is left out. */
export const FactCard = ({ title, rows }: { title?: string; rows: readonly (Fact | false)[] }) => (
  <Card title={title} padded={false}>
    <Facts rows={rows.filter((row) => row !== false)} />
  </Card>
);
