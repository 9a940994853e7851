/*
 * Carries out the settings that disturb the whole app: language, theme and logout. Language and
 * logout raise a cover over the screen, and each way out of them has to lower it again or restart
 * the app.
 */
import { confirmDestructive, ConfirmPrompt } from '@/api';
import { AppDefaults } from '@/core/base/AppDefaults';
import { newBuild } from '@/core/base/newBuild';
import { accountActions, restartSafely } from '@/core/session';
import { NativeAlert, ScreenCover, Snackbar } from '@/core/store';
import { __, type Language, Localization } from '@/i18n';
import { sleep } from '@/utils';

// The cover's times in ms: to come up before a logout, and to stay over a redraw.
const BEFORE_LOGOUT = 300;
const AFTER_LANGUAGE = 1000;

/**
 * If the wanted language is in use after the call, the cover stays another second over the redraw.
 * If not, the app restarts where a new build is there, and otherwise an error is shown.
 */
export function setLanguage(language: Language) {
  async function finish() {
    if (Localization.language === language) return setTimeout(ScreenCover.hide, AFTER_LANGUAGE);
    ScreenCover.hide();
    // Its texts could not be had. Another language draws everything anew anyway, as a new page does.
    if (newBuild.isThere()) return restartSafely();
    Snackbar.add({ body: __('errors.unable_to_load'), variant: 'Error' });
  }

  ScreenCover.show();
  return accountActions.setLocale(language).then(finish, ScreenCover.hide);
}

/** The theme is chosen once, when the app starts. */
export function askToSwitchTheme(toDark: boolean) {
  async function restart() {
    AppDefaults.setTheme(toDark ? 'dark' : 'default');
    if (!(await restartSafely())) AppDefaults.setTheme(toDark ? 'default' : 'dark');
  }

  NativeAlert.alert(__('settings.dark_mode.title'), __('settings.dark_mode.confirm'), [
    { text: __('system.cancel'), style: 'cancel' },
    { text: __('settings.dark_mode.reload_app'), onPress: () => void restart() },
  ]);
}

export async function askToLogOut() {
  const isSure = await confirmDestructive({
    title: __('settings.logout.confirm_title'),
    action: __('settings.logout.confirm_action'),
  });
  if (!isSure) return;

  ScreenCover.show();
  await sleep(BEFORE_LOGOUT);
  // The tester flag is read as the logout begins, not after it. A failed logout just lowers the
  // cover.
  await accountActions
    .logout()
    .then(AppDefaults.getIsTester() ? offerToClearTesterFlag : ScreenCover.hide, ScreenCover.hide);
}

/**
 * The cover stays up behind the question, so both answers must lower it.
 */
function offerToClearTesterFlag() {
  function clear() {
    AppDefaults.setIsTester(false);
    ScreenCover.hide();
  }

  ConfirmPrompt({
    title: 'Clear test user flag',
    body: 'The tester flag has been set in your application. Do you want to clear it?',
    actions: [
      { variant: 'Destructive', label: 'Clear', onPress: clear },
      { variant: 'Cancel', label: 'Keep', onPress: ScreenCover.hide },
    ],
  });
}
