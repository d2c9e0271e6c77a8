/*
 * Fetches, sorts and shows the players of a page. BringIn and Select set Selection and start
 * CreateList, which empties the grid, refreshes the friend list and lets the subclass Fetch its
 * own players; Show then sorts them and UpdateList fills the grid. A null array means failure and
 * an empty one means nobody, and only the latter brings up the empty message.
 */
using static Veylorn.PartyManager;

namespace Veylorn;

/// <summary>A page that fetches players, and lists them in the order that was last chosen for it.</summary>
public abstract class PanelFriendList : FriendPage
{
    static readonly Dictionary<SortType, Func<FriendInfo?, FriendInfo?, bool, int>> Comparisons = new()
    {
        [SortType.HP] = FriendInfo.CompareHp,
        [SortType.ATK] = FriendInfo.CompareAtk,
        [SortType.Lv] = FriendInfo.CompareLv,
        [SortType.LastPlayed] = FriendInfo.CompareLoginTime,
        [SortType.Job] = FriendInfo.CompareJob,
    };

    [Ui] protected UIEndlessGrid _listGrid;
    [Ui] protected SceneObject _message;
    protected List<FriendInfo> _friendList = [];

    public FriendSortWindow.Selected Selection { get; private set; }

    public int GetListNum() => _friendList.Count;

    public override void BringIn(FriendSwitchHonorInfo.SwitchMode mode)
    {
        // Must come first: it activates the object, without which Show returns at once.
        base.BringIn(mode);
        Selection = FriendSortWindow.Selected.LoadPlayerPrefs(Type);
        CreateList();
    }

    public void Select(FriendSortWindow.Selected selection)
    {
        (Selection = selection).SavePlayerPrefs(Type);
        CreateList();
    }

    /// <summary>Called once the friend list is fresh; answers null when the page's own list can't be had.</summary>
    protected abstract void Fetch(Action<FriendInfo[]?> answer);

    protected virtual void UpdateList(bool keepPosition)
    {
        _message.Active = _friendList.Count == 0;
        _listGrid.Show<FriendListItem>(_friendList.Count, (row, index) => row.SetInfo(this, _friendList[index], Selection.Sort), keepPosition);
    }

    protected void RemoveItem(FriendInfo friend)
    {
        _friendList.Remove(friend);
        UpdateList(keepPosition: true);
    }

    void CreateList()
    {
        // Clears the previous players while the request runs, without the empty message, since
        // null counts as not known.
        Show(null);
        this.Request(answer => DataManager.accessor.getFriendList(answer, infinite: false), result =>
        {
            if (result == DP_RESULT.OK)
                Fetch(Show);
            else
                Show(null);
        });
    }

    void Show(FriendInfo[]? players)
    {
        // An answer can arrive after the page was dismissed; it is then dropped.
        if (!Object.Active)
            return;
        // Highest lasttime first. Both sorts are stable, so players who are equal under the chosen
        // key keep this order, and a key without a comparison leaves it as the result.
        _friendList = [.. (players ?? []).OrderByDescending(static one => one.lasttime)];
        if (Comparisons.TryGetValue(Selection.Sort, out var compare) && Selection.Order is SortOrder.Ascending or SortOrder.Descending)
            _friendList = [.. _friendList.Order(Comparer<FriendInfo>.Create((a, b) => compare(a, b, Selection.Order == SortOrder.Ascending)))];
        UpdateList(keepPosition: false);
        SetHonorInfoMode(HonorInfoMode);
        // A list that could not be had is not known to be empty.
        _message.Active &= players is not null;
    }
}
