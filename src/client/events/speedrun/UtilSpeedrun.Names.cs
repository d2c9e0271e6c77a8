namespace Veylorn;

public static partial class UtilSpeedrun
{
    public const string HeaderIconName = "QI_speedrun02";
}
