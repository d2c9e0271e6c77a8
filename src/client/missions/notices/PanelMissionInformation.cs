namespace Veylorn;

/// <summary>Shows batches of mission news in its slots, one line after the other. A long batch ends in a sum.</summary>
public sealed class PanelMissionInformation : Component
{
    const float _dispInterval = 0.08f;

    /// <summary>From here on only what is complete or starred gets a line of its own.</summary>
    const int MostLines = 3;

    /// <summary>Stories, presentations and the shops, whose goods begin where the news lies.</summary>
    static readonly string[] BusyScenes =
        ["Event", "Option", "Reward", "MultiReward", "UzuReward", "ComposeResult", "Shop", "DestinyShop", "ExchangeShop", "MedalHuntShop"];

    /// <summary>What most batches take up around their place.</summary>
    const int Side = 185, Above = 31, Below = 163;

    [Ui] MissionInformation[] _missionArray;
    [Ui] SceneObject[] _places;
    [Ui] SceneObject _lines, _aside;

    /// <summary>The game writes only its titles as large as this.</summary>
    const int TitleFont = 60;

    /// <summary>A batch leaves when all its lines have been seen.</summary>
    readonly Queue<(List<MissionDisplayManager.DigestData> Lines, int FullCount)> _buffList = [];
    Routine? _showing;

    /// <summary>
    /// News waits until the cheers over a won battle, the story after it and the look into the story book are through, and until whatever
    /// the player gets has been seen. It begins over no window, nor while an answer, or what a battle has changed on the map, may bring one,
    /// but need not break off for it: it gives way to the words in its middle.
    /// </summary>
    static bool IsWelcome(bool isShowing) => (isShowing || !SequenceManager.GetBlockFlag() && SequenceManager.IsTransitionStateNone())
        && !InterfaceManager.Get() && !BusyScenes.Contains(Scenes.Current) && !Has(World.Top, isShowing ? IsCheer : static part => IsCheer(part) || IsBusy(part));

    static bool Has(SceneObject at, Predicate<Component> kind)
    {
        foreach (var child in at.Children)
        {
            if (!child.IsLive)
                continue;
            foreach (var part in child.Components)
                if (kind(part))
                    return true;
            if (Has(child, kind))
                return true;
        }
        return false;
    }

    static bool IsCheer(Component part) => part switch
    {
        Label label => label.FontSize >= TitleFont,
        PanelNotify notify => notify.IsRunning,
        TowerCutIn cutIn => cutIn.IsPlaying(),
        _ => part is ScreenPresentation or PanelGetItem or ItemTreasureBox,
    };

    static bool IsBusy(Component part) => part switch
    {
        IWindow window => window.IsOpen(),
        SeqMap map => map.IsTouchBlocked,
        PanelQuestResult result => result.IsRunning,
        PanelV4QuestResult result => result.IsExecutingResult,
        _ => false,
    };

    public bool IsMissionAnim => Array.Exists(_missionArray, static slot => slot.IsPlaying);

    /// <param name="fullCount">How many missions advanced, with those that have no line.</param>
    public void DispMissionData(List<MissionDisplayManager.DigestData> list, int fullCount) => _buffList.Enqueue((list, fullCount));

    public void AllHide()
    {
        _buffList.Clear();
        TakeBack();
    }

    protected override void OnFrame()
    {
        if (_buffList.Count == 0)
            return;
        var isShowing = _showing is { IsDone: false };
        if (isShowing && PanelMissionWindow.IsShown)
        {
            // The player looks for themselves, and the lines would lie over the list's first.
            TakeBack();
            _buffList.Dequeue();
        }
        else if (!IsWelcome(isShowing))
        {
            if (isShowing)
                TakeBack();
        }
        else if (!isShowing)
            _showing = StartRoutine(Show());
        else if (_lines.Parent != _aside && Has(World.Top, static part => part is IWindow window && window.IsOpen()))
            _lines.SetParent(_aside);
    }

    void TakeBack()
    {
        _showing?.Stop();
        Array.ForEach(_missionArray, static slot => slot.DispClear());
    }

    /// <summary>It lies where it hides the fewest words.</summary>
    void ChoosePlace()
    {
        var words = World.FindAll<Label>().FindAll(static label => label is { IsLive: true, Text.Length: > 0 });
        _lines.SetParent(_places.MinBy(place => words.Count(label => IsHiddenAt(place, label))));
    }

    static bool IsHiddenAt(SceneObject place, Label label) =>
        place.ToLocal(label.Object.FromLocal(new((label.Min + label.Max) / 2, 0))) is var at && Math.Abs(at.X) < Side && at.Y is > -Below and < Above;

    IEnumerator Show()
    {
        ChoosePlace();
        var (lines, fullCount) = _buffList.Peek();
        var own = lines.TakeWhile(static (line, at) => at < MostLines || line.IsComplete || line.FavoriteFlag).ToList();
        foreach (var line in own)
        {
            while (FreeSlot is null)
                yield return null;
            FreeSlot.SetData(line.Mission.title, line.Mission.cur_num, line.Mission.max_num, line.FavoriteFlag);
            yield return Wait.RealSeconds(_dispInterval);
        }
        if (fullCount > own.Count)
        {
            while (FreeSlot is null)
                yield return null;
            FreeSlot.SetDataEtc(fullCount - own.Count);
        }
        while (IsMissionAnim)
            yield return null;
        _buffList.Dequeue();
    }

    MissionInformation? FreeSlot => Array.Find(_missionArray, static slot => !slot.IsPlaying);
}
