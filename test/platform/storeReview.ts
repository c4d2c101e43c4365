import type { StoreReview } from '../../src/platform/storeReview/types';
import { mockFunctions } from './mockFunctions';

export const storeReview = mockFunctions<StoreReview>({ request: () => {} });
