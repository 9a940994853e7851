import type { DocumentTitleOptions } from '@react-navigation/native';

import { __ } from '@/i18n';

import { tabAt } from './tabs';

const APP_NAME = 'Tuvo';

/** Left to itself, the library would show route names in the browser's tab. */
export const documentTitle: DocumentTitleOptions = {
  formatter(options, route) {
    // eslint-disable-next-line no-restricted-globals -- only browsers ask for a title
    if (route?.params && 'isStatic' in route.params) return document.title || APP_NAME;
    const tab = route && tabAt(route.name);
    const title: unknown = tab ? __(tab.label) : options?.title;
    return title && typeof title === 'string' ? `${title} · ${APP_NAME}` : APP_NAME;
  },
};
