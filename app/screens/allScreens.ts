// All screens but the welcome screen and Home, which a start brings along.
import '@/Interface/Composed/register';

import './avatarStudio/screens';
import './birthday/screens';
import './comments/screens';
import './events/screens';
import './gallery/screens';
import './groupAdmin/screens';
import './groupInvites/screens';
import './groupJoin/screens';
import './groupPage/screens';
import './groups/screens';
import './inviteFlow/screens';
import './listTest/screens';
import './members/screens';
import './messages/screens';
import './modals/screens';
import './myTime/screens';
import './notices/screens';
import './notifications/screens';
import './onboarding/screens';
import './profile/screens';
import './recurrence/screens';
import './requests/screens';
import './search/screens';
import './unitPage/screens';
import './units/screens';
