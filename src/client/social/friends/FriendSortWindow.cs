/*
 * Lets the player choose sort key, direction and leader, and gives the choice to the caller as one
 * Selected value. Open stores the callback, fills the controls through Show and then brings the
 * window in. Ok and Cancel both go through Decide, which lets only the first answer count. The
 * window itself saves nothing: PanelFriendList stores the choice with SavePlayerPrefs and reads it
 * back with LoadPlayerPrefs, separately for each page type.
 */
using static Veylorn.FriendSortSwitchState;
using static Veylorn.PartyManager;

namespace Veylorn;

/// <summary>Asks for the order of a list of players, and for the leader that each shows.</summary>
public sealed class FriendSortWindow : DialogBase
{
    public readonly record struct Selected(SortType Sort, SortOrder Order, LeaderType Leader)
    {
        public static readonly Selected Default = new(SortType.LastPlayed, SortOrder.Descending, LeaderType.Main);

        public bool IsLeaderNormal => Leader == LeaderType.Main;

        public static Selected LoadPlayerPrefs(SeqFriend.PageType page)
        {
            return new((SortType)Read("Sort", (int)Default.Sort, (int)SortType.Max), (SortOrder)Read("Order", (int)Default.Order, (int)SortOrder.Max),
                (LeaderType)Read("Leader", (int)Default.Leader, (int)LeaderType.Max));

            // A missing key gives -1, and a value outside 0 to limit - 1 falls back to the
            // default. For Leader, where Max is 3, a stored 2 gives Tower and a stored 3 gives
            // Main.
            int Read(string part, int usual, int limit) => LocalSettings.GetInt(Key(page, part), -1) is >= 0 and var stored && stored < limit ? stored : usual;
        }

        public void SavePlayerPrefs(SeqFriend.PageType page)
        {
            LocalSettings.Set(Key(page, "Sort"), (int)Sort);
            LocalSettings.Set(Key(page, "Order"), (int)Order);
            LocalSettings.Set(Key(page, "Leader"), (int)Leader);
        }

        /// <summary>
        /// The page type goes in by name, as in "FriendSort_Manage_SortType", so renaming a
        /// PageType member loses the stored choice.
        /// </summary>
        static string Key(SeqFriend.PageType page, string part) => $"FriendSort_{page}_{part}Type";
    }

    [Ui] PanelSort _commonSort;
    [Ui] FriendSortSwitchState _switchState;
    Action<Selected>? _tapCallback;
    bool _isDecided;

    /// <param name="decided">Not called when the player backs out.</param>
    public static FriendSortWindow Open(SceneObject parent, Selected selection, Action<Selected> decided)
    {
        var window = Create<FriendSortWindow>("2D/Prefab/Friend/FriendSortWindow", parent)!;
        window._tapCallback = decided;
        window.Show(selection);
        window.BringIn();
        return window;
    }

    protected override void Ok()
    {
        if (Decide("SE_FIX"))
            _tapCallback?.Invoke(new(_commonSort.GetSelectedSort(), _commonSort.GetSelectedOrder(), _switchState.SelectedType));
    }

    protected override void Cancel() => Decide("SE_CANCEL");

    protected override bool TakesBackKey => !IsPlayingTween;

    void OnTapDefault()
    {
        Sfx.Play("SE_TOUCH");
        Show(Selected.Default);
    }

    void Show(Selected selection)
    {
        _commonSort.InitializePanel(ListType.FriendList, selection.Sort, selection.Order);
        _switchState.SetSelect(selection.Leader);
    }

    /// <summary>
    /// True for the first answer only, so a second tap during closing neither plays a sound nor
    /// calls back.
    /// </summary>
    bool Decide(string sound)
    {
        if (_isDecided)
            return false;
        Sfx.Play(sound);
        Dismiss(destroy: true);
        return _isDecided = true;
    }
}
