namespace Veylorn;

public static partial class UtilSpeedrun
{
    public const string HeaderIconName = "QI_speedrun02", SpeedrunQuestIconName = "QI_speedrun02";

    public const string BGM_SPEEDRUN = "BGM_FIELD_ARENA";
}
