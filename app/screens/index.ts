// The overlays are routes too.
import '@/Interface/Composed/register';
import '@/Interface/Overlays/register';

// The features' doors. Each registers its screens, slices and action links.
import './comments';
import './gallery';
import './home';
import './listTest';
import './modals';
import './notices';
import './notifications';
import './onboarding';
import './profile';
import './search';
