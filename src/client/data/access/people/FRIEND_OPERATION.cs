/*
 * Tells four friend operations apart, with values from 0 (ACCEPT) to 3 (REMOVE_OFFER).
 */
namespace Veylorn;

public enum FRIEND_OPERATION { ACCEPT, RELEASE, OFFER, REMOVE_OFFER }
