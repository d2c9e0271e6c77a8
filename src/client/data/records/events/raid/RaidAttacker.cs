namespace Veylorn;

/// <summary>What one player did to a boss.</summary>
public sealed class RaidAttacker
{
    public int uid;
    public string name = "";
    public long damage;
    public int combo_cnt;

    public RaidAttacker DeepCopy() => (RaidAttacker)MemberwiseClone();
}
