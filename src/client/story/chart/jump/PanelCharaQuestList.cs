/*
 * Builds the list of character quests for one version of the game and rebuilds it when the
 * player's filter or order changes. Initialize loads the saved query for that version; CreateList
 * turns it into _activeList, fills the grid and tells the owner whether a filter is on.
 * CreateSortWindow opens the filter window, whose callback, ExecFilterSort, saves a changed query
 * and builds the list again. Touching a quest goes to its place, or first asks the owner to show a
 * dialog.
 */
using static Veylorn.PartyManager;
using static Veylorn.PanelCharaQuestJump;

namespace Veylorn;

/// <summary>The characters' own quests of one part of the game, as the player has filtered and sorted them.</summary>
public sealed class PanelCharaQuestList : Component
{
    /// <summary>
    /// The order counts: Kind adds the value to the first character list type, and PanelQuestJump
    /// casts a button's offset to it.
    /// </summary>
    public enum DispVersion { Ver12, Ver3, Ver4 }

    [Ui] UIEndlessGrid _list;
    [Ui] SceneObject _empty;
    [Ui] CardResourceManager _cardResourceManager;

    PartyManager _partyManager;
    PanelSortFilter? _panelFilter;
    SceneObject _owner;
    DispVersion _dispVersion;
    CardQuery _query;
    QuestListData[] _activeList = [];

    public bool IsDispWindow => _panelFilter;

    ListType Kind => ListType.CharaQuest_1_2 + (int)_dispVersion;

    public void Initialize(SceneObject owner, DispVersion version)
    {
        (_owner, _dispVersion, _partyManager) = (owner, version, new());
        _query = _partyManager.LoadQuery(Kind);
        CreateList();
    }

    void CreateList()
    {
        UpdateActiveList();
        _empty.Active = _activeList.Length == 0;
        // The grid asks for cells by index, and each reads _activeList at that moment, so the
        // array and the count given here must change together.
        _list.Show<QuestJumpItem>(_activeList.Length, (cell, i) =>
        {
            cell.Initialize(Object, _cardResourceManager, _cardResourceManager.GetDummyIconTex());
            var row = _activeList[i];
            cell.SetQuestJumpInfo(row._charaId, row._placeEnable, DataManager.quest.getDigestProgress(row._questId)!);
        });
        _owner.Send(nameof(StoryFrame.SetSortState), _query.IsFiltered);
    }

    void UpdateActiveList() => _activeList = [.. Sorted(Entries(_query), _query)];

    /// <summary>
    /// A quest is left out if its digest, character or town cannot be found. A row is enabled when
    /// its town is; a closed area matters just for V4LastAreaID, so an open town in any other
    /// closed area still counts as enabled.
    /// </summary>
    IEnumerable<QuestListData> Entries(CardQuery query) =>
        from quest in DataManager.quest.getAllQuest(QuestType.Chara).Select(current => DataManager.quest.findDigest(current.id)).OfType<QuestDigest>()
        let chara = DataManager.episode.getEpisodeDesc(quest.quest_id) is { } story ? DataManager.chara.get(story.id) : null
        let area = DataManager.map.getAreaInfo(quest.area_id)
        let town = area?.getPlace(quest.place_id)
        where chara is not null && town is not null && IsOfVersion(chara) && IsFilterContain(query, quest, chara)
        select new QuestListData(chara.cid, chara.rarity, quest.quest_id, chara.name, town.enable && (area.enable || area.areaId != V4QuestRouteData.V4LastAreaID));

    bool IsOfVersion(charaParameter chara) => _dispVersion switch
    {
        DispVersion.Ver12 => chara.isVersion1_2,
        DispVersion.Ver3 => chara.isVersion3,
        _ => chara.isVersion4,
    };

    /// <summary>
    /// Rarity is negated for the falling order instead of reversing the rows, so ties rise by
    /// character id both ways: rarities 5, 4, 5 with ids 30, 10, 20 come out as 20, 30, 10. Sort
    /// types not named here keep the order of the source.
    /// </summary>
    static IEnumerable<QuestListData> Sorted(IEnumerable<QuestListData> rows, CardQuery query) => (query.Sort, query.Order == SortOrder.Ascending) switch
    {
        (SortType.Name, true) => rows.OrderBy(row => row._charaName, StringComparer.Ordinal),
        (SortType.Name, false) => rows.OrderByDescending(row => row._charaName, StringComparer.Ordinal),
        (SortType.Rarity, var isRising) => rows.OrderBy(row => isRising ? row._rarity : -row._rarity).ThenBy(row => row._charaId),
        _ => rows,
    };

    /// <summary>
    /// The groups are joined by and, the ticks within a group by or: a quest must pass kind,
    /// rarity, home and present alike.
    /// </summary>
    static bool IsFilterContain(CardQuery query, QuestDigest quest, charaParameter chara)
    {
        // A quest without reward data, or with a box of None or Max, counts as opening an ability.
        var kind = quest.reward_data is { box: not (TreasureType.None or TreasureType.Max) } ? FilterType.ItemGet : FilterType.AbilityOpen;
        var present = DataManager.headquarters.belovedItem.GetBelovedItemInfoByCharaId(DataManager.chara.getSrcOrOwnCharaId(chara.cid));
        // The rarity filters run downwards from Rarity_5 to Rarity_1, so rarity 3 becomes Rarity_1
        // - 2.
        return Admits(FilterType.AbilityOpen, FilterType.ItemGet, kind) && Admits(FilterType.Rarity_5, FilterType.Rarity_1, FilterType.Rarity_1 - (chara.rarity - 1))
            && (query.Homes.Count == 0 || query.Homes.Contains(chara.home) || query.IsBattleHomeIncluded && query.Homes.Contains(chara.battle_home))
            && (query.Presents.Count == 0 || query.Presents.Contains(present?.item_id ?? -1));

        // A group without any tick admits everybody.
        bool Admits(FilterType first, FilterType last, FilterType own) => query.Filters.Contains((int)own) || !query.Filters.Exists(tick => tick >= (int)first && tick <= (int)last);
    }

    public void CreateSortWindow(SceneObject root)
    {
        if (!_panelFilter)
            _panelFilter = PanelSortFilter.Create(root, ExecFilterSort, null, Kind);
        // Opened with the stored query, so the window starts from the player's last saved choice.
        _panelFilter?.Open(_partyManager.LoadQuery(Kind));
    }

    void ExecFilterSort(bool isDecided)
    {
        // The var pattern always matches and merely names the query; an unchanged choice skips
        // both the saving and the rebuilding.
        if (isDecided && _panelFilter!.GetQuery() is var chosen && IsChanged(chosen))
        {
            // _query must be replaced before CreateList, which filters and sorts by it.
            _partyManager.SaveQuery(Kind, _query = chosen);
            CreateList();
        }
        _panelFilter?.Dismiss(destroy: true);
        _panelFilter = null;
    }

    bool IsChanged(CardQuery chosen) =>
        (chosen.Sort, chosen.Order, chosen.IsBattleHomeIncluded, chosen.IsWeaponAbilityIncluded)
            != (_query.Sort, _query.Order, _query.IsBattleHomeIncluded, _query.IsWeaponAbilityIncluded)
        || FilterListDiffCheck(_query.Filters, chosen.Filters) || FilterListDiffCheck(_query.Homes, chosen.Homes) || FilterListDiffCheck(_query.Presents, chosen.Presents);

    /// <summary>
    /// Order matters too: the ticks 1, 2 and 2, 1 count as a change.
    /// </summary>
    static bool FilterListDiffCheck(List<int> current, List<int> select) => !current.SequenceEqual(select);

    void SelectPanel(QuestDigest quest)
    {
        if (SequenceManager.IsGoFirstVer3Area(quest.area_id))
            _owner.Send(nameof(StoryFrame.ShowFirstVer3ByDigest), quest, required: true);
        else
            SequenceManager.GoToPlace(quest.area_id, quest.place_id, quest.quest_id);
    }
}
