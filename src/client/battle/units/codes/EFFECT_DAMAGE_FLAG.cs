namespace Veylorn;

/// <summary>Bit numbers of how a floating damage number moves and looks.</summary>
public enum EFFECT_DAMAGE_FLAG { ANIM_STRONG2, ANIM_STRONG3, MOVE_WEAK, MOVE_PROTECT, COLOR_PURPLE }
