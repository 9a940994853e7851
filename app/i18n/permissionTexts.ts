/** What iOS shows when it asks the person for a permission. */
const permissionTexts = (texts: {
  /**
   * Fills two keys of the result, `NSCalendarsUsageDescription` and
   * `NSCalendarsWriteOnlyAccessUsageDescription`, so the sentence has to be true of both kinds of
   * access. It should speak of adding events, not of reading them.
   */
  calendar: string;
  /**
   * iOS has a single permission for the camera, so this one sentence must name every use of it:
   * taking photos and scanning tickets. iOS ends an app that reaches for the camera without such a
   * text.
   */
  camera: string;
  contacts: string;
  /**
   * Goes only under the "when in use" key, so the sentence must not promise anything that happens
   * while the app is closed.
   */
  location: string;
  motion: string;
  /**
   * Shown for access to the photo library itself, when the person picks pictures that are already
   * there.
   */
  photos: string;
  /**
   * Shown for the narrower permission that only adds pictures to the library. iOS asks for it
   * separately from `photos`, so the two sentences can't be merged.
   */
  savedPhotos: string;
}) => ({
  NSCalendarsUsageDescription: texts.calendar,
  NSCalendarsWriteOnlyAccessUsageDescription: texts.calendar,
  NSCameraUsageDescription: texts.camera,
  NSContactsUsageDescription: texts.contacts,
  NSLocationWhenInUseUsageDescription: texts.location,
  NSMotionUsageDescription: texts.motion,
  NSPhotoLibraryUsageDescription: texts.photos,
  NSPhotoLibraryAddUsageDescription: texts.savedPhotos,
});

/**
 * Seven sentences become eight entries here, because `calendar` is used twice. English stands
 * apart from `translatedPermissions`, so code that goes through the languages there does not meet
 * it. The sentences are shown as they are written: they never pass through `formatMessage`, so a
 * `{name}` in one would appear literally. A field left out in any language is a type error, since
 * the parameter has no optional ones. The German sentences are also checked for informal address,
 * together with the German table.
 */
export const englishPermissions = permissionTexts({
  calendar: 'Tuvo adds the events and help requests that you choose to your calendar.',
  camera: 'Tuvo uses the camera to take photos and to scan tickets.',
  contacts: 'Tuvo shows your contacts, so that you can choose whom to invite.',
  location: 'Tuvo uses your location to find groups and events near you.',
  motion: 'Tuvo notices when you shake the phone.',
  photos: 'Tuvo uses the photos that you choose for profiles, covers and messages.',
  savedPhotos: 'Tuvo saves the pictures that you choose to keep from your chats.',
});

/** The other languages, by code. */
export const translatedPermissions = {
  nb: permissionTexts({
    calendar: 'Tuvo legger arrangementer og forespørsler som du velger, inn i kalenderen din.',
    camera: 'Tuvo bruker kameraet til å ta bilder og skanne billetter.',
    contacts: 'Tuvo viser kontaktene dine, så du kan velge hvem du vil invitere.',
    location: 'Tuvo bruker posisjonen din til å finne grupper og arrangementer i nærheten.',
    motion: 'Tuvo merker det når du rister telefonen.',
    photos: 'Tuvo bruker bildene du velger til profiler, forsider og meldinger.',
    savedPhotos: 'Tuvo lagrer bildene du vil beholde fra samtalene dine.',
  }),
  sv: permissionTexts({
    calendar: 'Tuvo lägger till evenemang och förfrågningar som du väljer i din kalender.',
    camera: 'Tuvo använder kameran för att ta bilder och skanna biljetter.',
    contacts: 'Tuvo visar dina kontakter så att du kan välja vem du vill bjuda in.',
    location: 'Tuvo använder din position för att hitta grupper och evenemang nära dig.',
    motion: 'Tuvo märker när du skakar telefonen.',
    photos: 'Tuvo använder bilderna du väljer till profiler, omslag och meddelanden.',
    savedPhotos: 'Tuvo sparar bilderna du vill behålla från dina chattar.',
  }),
  da: permissionTexts({
    calendar: 'Tuvo føjer de arrangementer og forespørgsler, du vælger, til din kalender.',
    camera: 'Tuvo bruger kameraet til at tage billeder og scanne billetter.',
    contacts: 'Tuvo viser dine kontakter, så du kan vælge, hvem du vil invitere.',
    location: 'Tuvo bruger din placering til at finde grupper og arrangementer i nærheden.',
    motion: 'Tuvo mærker, når du ryster telefonen.',
    photos: 'Tuvo bruger de billeder, du vælger, til profiler, forsider og beskeder.',
    savedPhotos: 'Tuvo gemmer de billeder, du vil beholde fra dine chats.',
  }),
  de: permissionTexts({
    calendar:
      'Tuvo trägt die Veranstaltungen und Anfragen, die Sie auswählen, in Ihren Kalender ein.',
    camera: 'Tuvo nutzt die Kamera, um Fotos aufzunehmen und Tickets zu scannen.',
    contacts: 'Tuvo zeigt Ihre Kontakte, damit Sie auswählen können, wen Sie einladen.',
    location: 'Tuvo nutzt Ihren Standort, um Gruppen und Veranstaltungen in Ihrer Nähe zu finden.',
    motion: 'Tuvo merkt, wenn Sie das Telefon schütteln.',
    photos: 'Tuvo nutzt die Fotos, die Sie für Profile, Titelbilder und Nachrichten auswählen.',
    savedPhotos: 'Tuvo speichert die Bilder, die Sie aus Ihren Chats behalten möchten.',
  }),
};
