namespace Veylorn;

/// <summary>How an enemy comes onto the field.</summary>
public enum ENEMY_ADVENT_TYPE { WALK, FALL, DASH, ANIM, MAX }
