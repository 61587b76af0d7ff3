import { type RouteProp, useRoute } from '@react-navigation/native';
import type { RootRoutes } from '@/shared/navigation/routes';
import { Applicants } from './Applicants';
import { Folders } from './Folders';

/** An employer's inbox: a folder for each job card, or the applications to one of them. */
export function EmployerApplicationsScreen() {
  const { cardId, cardTitle } = useRoute<RouteProp<RootRoutes, 'EmployerApplications'>>().params ?? {};
  return cardId ? <Applicants key={cardId} {...{ cardId, cardTitle }} /> : <Folders />;
}
