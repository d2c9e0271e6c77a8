/*
 * Carries a casino race, its runners and its outcome as plain data without any logic. Lanes count
 * from 1, so a lane needs 1 subtracted before it can index an array in lane order. Odds are whole
 * tenths: 25 stands for 2.5.
 */
namespace Veylorn;

/// <summary>One race and its runners.</summary>
public sealed class CasinoRaceTable
{
    public int race_id;
    public string race_name = "";
    public int place_type_id;
    public int bgm_id;
    public int bet_min, bet_max;
    public int race_start, race_end;
    public int servertime;
    public MonstersParameter[]? racers;
}

/// <summary>
/// Numbered from 0 for Worst to 4 for Best, so inserting or reordering names shifts the values.
/// </summary>
public enum MonstersCondition { Worst, Bad, Normal, Good, Best }

public sealed class MonstersParameter
{
    public int cid;
    /// <summary>From 1.</summary>
    public int lane_num;
    public string name = "";
    public MonstersCondition condition;
    public string comment = "";
    /// <summary>In tenths.</summary>
    public int odds;
    public int[]? predictions;
    public float[]? uv_ary;
}

public sealed class PredictionsData
{
    public int id;
    public int name;
    public int prediction;
}

/// <summary>The lanes of the first five, from 1.</summary>
public sealed class CasinoRaceResult
{
    public int r1, r2, r3, r4, r5;
}

public sealed class CasinoRaceResultUserData
{
    public bool user_win;
    public int get_coin;
    public int get_point;
    public int threshold1, threshold2;
}
