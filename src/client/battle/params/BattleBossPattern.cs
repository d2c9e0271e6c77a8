namespace Veylorn;

/// <summary>A move that a unit may choose: when it may, how likely it is, and its steps.</summary>
public sealed class BattleBossPattern
{
    public const int BOSS_SKILL_NUM = 7;

    BattleBossSkill[] listBattleBossSkill = [];

    public int patternid;
    /// <summary>Percent of HP between which the move is chosen, both ends included.</summary>
    public int hpstart, hpend;
    public int skillid0, skillid1, skillid2, skillid3, skillid4, skillid5, skillid6;
    /// <summary>The move's weight in the draw.</summary>
    public int priority;
    /// <summary>Uses in a battle: 0 for any number, below 0 for never.</summary>
    public int limit;
    /// <summary>Stage flags of which one must be there; 0 asks for none.</summary>
    public int bgf;
    /// <summary>Mana and skill chain between which the move is chosen; both 0 for any.</summary>
    public int mns, mne;
    [JsonKey("chs")] public int chainstart;
    [JsonKey("che")] public int chainend;

    /// <summary>Above 0 it stands in for the unit's own skill cost.</summary>
    [JsonKey("scost")] public int skillcost;
    [JsonKey("sname")] public string skillname = "";
    [JsonKey("stext")] public string skilltext = "";
    [JsonKey("sinfo")] public string skillinfo = "";
    [JsonKey("voice")] public int voiceId;
    /// <summary>Another character whose picture the cut-in shows.</summary>
    [JsonKey("tid")] public int textureId;

    /// <summary>Bits numbered by <see cref="BOSS_PATTERN_FLAG"/>.</summary>
    public int flag;
    /// <summary>How near to the right and to the left end the unit must stand; 0 for anywhere.</summary>
    [JsonKey("posp")] public float positionPlayer;
    [JsonKey("pose")] public float positionEnemy;

    public ReadOnlySpan<BattleBossSkill> getListBattleBossSkill() => listBattleBossSkill;

    /// <summary>Looks the steps up, once for the process.</summary>
    public void makeListBattleBossSkill()
    {
        if (listBattleBossSkill.Length > 0)
            return;
        listBattleBossSkill =
            [.. GetBossSkillIDArray(stackalloc int[BOSS_SKILL_NUM]).ToArray().Select(DataManager.bossparameter.getBosSkill).OfType<BattleBossSkill>()];
    }

    /// <summary>The ids of the slots that are not empty.</summary>
    public Span<int> GetBossSkillIDArray(Span<int> buffer)
    {
        var count = 0;
        foreach (var id in (ReadOnlySpan<int>)[skillid0, skillid1, skillid2, skillid3, skillid4, skillid5, skillid6])
            if (id != 0)
                buffer[count++] = id;
        return buffer[..count];
    }
}
