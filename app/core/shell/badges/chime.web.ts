import sound from '@/assets/sounds/notification.wav';

/** A browser refuses sound until the person has touched the page. */
export const chime = () => new Audio(String(sound)).play().catch(() => undefined);
