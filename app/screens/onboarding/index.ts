import { registerScreens } from '@/navigation';

import { DemoLogin } from './DemoLogin';

export { SessionFacts } from './SessionFacts';

registerScreens({ Welcome: () => DemoLogin, NewTermsStack: () => DemoLogin });
