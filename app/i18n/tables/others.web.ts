export const others = {};

export const fetchers = {
  sv: async () => (await import('./sv')).sv,
  de: async () => (await import('./de')).de,
  da: async () => (await import('./da')).da,
  nb: async () => (await import('./nb')).nb,
};
