import { getUserToken, isGuestUser } from '../../state/login';

/** The session that calls on a signed-in shopper's cart carry; a guest's cart is known by its address. */
export const session = () => (isGuestUser() ? undefined : getUserToken());
