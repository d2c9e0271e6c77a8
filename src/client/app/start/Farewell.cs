namespace Veylorn;

/// <summary>The game's last moments, in which the screens save what the player has edited.</summary>
public sealed class Farewell
{
    /// <summary>A screen may need a frame or two between an answer and what it sends next.</summary>
    const int QuietFrames = 3;

    int? _quiet;

    /// <summary>Asked in each frame from the window's closing on.</summary>
    public bool IsOver()
    {
        if (_quiet is null)
            SaveScreens();
        _quiet = DataManager.isInitialize && DataManager.accessor.IsCalling ? 0 : _quiet + 1 ?? 0;
        return _quiet >= QuietFrames;
    }

    /// <summary>The tutorial begins its step again. A menu counts also while its screen hides it.</summary>
    static void SaveScreens()
    {
        if (SequenceManager.IsTutorial())
            return;
        foreach (var screen in World.Top.GetAllBelow<ISavesAtEnd>(inactive: true))
            try
            {
                screen.SaveAtEnd();
            }
            catch (Exception e)
            {
                // The others, and the settings, are saved all the same.
                Log.Exception(e);
            }
    }
}
