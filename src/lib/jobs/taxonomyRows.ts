import { JOB_TAXONOMY } from '@/constants/jobs/taxonomy';
import { roleWorkTypes } from './taxonomyLookups';

/** The app's groups and roles as the backend's catalogue keeps them: each group, as the role "*", before its roles. */
export const taxonomyRows = () =>
  JOB_TAXONOMY.flatMap((group, index) => {
    const shared = { category_group: group.key, group_label_hi: group.hi, color: group.color, group_order: index + 1 };
    return [
      {
        ...shared,
        role: '*',
        icon: group.icon,
        label_hi: group.hi,
        blurb_en: group.blurb?.en ?? null,
        blurb_hi: group.blurb?.hi ?? null,
        role_order: 0,
        work_types: [] as string[],
        needs_licence: false,
        is_hot: false,
        is_group_row: true,
      },
      ...group.roles.map((role, place) => ({
        ...shared,
        role: role.en,
        icon: role.icon ?? group.icon,
        label_hi: role.hi,
        blurb_en: null,
        blurb_hi: null,
        role_order: place + 1,
        work_types: roleWorkTypes(role),
        needs_licence: !!role.lic,
        is_hot: !!role.hot,
        is_group_row: false,
      })),
    ];
  });
