import { createContext } from 'react';

/** Closes the full-screen modal from any of its steps, and no screen beside it. */
export const LeaveSteps = createContext(() => {});
