// What a start needs of each feature: its slices and listeners, and the screens that may come first.
import '@/Interface/Overlays/register';

import './avatarStudio/start';
import './comments/start';
import './events/start';
import './groupAdmin/start';
import './groups/start';
import './home/start';
import './inviteFlow/start';
import './listTest/start';
import './messages/start';
import './myTime/start';
import './notices/start';
import './onboarding/start';
import './requests/start';
import './unitPage/start';
import './units/start';

import './otherScreens';
