import type { StoreReview } from '../../src/platform/storeReview/types';
import { recorded } from './recorded';

export const storeReview = recorded<StoreReview>({ request: () => {} });
