import { accountActions } from '@/core/session';
import { appStore, type TempUser, tempUserActions, useDispatch, useSelector } from '@/core/store';
import { __ } from '@/i18n';

type Answers = Parameters<typeof accountActions.tempUserUpdate>[2];

/** The steps serve a stranger, and a member who is logged in but has yet to give a name. */
export const isMember = () => Boolean(appStore.getState().user?._id);

/** A stranger's answers go to the server step by step; a member's are saved together at the end. */
export async function saveStep(answers: Answers) {
  const { userId = '', token = '' } = appStore.getState().tempUser;
  if (!isMember()) await accountActions.tempUserUpdate(userId, token, answers);
}

/** The answers so far. They outlive their screens, so going back shows them again. */
export function useDraft() {
  const dispatch = useDispatch();
  const draft = useSelector((state) => state.tempUser);
  const change = (fields: TempUser) => void dispatch(tempUserActions.updateTempUser(fields));
  return [draft, change] as const;
}

export const stepOptions = (step: number) => ({
  title: __('onboarding.register.title', { step, of: 4 }),
  alwaysShowTitle: true,
});
