/** Only Android frames the app. */
export const RoundedCorners = () => null;
