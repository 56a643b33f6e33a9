import { DOMAIN_CONSTANT } from '@/store/domain/constant';
import { t, tName } from '@/translations';

const { RULE, REMOCON } = DOMAIN_CONSTANT.SERVICE.TYPE;

export const toTutorialTitle = (type: string, item?: { title?: unknown }) => {
  if (type === RULE) return tName(item?.title as string | undefined);
  return type === REMOCON ? t('Home appliance control') : ' ';
};
