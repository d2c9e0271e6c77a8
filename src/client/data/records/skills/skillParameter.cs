namespace Veylorn;

/// <summary>
/// One effect of the game: every ability of characters, weapons, supporters, runes and expansions points
/// to such rows. <see cref="ability"/> decides what the numbers, flags and texts mean.
/// </summary>
public sealed partial class skillParameter
{
    [JsonKey("flag0_0")] int _flagLow;
    [JsonKey("flag0_1")] int _flagHigh;
    [JsonKey("flag1_0")] int _flag1Low;
    [JsonKey("flag1_1")] int _flag1High;

    public int skillid;
    public string name = "", text = "";
    public ABILITY_TYPE ability;
    public float param0, param1, param2, param3, param4, param5, param6, param7, param8, param9;
    public int iParam0, iParam1;

    /// <summary>Skills that belong to this one.</summary>
    public int[]? sub;
    public string str0 = "", str1 = "", str2 = "", str3 = "", str4 = "", str5 = "";

    /// <summary>0 for an ordinary ability; from 1 up the icon of a party ability.</summary>
    public int icon_type;

    public long flag
    {
        get => FlagWord.Of(_flagLow, _flagHigh);
        internal set => (_flagLow, _flagHigh) = ((int)value, (int)(value >> 32));
    }

    public long flag1
    {
        get => FlagWord.Of(_flag1Low, _flag1High);
        internal set => (_flag1Low, _flag1High) = ((int)value, (int)(value >> 32));
    }

    public float GetParam(int number) => number switch
    {
        0 => param0,
        1 => param1,
        2 => param2,
        3 => param3,
        4 => param4,
        5 => param5,
        6 => param6,
        7 => param7,
        8 => param8,
        9 => param9,
        _ => throw new ArgumentOutOfRangeException(nameof(number), number, null),
    };

    public string GetStr(int number) => number switch
    {
        0 => str0,
        1 => str1,
        2 => str2,
        3 => str3,
        4 => str4,
        5 => str5,
        _ => throw new ArgumentOutOfRangeException(nameof(number), number, null),
    };

    /// <summary>The row that applies where several rows of one kind would: the one with the smallest id.</summary>
    public static skillParameter? GetYoungestIdSkillParameter(IEnumerable<skillParameter> skillParameterList) =>
        skillParameterList.MinBy(skill => skill.skillid);
}
