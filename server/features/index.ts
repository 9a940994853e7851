import type { Feature } from '../context';
import { outside } from '../outside';
import { accounts } from './accounts';
import { system } from './system';

export const allFeatures: readonly Feature[] = [system, accounts, outside];
