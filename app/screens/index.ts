// The overlays are routes too.
import '@/Interface/Composed/register';
import '@/Interface/Overlays/register';

// The features' doors. Each registers its screens, slices and action links.
import './avatarStudio';
import './birthday';
import './comments';
import './events';
import './gallery';
import './groupAdmin';
import './groupInvites';
import './groupJoin';
import './groupPage';
import './groups';
import './home';
import './inviteFlow';
import './listTest';
import './members';
import './messages';
import './modals';
import './myTime';
import './notices';
import './notifications';
import './onboarding';
import './profile';
import './recurrence';
import './requests';
import './search';
import './unitPage';
import './units';
