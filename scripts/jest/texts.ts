import { i18nConfig, i18nUtil } from '../../src/translations';

void i18nUtil.init(i18nConfig);
