namespace Veylorn;

/// <summary>A first evening belongs to the story; what else the game holds is announced to a newcomer over the days that follow.</summary>
public static class FirstDays
{
    public const string Key = "TutorialEndDay";

    static int Today => ServerProvider.DayOf(DataManager.getServerTime());

    public static void Begin() => LocalSettings.Set(Key, Today);

    /// <summary>Whoever ended the tutorial elsewhere knows it all. The clock may have been ahead then; the days count from the day on which it is right.</summary>
    public static bool IsTooEarly(int day)
    {
        if (LocalSettings.GetInt(Key) > Today)
            Begin();
        return LocalSettings.GetInt(Key) is > 0 and var began && Today < began + day;
    }
}
