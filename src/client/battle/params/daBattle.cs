namespace Veylorn;

/// <summary>
/// One battle from the entry to the result. Many fields carry the names of the entry answer's keys, which fill them.
/// </summary>
public sealed partial class daBattle
{
    // What a drama shows behind its speakers, and the field that looks like it.
    static readonly Dictionary<int, int> s_bgArray = new()
    {
        [16] = 9, [17] = 1, [18] = 1, [19] = 1, [20] = 6, [21] = 4, [22] = 2, [23] = 1, [24] = 12, [25] = 9, [26] = 1,
        [27] = 2, [28] = 2, [29] = 8, [30] = 7, [31] = 6, [32] = 5, [33] = 13, [35] = 13, [36] = 12, [37] = 4, [39] = 3,
    };
    const int DefaultField = 10;

    public int stamina;
    /// <summary>The id of the enemy sets.</summary>
    public int id;
    /// <summary>-1 leaves the choice to the drama.</summary>
    public int bg;
    public int bgm = -1;
    public daDrama? drama;
    /// <summary>One set for each wave.</summary>
    public EnesetList[]? eneset;
    public MopUpTargetData? mopupTarget;
    public daBattleRule? rule;
    public daBattleCondition? condition;

    /// <summary>1 for the large field, which has a scene of its own.</summary>
    public int field_type;

    /// <summary>The entry plays a cut-in that promises luck.</summary>
    public bool isChanceDirection;
    public bool isRecord, isRecExceptDrama, isRecCommentary, isDramaSkip;

    /// <summary>The mode of the coming or last battle.</summary>
    public BattleMode lastMode;
    public int partyIdx;

    // What the result request reports.
    /// <summary>The fewest attempts in which the quest was won.</summary>
    public int tryCount;
    public int waveMax;
    public int raidDamage;
    /// <summary>The enemies that dropped treasure boxes, in the order of the drops.</summary>
    public List<int> treasureOwnerIndex = [];
    public int BattleWave = -1;
    /// <summary>The answer chosen in a drama between the waves, from 1; 0 for none.</summary>
    public int BattleDS;
    /// <summary>1 once the party's special skill was used in this battle.</summary>
    public int UseVeylornSkill;

    /// <summary>What the last battle brought.</summary>
    public daBattleEarning? earning;

    /// <summary>Seconds; -1 for no limit.</summary>
    public int timeLimit => rule is { timelimit: > 0 and var limit } ? limit : -1;

    /// <summary>The field's own music may take the place of the entry's.</summary>
    public bool IsEnableOverrideBgm => bgm is < 2 or 30 or 38 or 50;

    public bool hasDrama() => drama is { isExecutable: true };
    public bool hasOpeningDrama() => drama is { isExecutable: true, opening: not null };
    public bool hasEndingDrama() => drama is { isExecutable: true, ending: not null };
    public bool hasDramaForRecord() => drama is { isExecutableForRecord: true };

    public void start(BattleMode mode)
    {
        lastMode = mode;
        raidDamage = UseVeylornSkill = 0;
        treasureOwnerIndex = [];
    }

    public BattleMode getBattleMode() => lastMode;

    public void setBackgroundByDramaBG(int dramaBg)
    {
        if (bg == -1)
            bg = s_bgArray.GetValueOrDefault(dramaBg, DefaultField);
    }

    public void ClearProgress()
    {
        isChanceDirection = false;
        drama = null;
        eneset = null;
        ClearHelpers();
    }
}
