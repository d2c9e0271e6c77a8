/*
 * Carries one boss's level, hit points and battle traits. A memberwise clone is a full copy here,
 * since the fields are numbers, flags and immutable strings.
 */
namespace Veylorn;

public sealed class BossParam
{
    public string name = "";
    public int lv;
    public int hp;
    public int hpMax;
    /// <summary>The boss's character id.</summary>
    public int boss_eneid;
    public int strength;
    public bool anger_flg;
    public int bg;
    public int field_type;

    public BossParam DeepCopy() => (BossParam)MemberwiseClone();
}
