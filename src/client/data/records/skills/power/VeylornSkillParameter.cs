namespace Veylorn;

/// <summary>The party's special skill, which grows with the player's power level.</summary>
public sealed class VeylornSkillParameter
{
    [JsonKey("skillflag0_0")] int _low0; [JsonKey("skillflag0_1")] int _high0;
    [JsonKey("skillflag1_0")] int _low1; [JsonKey("skillflag1_1")] int _high1;
    [JsonKey("skillflag2_0")] int _low2; [JsonKey("skillflag2_1")] int _high2;
    [JsonKey("skillflag3_0")] int _low3; [JsonKey("skillflag3_1")] int _high3;
    [JsonKey("skillflag4_0")] int _low4; [JsonKey("skillflag4_1")] int _high4;
    [JsonKey("skillflag5_0")] int _low5; [JsonKey("skillflag5_1")] int _high5;
    [JsonKey("skillflag6_0")] int _low6; [JsonKey("skillflag6_1")] int _high6;
    [JsonKey("skillflag7_0")] int _low7; [JsonKey("skillflag7_1")] int _high7;
    [JsonKey("skillflag8_0")] int _low8; [JsonKey("skillflag8_1")] int _high8;
    [JsonKey("skillflag9_0")] int _low9; [JsonKey("skillflag9_1")] int _high9;

    public int id;
    public string name = "", info = "";
    [JsonKey("skillid0")] public VEYLORN_TYPE skilltype;

    /// <summary>1 is the base damage; 2 and 3 name the <see cref="VeylornSkillLevel"/> of damage and of push-back.</summary>
    public float skillparam0, skillparam1, skillparam2, skillparam3, skillparam4;
    public float skillparam5, skillparam6, skillparam7, skillparam8, skillparam9;

    /// <summary>The power level from which the flag word of the same number applies.</summary>
    public int flag_level0, flag_level1, flag_level2, flag_level3, flag_level4;
    public int flag_level5, flag_level6, flag_level7, flag_level8, flag_level9;

    /// <summary>Effect names; from each effect level on, the next one replaces the one before.</summary>
    public string str0 = "", str1 = "", str2 = "", str3 = "", str4 = "", str5 = "";
    public int effect_level1, effect_level2;

    /// <summary>Seconds from the skill's start to its hit.</summary>
    public float hit_timing;

    public long flag0 => FlagWord.Of(_low0, _high0);
    public long flag1 => FlagWord.Of(_low1, _high1);
    public long flag2 => FlagWord.Of(_low2, _high2);
    public long flag3 => FlagWord.Of(_low3, _high3);
    public long flag4 => FlagWord.Of(_low4, _high4);
    public long flag5 => FlagWord.Of(_low5, _high5);
    public long flag6 => FlagWord.Of(_low6, _high6);
    public long flag7 => FlagWord.Of(_low7, _high7);
    public long flag8 => FlagWord.Of(_low8, _high8);
    public long flag9 => FlagWord.Of(_low9, _high9);
}

public enum VEYLORN_TYPE { NONE, C_ATTACK_ALL, MAX }
