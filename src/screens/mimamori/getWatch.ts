import { orExample } from '@/examples';
import { domain } from '@/store/domain';

/** The watch of the selected home, or an empty record. */
export const getWatch = orExample(
  domain.selectors.appService.mimamori.mimamori.mimamori,
  ({ mockWatch }) => mockWatch,
);
