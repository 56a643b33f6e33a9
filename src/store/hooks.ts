import { useDispatch } from 'react-redux';

import type { AppDispatch } from './createAppStore';

/** Its `dispatch` returns a promise of the result for an awaited request. */
export const useAppDispatch = (): AppDispatch => useDispatch<AppDispatch>();
