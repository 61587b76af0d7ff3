import { type AreaRoutes, areaScreens } from '@/shared/navigation/areaScreens';

const entry = areaScreens(() => import('./screens'));

export const jobsRoutes = {
  JobsIntent: entry('JobsIntentScreen'),
  Jobs: entry('JobsHubScreen'),
  JobCategory: entry('JobCategoryScreen'),
  JobResults: entry('JobResultsScreen'),
  JobCardDetail: entry('JobCardDetailScreen'),
  HireChat: entry('HireChatScreen'),
  MyApplications: { ...entry('MyJobsScreen'), initialParams: { initialTab: 'applications' } },
  JobInvites: { ...entry('MyJobsScreen'), initialParams: { initialTab: 'invites' } },
  JobAlerts: { ...entry('MyJobsScreen'), initialParams: { initialTab: 'alerts' } },
  JobRequestBoard: entry('JobRequestBoardScreen'),
  JobCategoryRequest: entry('JobCategoryRequestScreen'),
  JobInviteCompose: entry('JobInviteComposeScreen'),
  WorkerProfileCreate: entry('WorkerProfileCreateScreen'),
  MyWorkerProfile: entry('MyWorkerProfileScreen'),
  WorkerTraits: entry('WorkerTraitsScreen'),
  SwipeToAccept: entry('SwipeToAcceptScreen'),
  WorkerDetail: entry('WorkerDetailScreen'),
  PostJobCard: entry('PostJobCardScreen'),
  EmployerApplications: entry('EmployerApplicationsScreen'),
  ApplicantCard: entry('ApplicantCardScreen'),
  EmployerDetail: entry('EmployerDetailScreen'),
} satisfies AreaRoutes;
