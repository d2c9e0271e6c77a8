namespace Veylorn;

/// <summary>
/// How an amount grows with the power level: each step adds its amount for every level, and more at levels
/// that five or ten divide. Steps 2 to 4 start at their own level, or never where that is 0.
/// </summary>
public sealed class VeylornSkillLevel
{
    public int levelid;
    public string name = "";
    public float add, add_lv5, add_lv10;
    public int add2_level;
    public float add2, add2_lv5, add2_lv10;
    public int add3_level;
    public float add3, add3_lv5, add3_lv10;
    public int add4_level;
    public float add4, add4_lv5, add4_lv10;
}
