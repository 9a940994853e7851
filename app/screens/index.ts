// The overlays are routes too.
import '@/Interface/Overlays/register';

// The features' doors. Each registers its screens, slices and action links.
import './gallery';
import './home';
import './modals';
import './onboarding';
