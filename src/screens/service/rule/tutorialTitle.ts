import { domain } from '@/store/domain';
import { t, tName } from '@/translations';

const { RULE, REMOCON } = domain.constant.SERVICE.TYPE;

export const toTutorialTitle = (type: string, item?: { title?: unknown }) => {
  if (type === RULE) return tName(item?.title as string | undefined);
  return type === REMOCON ? t('Home appliance control') : ' ';
};
