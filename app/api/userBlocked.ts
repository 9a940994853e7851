import { createEmitter } from '@/core/base/createEmitter';

/** Tells the open screens of somebody whom the user has just blocked. */
export const userBlocked = createEmitter<[userId: string]>();
