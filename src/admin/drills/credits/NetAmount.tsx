import { AdminText } from '../../kit/AdminText';
import { netColour, signedCredits } from './flowWords';

/** Credits with their sign: green for what came in, red for what went out. */
export const NetAmount = ({ net }: { net: number }) => (
  <AdminText tabular look="rowTitle" weight={700} color={netColour(net)} numberOfLines={1}>
    {signedCredits(net)}
  </AdminText>
);
