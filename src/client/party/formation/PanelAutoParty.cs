/*
 * Collects filter choices for forming a party and answers the caller with them, or with null on
 * cancel. BringIn stores the callback, builds the groups on first use and restores the choices
 * last decided; Ok stores the new ones before it answers. The pending callback doubles as the mark
 * that the dialog still waits: Answer clears it, and without it Ok, Cancel and the back key do
 * nothing.
 */
namespace Veylorn;

/// <summary>Asks out of which jobs, rarities and homes a party is to be formed. It opens with the choices that were last decided.</summary>
public sealed class PanelAutoParty : DialogBase
{
    public enum FilterType
    {
        Job1, Job2, Job3, Job4, Job5, Rare5, Rare4, Rare3, Rare2, Rare1, Max,
        /// <summary>
        /// The ends are exclusive: jobs are 0 to 4, rarities 5 to 9, and Max is 10. The ranges do
        /// not overlap, so one list can hold both.
        /// </summary>
        JobBegin = Job1, JobEnd = Rare5, RareBegin = Rare5, RareEnd = Max,
    }

    [Ui] FilterGroupStack _groups;

    FilterGroupView? _homes;
    FilterButtonList _jobs, _rarities, _filterHomeList;

    // What was last decided.
    List<int> _curFilter = [], _curHomeFilter = [];
    bool _curIsBattleHomeIncluded;
    Action<AutoFormFilter?>? _callback;

    public List<int> GetSelectedFilter() => [.. _jobs.GetSelectedIndexList(), .. _rarities.GetSelectedIndexList()];
    public List<int> GetSelectedHome() => _filterHomeList.GetSelectedIndexList();

    /// <param name="callback">Hears once what was chosen; null when the player cancelled.</param>
    public void BringIn(Action<AutoFormFilter?> callback)
    {
        _callback = callback;
        // The groups are built once and kept; the home group is assigned on the way and so tells
        // whether that has happened.
        if (!_homes)
        {
            _jobs = _groups.Add(FilterTexts.Job, (int)FilterType.JobBegin, FilterTexts.Jobs, columns: 5).Buttons;
            _rarities = _groups.Add(FilterTexts.Rarity, (int)FilterType.RareBegin, FilterTexts.Rarities, columns: 5).Buttons;
            _homes = _groups.Add(FilterTexts.Home, daHome.GetIndexNameList(), columns: 4);
            _homes.ShowSwitch(FilterTexts.BattleHome);
            _filterHomeList = _homes.Buttons;
        }
        // Restoring on each opening discards taps that were made before a cancel.
        _jobs.SetButtonEnable(_curFilter);
        _rarities.SetButtonEnable(_curFilter);
        _filterHomeList.SetButtonEnable(_curHomeFilter);
        _homes.IsSwitchedOn = _curIsBattleHomeIncluded;
        BringIn();
        _groups.AdjustWindowSize();
    }

    protected override void Ok()
    {
        if (_callback is null)
            return;
        (_curFilter, _curHomeFilter, _curIsBattleHomeIncluded) = (GetSelectedFilter(), GetSelectedHome(), _homes!.IsSwitchedOn);
        var filter = new AutoFormFilter();
        filter.SetFilters(_curFilter, _curHomeFilter, _curIsBattleHomeIncluded);
        Answer(filter, "SE_FIX");
    }

    protected override void Cancel() => Answer(null, "SE_CANCEL");

    protected override bool TakesBackKey => _callback is not null;

    /// <summary>
    /// Changes the buttons only. The remembered choices change in Ok, so a cancel after this brings
    /// them back.
    /// </summary>
    void OnTapDefault()
    {
        Sfx.Play("SE_TOUCH");
        _jobs.SetResetAll();
        _rarities.SetResetAll();
    }

    void Answer(AutoFormFilter? filter, string sound)
    {
        if (_callback is not { } callback)
            return;
        // Cleared before the call, so a second tap gives no second answer and a callback that
        // opens the dialog again does not lose its new callback.
        _callback = null;
        Sfx.Play(sound);
        Dismiss(destroy: false);
        callback(filter);
    }
}
