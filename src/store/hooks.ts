import { useDispatch } from 'react-redux';

import type { AppDispatch } from './createAppStore';

/** Dispatching an awaited request gives a promise of its result. */
export const useAppDispatch = (): AppDispatch => useDispatch<AppDispatch>();
