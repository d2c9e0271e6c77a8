/*
 * Fills the helper grid, either with a quest's fixed guests or with the filtered and sorted
 * helpers for the battle type. When the lists are stale, OnFrame starts Query, which fetches
 * friends, then helpers, and ends in OpenList or the error window. CreateList sets _activeList,
 * _fixHelperActiveList and _sortType before it calls ShowRows, whose callback reads them to fill
 * the rows. It empties one of the two lists whenever it fills the other, so their lengths can be
 * added.
 */
using static Veylorn.PartyManager;

namespace Veylorn;

// Who is on offer, and in which order.
public sealed partial class PanelHelperSelect
{
    public enum eSortType { Time, Level, Job, Hp, Attack, Max }

    const string SortTypePrefsName = "HelperSortType_v300";
    static readonly string[] SortTexts = ["最後\n遊玩順序", "等級順序", "職業順序", "HP順序", "攻擊力順序"];

    static readonly Dictionary<SortType, (eSortType Shown, Func<FriendInfo?, FriendInfo?, bool, int> Compare)> Sorts = new()
    {
        [SortType.HP] = (eSortType.Hp, FriendInfo.CompareHp),
        [SortType.ATK] = (eSortType.Attack, FriendInfo.CompareAtk),
        [SortType.Lv] = (eSortType.Level, FriendInfo.CompareLv),
        [SortType.LastPlayed] = (eSortType.Time, FriendInfo.CompareLoginTime),
        [SortType.Job] = (eSortType.Job, FriendInfo.CompareJob),
    };

    [Ui] UIEndlessGrid _grid;
    List<FriendInfo> _activeList = [];
    FixedHelperData[] _fixHelperActiveList = [];
    FriendSwitchHonorInfo.SwitchMode _honorInfoMode;
    eSortType _sortType;

    List<HelperInfoItem> Rows => _grid.Object.GetAllBelow<HelperInfoItem>();

    /// <summary>
    /// The list type follows the current battle type, which must therefore be set first.
    /// </summary>
    public static CardQuery SavedQuery => new PartyManager().LoadQuery(HelperSource.Current.ListType);

    /// <summary>
    /// A stored 5 or -1 falls back to Time, which keeps the value a valid index into SortTexts.
    /// </summary>
    static eSortType LoadSortType() => (eSortType)LocalSettings.GetInt(SortTypePrefsName) is >= 0 and < eSortType.Max and var stored ? stored : eSortType.Time;

    public void SetHonorInfoMode(FriendSwitchHonorInfo.SwitchMode mode)
    {
        _honorInfoMode = mode;
        foreach (var row in Rows)
            row.SetHelperHonorInfoMode(mode);
    }

    /// <summary>Builds the list, and keeps the settings for the next time.</summary>
    public void CreateList(CardQuery query)
    {
        var source = HelperSource.Current;
        // Saved before EventAbility is taken out, so the player's filter is back in a battle that
        // allows it.
        new PartyManager().SaveQuery(source.ListType, query);
        if (!_selection.IsEnableEventAbility)
            query = query with { Filters = query.Filters.FindAll(value => value != (int)FilterType.EventAbility) };

        // Where the quest has no array of guests, its single fixed helper is wrapped in one. The
        // query does not touch guests.
        if (_existFixedHelper)
            (_activeList, _fixHelperActiveList) = ([], _selection.Quest!.getHelpersData() is { Length: > 0 } guests ? guests : [_selection.Quest.getFixedHelperData()!]);
        else
        {
            (_activeList, _fixHelperActiveList) = (GetFilterSortList(source.Candidates(_helperSelectEntryTime), query, _selection.DifficultyKind), []);
            _sortType = Sorts.TryGetValue(query.Sort, out var sort) ? sort.Shown : _sortType;
        }
        ShowRows(_activeList.Count + _fixHelperActiveList.Length);
        _nullNone.Active = !_existFixedHelper && _activeList.Count == 0;
        AllowExit(!SequenceManager.IsTutorial());
        _parent.SetSortState(SortTexts[(int)_sortType], query.IsFiltered);
    }

    /// <summary>Teachers come first, then the player's own pair, then friends and students, then all others.</summary>
    public static List<FriendInfo> GetFilterSortList(List<FriendInfo> entries, CardQuery query, int difficultyKind)
    {
        // The filters work on card wrappers; the dictionary leads from a wrapper back to its
        // helper.
        var leaders = entries.ToDictionary(one => new MemberData(one.card, CharacterType.Party));
        List<MemberData> passed = [.. leaders.Keys];
        // Values of one group are alternatives, while groups add up: A and B in one group with C
        // in another keep (A or B) and C. Distinct drops the second copy of a card that matched
        // both A and B.
        for (FilterGroup group = 0; group < FilterGroup.PresentItem; group++)
            if (group is not (FilterGroup.Location or FilterGroup.KizunaAbility) && GetNormalFilterTypeList(group, query.Filters) is { Length: > 0 } values)
                passed = [.. values.SelectMany(value => Passing(passed, value)).Distinct()];
        passed = FilterAbilityCards(FilterHomeCards(passed, query.Homes, query.IsBattleHomeIncluded), query.Abilities, query.IsWeaponAbilityIncluded);

        // This rank comes before the chosen sort: the strongest stranger, rank 3, still stands
        // below the weakest friend, rank 2. With an unknown sort the filtered order stays within a
        // rank, since OrderBy is stable.
        var grouped = passed.Select(leader => leaders[leader]).OrderBy(one => one.isTeacher ? 0 : one.IsOwnHelper ? 1 : one.isFriend || one.isStudent ? 2 : 3);
        return Sorts.TryGetValue(query.Sort, out var sort)
            ? [.. grouped.ThenBy(one => one, Comparer<FriendInfo>.Create((a, b) => sort.Compare(a, b, query.Order == SortOrder.Ascending)))]
            : [.. grouped];

        // A helper without a card passes none of these filters.
        List<MemberData> Passing(List<MemberData> list, FilterType value) => value switch
        {
            FilterType.EventAbility => list.FindAll(leader => leader.cardInfo?.IsEventAbility(difficultyKind, DataManager.clientData.battleType, isSpGuest: false) ?? false),
            // What somebody else's card holds at the moment says little.
            >= FilterType.Weapon_Type0 and <= FilterType.Weapon_Type8 => list.FindAll(leader => leader.cardInfo is { } card && GetCharaWeaponFilter(card.ID) == value),
            _ => FilterCards(list.FindAll(leader => leader.cardInfo is not null), [value]),
        };
    }

    void OpenList()
    {
        _state = eHelperSelectState.SelectHelper;
        _rootObject.Active = true;
        CreateList(SavedQuery);
    }

    void ShowRows(int count) => _grid.Show<HelperInfoItem>(count, (row, index) =>
    {
        if (!row.IsInitialized)
            row.Initialize(Object, leaderTapEnable: !SequenceManager.IsTutorial(), UserListItemRoot.Type.HelperList, _honorInfoMode);
        if (_existFixedHelper)
        {
            row.SetHelperItem(_fixHelperActiveList[index], _selection.DifficultyKind);
            return;
        }
        row.SetHelperItem(_activeList[index], isOffer: false, _selection.DifficultyKind);
        // The attack and HP sorts show the value they sort by; level, job and time show the level.
        row.SetHelperStatus(_sortType switch
        {
            eSortType.Attack => FriendLeaderIcon.ParamType.Attack,
            eSortType.Hp => FriendLeaderIcon.ParamType.Hp,
            _ => FriendLeaderIcon.ParamType.Lv,
        });
    });

    // An answer out of the cache comes inside the call, so the state is set before it.
    void Query()
    {
        var source = HelperSource.Current;
        // The helper request goes out after the friend list has arrived or proved unchanged; a
        // failure of either ends in the error window.
        Ask(eHelperSelectState.UpdateFriendList, answer => source.AskForFriends(answer, false), _ =>
            Ask(eHelperSelectState.UpdateHelperList, source.AskForHelpers, result =>
            {
                // The stores are read again, as the source from before the requests may hold old
                // lists. Successful answers that leave nobody to offer also end in the error
                // window.
                if (HelperSource.Current.Candidates(_helperSelectEntryTime).Count > 0)
                    OpenList();
                else
                    ShowQueryError(result);
            }));
    }

    void Ask(eHelperSelectState waiting, Action<Action<DP_RESULT>> send, Action<DP_RESULT> then)
    {
        _state = waiting;
        SequenceManager.ShowProgressIcon(true);
        send(result =>
        {
            SequenceManager.ShowProgressIcon(false);
            // The panel may be gone when the answer comes; the icon is hidden all the same, but no
            // state is touched. ERR_API_NOT_MODIFIED counts as success, because the stored list
            // still holds.
            if (!IsDestroyed)
                (result is DP_RESULT.OK or DP_RESULT.ERR_API_NOT_MODIFIED ? then : ShowQueryError)(result);
        });
    }

    void ShowQueryError(DP_RESULT result)
    {
        // CheckError keeps OnFrame from asking while the window is open. A retry sets the query
        // state, and the next frame starts Query again.
        _state = eHelperSelectState.CheckError;
        var isTutorial = SequenceManager.IsTutorial();
        var advice = isTutorial ? "請隔一段時間再試一次。" : "請隔一段時間再試一次\n或利用『返回』重新選擇任務。";
        SequenceManager.SetErrorWindow(retry =>
        {
            if (retry)
                _state = HelperSource.Current.Query;
            else
                Leave();
        }, $"[c][D61900]與伺服器通訊失敗[/c][-]\n\n確認電波訊號，仍未改善時\n有可能是伺服器忙碌中。\n{advice}\n(Err:{(int)result})", "重試", isTutorial ? "" : "返回");
    }
}
