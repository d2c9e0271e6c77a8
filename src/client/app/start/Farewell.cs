namespace Veylorn;

/// <summary>The game's last moments, in which the screens save what the player has edited.</summary>
public sealed class Farewell
{
    int? _unsaved;

    /// <summary>Asked in each frame from the window's closing on.</summary>
    public bool IsOver()
    {
        if (_unsaved is null)
            Begin();
        return _unsaved == 0;
    }

    void Begin()
    {
        // The tutorial knows what comes next, and begins its step again. A menu counts also while its screen hides it.
        var screens = SequenceManager.IsTutorial() ? [] : World.Top.GetAllBelow<ISavesAtEnd>(inactive: true);
        _unsaved = screens.Count;
        screens.ForEach(screen => screen.SaveAtEnd(() => _unsaved--));
    }
}
