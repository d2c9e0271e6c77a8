namespace Veylorn;

/// <summary>The side on which a unit fights. It decides the hand of the main weapon and which of the mirrored clips it plays.</summary>
public enum eCharaType { PLAYER, ENEMY, ALL, MAX = ALL }
