namespace Veylorn;

/// <summary>One step of a move. What numbers, flags and texts mean is up to its kind, <see cref="skillid0"/>.</summary>
public sealed class BattleBossSkill
{
    [JsonKey("skillflag0_0")] int _flagLow;
    [JsonKey("skillflag0_1")] int _flagHigh;
    [JsonKey("skillflag1_0")] int _flag1Low;
    [JsonKey("skillflag1_1")] int _flag1High;

    /// <summary>Names the step's motions, too.</summary>
    public int skillid;
    public int skillid0;
    public float skillparam0, skillparam1, skillparam2, skillparam3, skillparam4, skillparam5, skillparam6, skillparam7, skillparam8, skillparam9;
    public string spmotname = "";
    /// <summary>The motion before the step, and its seconds; none without both.</summary>
    public string chargemotion = "";
    public float charge;
    /// <summary>Factor of the unit's wait after the step.</summary>
    public float atkspeed;
    public int iparam0, iparam1;
    /// <summary>A skill row that works along with the step; below 1 none.</summary>
    public int s_ability;
    public string str0 = "", str1 = "", str2 = "", str3 = "", str4 = "", str5 = "";

    public long skillflag
    {
        get => FlagWord.Of(_flagLow, _flagHigh);
        internal set => (_flagLow, _flagHigh) = ((int)value, (int)(value >> 32));
    }

    public long skillflag1
    {
        get => FlagWord.Of(_flag1Low, _flag1High);
        internal set => (_flag1Low, _flag1High) = ((int)value, (int)(value >> 32));
    }
}
