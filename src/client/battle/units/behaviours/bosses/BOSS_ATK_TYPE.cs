namespace Veylorn;

/// <summary>A dragon's attacks; each bears the name of its clip.</summary>
public enum BOSS_ATK_TYPE
{
    Normal = -1,
    wing_attack01,
    tail_attack01,
    breath_attack_depth01,
    breath_attack_width01,
    howling01,
    earthquake_attack01,
    Max,
}
