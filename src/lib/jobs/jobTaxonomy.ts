export { SEARCH_ALIASES } from '@/constants/jobs/searchAliases';
export {
  CATCH_ALL_GROUP,
  CUSTOM_ROLE,
  JOB_TAXONOMY,
  JOB_TAXONOMY as default,
  TAXONOMY_VERSION,
  type TaxonomyGroup,
  type TaxonomyRole,
} from '@/constants/jobs/taxonomy';
export * from './taxonomyLookups';
export * from './taxonomySearch';
