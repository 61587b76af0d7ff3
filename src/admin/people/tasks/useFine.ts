import { adminApplyModPenalty } from '@/lib/api/admin/taskCampaigns';
import { useKeyedWrite } from '../../kit/useWrite';

type Penalty = Omit<Parameters<typeof adminApplyModPenalty>[0], 'key'>;
export type Fine = ReturnType<typeof useFine>;

/** Records a penalty. A second try after a lost answer fines once. */
export const useFine = () => useKeyedWrite((key, penalty: Penalty) => adminApplyModPenalty({ ...penalty, key }));
