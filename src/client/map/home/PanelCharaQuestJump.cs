/*
 * Builds a sorted and filtered list of the characters' quests and answers its caller with the
 * chosen one, or with null when closed. BringIn restores the saved choices and fills the grid; the
 * filter window's result goes through Adopt, which saves it and builds the list anew. SelectPanel
 * and Close both end in Answer, and a null _callback means that the answer has been given.
 */
using static Veylorn.QuestJumpSelectFilter;

namespace Veylorn;

/// <summary>Lists the quests of characters. It only chooses the destination; the map makes the jump.</summary>
public sealed class PanelCharaQuestJump : DialogBase
{
    /// <param name="_placeEnable">The quest's town has been reached.</param>
    public readonly record struct QuestListData(int _charaId, int _rarity, int _questId, string _charaName, bool _placeEnable);

    public const string PrefNameSort = "QuestJumpSort", PrefNameFilter = "QuestJumpFilter", PrefNameFilterPlace = "QuestJumpFilterHome";

    [Ui] UIEndlessGrid _rootGrid;
    [Ui] SceneObject _nullFilter, _noTargetLabel;
    [Ui] CardResourceManager _texManager;
    SortType _currentSort;
    List<FilterType> _currentFilterList = [];
    List<int> _currentFilterPlaceList = [];
    List<QuestListData> _questDataList = [];
    QuestJumpSelectFilter? _selectFilter;
    Action<QuestDigest?>? _callback;

    /// <param name="callback">Hears once which quest was chosen, if any.</param>
    public void BringIn(Action<QuestDigest?> callback)
    {
        _callback = callback;
        // A saved number outside the enum's range falls back to Rarity_High; filters out of range
        // are dropped instead.
        _currentSort = (SortType)LocalSettings.GetInt(PrefNameSort) is >= 0 and < SortType.Max and var sort ? sort : SortType.Rarity_High;
        _currentFilterList = [.. Load(PrefNameFilter).Select(value => (FilterType)value).Where(value => value is >= 0 and < FilterType.Max)];
        _currentFilterPlaceList = [.. Load(PrefNameFilterPlace)];
        BringIn();
        CreateQuestList();

        // Reads what Adopt writes, a comma before each number: ",3,7" splits into an empty piece,
        // "3" and "7", and Skip(1) drops the first. Pieces that aren't numbers are left out.
        static IEnumerable<int> Load(string key) =>
            LocalSettings.GetText(key).Split(',').Skip(1).Select(piece => int.TryParse(piece, out var value) ? value : (int?)null).OfType<int>();
    }

    public static List<QuestListData> ListQuests(SortType sort, List<FilterType> filters, List<int> homes)
    {
        var rows = new List<QuestListData>();
        foreach (var progress in DataManager.quest.getAllQuest(QuestType.Chara) ?? [])
        {
            // A quest whose area or town can't be found is passed over, after Find has reported
            // it.
            if (progress is null || DataManager.quest.getDigestProgress(progress.id) is not { } quest || Find(quest) is not var (area, town))
                continue;
            if (DataManager.episode.getEpisodeDesc(quest.quest_id) is not { } story)
                DebugUtils.AssertionFailed("クエストの情報が取得できません");
            else if (DataManager.chara.get(story.id) is { } chara && IsFilterContain(quest, chara, filters, homes))
                rows.Add(new(chara.cid, chara.rarity, quest.quest_id, chara.name, town.enable && (area.enable || quest.area_id != V4QuestRouteData.V4LastAreaID)));
        }
        // Negating the rarity puts the highest first in an ascending sort, as -5 comes before -4;
        // equal rarities go by the character's id.
        return sort == SortType.Name
            ? [.. rows.OrderBy(row => row._charaName, StringComparer.CurrentCulture)]
            : [.. rows.OrderBy(row => sort == SortType.Rarity_High ? -row._rarity : row._rarity).ThenBy(row => row._charaId)];
    }

    protected override void Close()
    {
        // Once an answer is given, closing again does nothing and makes no sound.
        if (_callback is null)
            return;
        Sfx.Play("SE_CANCEL");
        Answer(null);
    }

    /// <summary>
    /// While the filter window exists, the back key isn't this panel's to take.
    /// </summary>
    protected override bool TakesBackKey => !_selectFilter;
    protected override void OnBackKey() => Close();

    static (daAreaInfo Area, daPlaceInfo Town)? Find(QuestDigest quest)
    {
        var area = DataManager.map.getAreaInfo(quest.area_id);
        if (area?.getPlace(quest.place_id) is { } town)
            return (area, town);
        DebugUtils.AssertionFailed(area is null ? "エリアの情報が取得できません" : "街の情報が取得できません");
        return null;
    }

    static bool IsFilterContain(QuestDigest quest, charaParameter chara, List<FilterType> filters, List<int> homes)
    {
        // A quest without reward data counts as Type_Arousal, as do boxes 0 and 4; other boxes
        // count as Type_Item.
        var kind = (int?)quest.reward_data?.box is null or 0 or 4 ? FilterType.Type_Arousal : FilterType.Type_Item;
        // One list holds two groups, kinds below Rarity_5 and rarities from there on. A quest must
        // pass both groups and the homes, but within a group one match is enough. Max minus the
        // rarity finds the filter, so rarity 1 is the last value before Max; the rarities must
        // stay at the enum's end, highest first.
        return Accepts(filters.FindAll(value => value < FilterType.Rarity_5), kind)
            && Accepts(filters.FindAll(value => value >= FilterType.Rarity_5), FilterType.Max - chara.rarity) && Accepts(homes, chara.home);

        // A group with nothing chosen lets everything through.
        static bool Accepts<T>(List<T> chosen, T value) => chosen.Count == 0 || chosen.Contains(value);
    }

    void CreateQuestList()
    {
        _questDataList = ListQuests(_currentSort, _currentFilterList, _currentFilterPlaceList);
        _noTargetLabel.Active = _questDataList.Count == 0;
        _rootGrid.Show<QuestJumpItem>(_questDataList.Count, (cell, index) =>
        {
            // Rows are looked up in the field by index, so the list must be replaced together with
            // the grid's count.
            var row = _questDataList[index];
            cell.Initialize(Object, _texManager, _texManager.GetDummyIconTex());
            cell.SetQuestJumpInfo(row._charaId, row._placeEnable, DataManager.quest.getDigestProgress(row._questId)!);
        });
    }

    void OnTapSort()
    {
        if (_selectFilter)
            return;
        Sfx.Play("SE_TOUCH");
        var window = _selectFilter = Resources.Instantiate<QuestJumpSelectFilter>("2D/Prefab/Map/Panel_QuestJumpFilterSelect", _nullFilter)!;
        window.Initialize(Object, _currentFilterList, _currentFilterPlaceList, _currentSort);
        window.BringIn(confirmed =>
        {
            if (confirmed)
                Adopt(window.GetSelectedSort(), [.. window.GetSelectedFilter()], [.. window.GetSelectedHomeFilter()]);
            window.Dismiss(true);
        });
    }

    void Adopt(SortType sort, List<FilterType> filters, List<int> homes)
    {
        // The order counts as well, so the same filters chosen in another order are saved and
        // listed again.
        if (sort == _currentSort && filters.SequenceEqual(_currentFilterList) && homes.SequenceEqual(_currentFilterPlaceList))
            return;
        (_currentSort, _currentFilterList, _currentFilterPlaceList) = (sort, filters, homes);
        LocalSettings.Set(PrefNameSort, (int)sort);
        LocalSettings.Set(PrefNameFilter, string.Concat(filters.Select(value => $",{(int)value}")));
        LocalSettings.Set(PrefNameFilterPlace, string.Concat(homes.Select(home => $",{home}")));
        CreateQuestList();
    }

    void SelectPanel(QuestDigest quest)
    {
        if (_callback is null || Find(quest) is not var (area, town))
            return;
        // A town not yet reached gets a notice and no answer, so the callback stays and the player
        // can choose another quest.
        if (!town.enable)
        {
            SequenceManager.SetErrorWindow(null, "因為未到達該任務的區域\n因此無法遊玩這個任務。\n\n"
                + $"『[c][EA1111]{area.name}{area.GetAreaVersionText()}[/c][-]』的『[c][EA1111]{town.name}[/c][-]』", "OK");
            return;
        }
        Answer(quest);
    }

    /// <summary>
    /// The callback is cleared before it is invoked, so a call back into this panel from there
    /// can't answer a second time.
    /// </summary>
    void Answer(QuestDigest? quest)
    {
        (var callback, _callback) = (_callback, null);
        callback?.Invoke(quest);
    }
}
