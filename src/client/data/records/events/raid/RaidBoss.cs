namespace Veylorn;

/// <summary>A boss that its finder fights together with others, as both raids know it.</summary>
public abstract class RaidBoss
{
    public int boss_id;
    public int discoverer;
    public string discoverer_name = "";
    public BossParam? boss_param;
    public RaidAttacker[]? attacker;
    public string boss_comment = "";
    /// <summary>The player found this boss.</summary>
    public bool own;
    public int combo_num;
    public int anger_preset_mana_num;
    /// <summary>Percent by which the allies' attacks are raised.</summary>
    public int anger_strength;

    public RaidAttacker? GetRaidAttacker(int uid) => attacker?.FirstOrDefault(player => player?.uid == uid);
}
