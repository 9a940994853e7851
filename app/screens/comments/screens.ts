/*
 * Registers the EditComment screen with the navigation as soon as it is imported.
 */
import { registerScreens } from '@/navigation';

import { EditComment } from './edit/EditComment';

registerScreens({
  EditComment: () => EditComment,
});
