import type { MimamoriOption } from '@/api/appService';

interface Form {
  option: MimamoriOption;
  former?: Partial<MimamoriOption>;
}

/** Applies the changes that the member has made on the form to the watch's current settings. */
export const toChangedOption = (
  { option, former = {} }: Form,
  stored: Partial<MimamoriOption> = {},
): MimamoriOption => {
  const began = former.mailToItems ?? [];
  const left = (stored.mailToItems ?? []).filter(
    (item) => has(option.mailToItems, item) || !has(began, item),
  );
  const added = option.mailToItems.filter((item) => !has(began, item) && !has(left, item));
  const { alertLevel = option.alertLevel } = stored;
  return {
    ...stored,
    ...option,
    alertLevel: option.alertLevel === former.alertLevel ? alertLevel : option.alertLevel,
    mailToItems: [...left, ...added],
  };
};

type Receivers = MimamoriOption['mailToItems'];

const has = (receivers: Receivers, { address }: Receivers[number]) =>
  receivers.some((one) => one.address === address);
