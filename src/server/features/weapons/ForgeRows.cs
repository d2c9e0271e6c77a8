namespace Veylorn.Server;

/// <summary>What the forge needs to know of a weapon.</summary>
public sealed class ForgedWeaponRow
{
    public int id, type, rank = 1, attackMax, criticalMax, guardMax, runeMax, skill;
}

/// <summary>A card that stands for a weapon, and who may hold that.</summary>
public sealed class EvolutionRow
{
    public int id, evol_dst, material, rank_limit = 1;
    public bool is_not_used_skin;
    public int[] usable = [], req_rarities = [], req_homes = [], req_jobs = [];
}

public sealed class WhetstoneRow
{
    public int id, type;
    public float success_rate;
}

public sealed partial class GameWorld
{
    public Dictionary<int, ForgedWeaponRow> ForgedWeapons => field ??= Rows<ForgedWeaponRow>("weaponlist", "weaponlist").ToDictionary(row => row.id);
    public Dictionary<int, EvolutionRow> Evolutions => field ??= Rows<EvolutionRow>("weaponlist", "evolve").ToDictionary(row => row.id);
    public Dictionary<int, WhetstoneRow> Whetstones => field ??= Rows<WhetstoneRow>("weaponlist", "reinforce").ToDictionary(row => row.id);

    /// <summary>0 for none.</summary>
    public int WeaponSkillOf(OwnedCard card) => ForgedWeapons.GetValueOrDefault(card.weaponid)?.skill ?? 0;
}

public sealed partial class Player
{
    /// <summary>When the last of each weapon card came, by which the box can sort them.</summary>
    public SortedDictionary<int, int> weaponItemTime = [];
}
