/*
 * Maps the route names of the rentals area to its screens, all taken from one dynamic import. Four
 * names open the management screen, three of them with a tab already chosen through
 * `initialParams`.
 */
import { type AreaRoutes, areaScreens } from '@/shared/navigation/areaScreens';

const entry = areaScreens(() => import('./screens'));

export const rentalsRoutes = {
  Rentals: entry('RentalsScreen'),
  RentalDetail: entry('RentalDetailScreen'),
  AddRental: entry('AddRentalScreen'),
  RentalManagement: entry('RentalManagementScreen'),
  MyRentals: { ...entry('RentalManagementScreen'), initialParams: { initialTab: 'requests' } },
  ActiveRental: { ...entry('RentalManagementScreen'), initialParams: { initialTab: 'active' } },
  RentalDispute: { ...entry('RentalManagementScreen'), initialParams: { initialTab: 'disputes' } },
  RentalChat: entry('RentalChatScreen'),
} satisfies AreaRoutes;
