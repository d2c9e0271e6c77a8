namespace Veylorn;

public static partial class UtilSpeedrun
{
    [Unbuilt("the states of the speedrun event")]
    public static bool IsOpenSpeedrunTown()
    {
        Log.Unbuilt();
        return false;
    }
}
