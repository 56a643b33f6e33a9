/** How far the servers' clock is ahead of the phone's, which members set as they like. */
let lead: number | undefined;

/**
 * Each answer tells the time. One that the phone has kept tells an old one, so only the answer to a
 * change, which is never kept, may turn the clock back.
 */
export const learnServerTime = (date: string | null, isChange: boolean) => {
  const told = Date.parse(date ?? '') - Date.now();
  if (Number.isNaN(told)) return;
  if (isChange || lead === undefined || told > lead) lead = told;
};

/** What signatures, proofs and the servers' own records go by. */
export const getServerTime = () => new Date(Date.now() + (lead ?? 0));
