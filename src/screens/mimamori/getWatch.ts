import { orExample } from '@/examples';
import { domain } from '@/store/domain';

/** The watch of the selected home; empty without one. */
export const getWatch = orExample(
  domain.selectors.appService.mimamori.mimamori.mimamori,
  ({ mockWatch }) => mockWatch,
);
