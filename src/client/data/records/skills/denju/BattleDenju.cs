namespace Veylorn;

/// <summary>The skill that a character teaches to those it supports.</summary>
public sealed class BattleDenju
{
    public const int DENJU_BOSS_PATTERN_NUM = 10;

    /// <summary>The teaching character.</summary>
    [JsonKey("denju_id")] public int denjuId;

    /// <summary>The boss patterns that make up the skill; 0 for an unused place.</summary>
    [JsonKey("patternid0")] public int pattern0;
    [JsonKey("patternid1")] public int pattern1;
    [JsonKey("patternid2")] public int pattern2;
    [JsonKey("patternid3")] public int pattern3;
    [JsonKey("patternid4")] public int pattern4;
    [JsonKey("patternid5")] public int pattern5;
    [JsonKey("patternid6")] public int pattern6;
    [JsonKey("patternid7")] public int pattern7;
    [JsonKey("patternid8")] public int pattern8;
    [JsonKey("patternid9")] public int pattern9;

    /// <summary>Mana cost.</summary>
    [JsonKey("scost")] public int skillcost;
    [JsonKey("sname")] public string skillname = "";
    [JsonKey("stext")] public string skilltext = "";
    [JsonKey("sinfo")] public string skillinfo = "";

    /// <summary>The user shows the teacher's weapon while the skill runs.</summary>
    public bool weaponChange = true;

    /// <summary>Level label without its prefix: a number or MAX.</summary>
    public string lv = "";

    BattleBossPattern[]? _patternList;

    /// <summary>Looks the patterns up, once in the row's life.</summary>
    public void MakePatternList()
    {
        if (_patternList is not null)
            return;
        int[] ids = [pattern0, pattern1, pattern2, pattern3, pattern4, pattern5, pattern6, pattern7, pattern8, pattern9];
        _patternList = [.. ids.Where(id => id != 0).Select(DataManager.bossparameter.getBossPattern).OfType<BattleBossPattern>()];
        foreach (var pattern in _patternList)
            pattern.makeListBattleBossSkill();
    }

    /// <summary>Empty until <see cref="MakePatternList"/> ran.</summary>
    public ReadOnlySpan<BattleBossPattern> getPatternList() => _patternList;
}
