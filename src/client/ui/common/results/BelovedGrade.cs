namespace Veylorn;

/// <summary>How a rise in affection is celebrated; texts are empty where it has nothing of the kind.</summary>
public readonly record struct BelovedGrade(string Clip, string Effect, string Jingle)
{
    public static BelovedGrade Of(int nowLv, int prevLv)
    {
        if (PassesTop(nowLv, prevLv) || Passes(nowLv, prevLv, 1000))
            return new("Result_Heart_Change_02", "UE_Heart_Level_Up_b", "JINGLE_SHINAIDO_UP_04");
        if (Passes(nowLv, prevLv, 100))
            return new("Result_Heart_Change_01", "UE_Heart_Level_Up_b", "JINGLE_SHINAIDO_UP_03");
        return Passes(nowLv, prevLv, 10) ? new("Result_Heart_Change_01", "UE_Heart_Level_Up_a", "JINGLE_SHINAIDO_UP_02") : new("", "", "");
    }

    /// <summary>Whether one of the levels won is a multiple of the step.</summary>
    public static bool Passes(int nowLv, int prevLv, int step) => Math.Max(0, nowLv) / step > Math.Max(0, prevLv) / step;

    public static bool PassesTop(int nowLv, int prevLv) => prevLv < daCharaFavorLv.MAX_LEVEL && nowLv >= daCharaFavorLv.MAX_LEVEL;
}
