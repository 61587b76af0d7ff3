// Re-exports, so that the jobs screens import their choice lists from one place.
export * from '@/constants/jobs/cardOptions';
export * from '@/constants/jobs/jobOption';
export * from '@/constants/jobs/workerOptions';
export * from './jobCategories';
export * from './jobTaxonomy';
