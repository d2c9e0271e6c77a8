namespace Veylorn;

[Unbuilt("the weapons in one hand of a battle's unit")]
public sealed class CharaWeaponModel;
