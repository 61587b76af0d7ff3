/** Of a refusal, however it is worded: what was asked for costs more credits than the person has. */
export const isShortOfCredits = (error: unknown) =>
  /insufficient[_ ](balance|funds|nc)|enough (nc|credits)|available_paise/i.test(
    `${(error as { code?: string } | null)?.code} ${error}`,
  );
