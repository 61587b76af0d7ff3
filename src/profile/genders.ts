export const GENDERS = [
  { value: 'male', en: 'Male', hi: 'पुरुष', icon: 'male' },
  { value: 'female', en: 'Female', hi: 'महिला', icon: 'female' },
  { value: 'other', en: 'Other', hi: 'अन्य', icon: 'person-outline' },
  { value: 'prefer_not_to_say', en: 'Prefer not to say', hi: 'नहीं बताना', icon: 'remove-circle-outline' },
] as const;
