/*
 * Builds one QuestHeaderItem for each group of quests and passes effects, filters and scrolling
 * down to them. The initializers differ mainly in how the digests are grouped; Build then replaces
 * the items and makes this object their owner, so that touches come here and are sent on to
 * _owner. All other methods work on _itemList. Build does not lay the items out: SetCondition,
 * SetScroll and RemoveQuestItem do that through Relay.
 */
namespace Veylorn;

/// <summary>The scrolling list of a town's quests. It starts none: its owner hears "OnTouchQuest", "OnTouchInfo" and "ShowMissionInfo".</summary>
public sealed class PanelQuestList : Component
{
    public const string TemplatePath = "2D/Prefab/Map/Ver3/Town/Panel_QuestList";

    [Ui] Table _tableQuestHeaderItem;
    [Ui] ScrollView _scrollView;
    [Ui(Optional = true)] SceneObject? _nullNoMatch;

    readonly List<QuestHeaderItem> _itemList = [];
    SceneObject? _owner;

    /// <summary>
    /// Counts groups, not visible rows, so it stays true when a filter hides them all.
    /// </summary>
    public bool IsExistQuest() => _itemList.Count > 0;

    public void Initialize(SceneObject owner, IReadOnlyList<QuestDigest>? list, MapTextureManager texManager, CardResourceManager resourceManager, Texture? dummyIcon) =>
        Build(owner, QuestGroups.WithChapters(list ?? []), texManager, resourceManager, dummyIcon);

    public void InitializeEventArea(SceneObject owner, EventAreaInfo info, IReadOnlyList<QuestDigest>? list, MapTextureManager texManager, CardResourceManager resourceManager,
        Texture? dummyIcon) => Build(owner, QuestGroups.CreateEventAreaList(info, list ?? []), texManager, resourceManager, dummyIcon);

    public void InitializeV4(SceneObject owner, IReadOnlyList<QuestDigest>? digests, MapTextureManager texManager, CardResourceManager resourceManager, Texture? dummyIcon) =>
        Build(owner, QuestGroups.Of(digests ?? []), texManager, resourceManager, dummyIcon);

    public void InitializeUniverseArea(SceneObject owner, IReadOnlyList<QuestDigest>? questDigests, MapTextureManager texManager, CardResourceManager resourceManager,
        UniverseQuestData.AreaMode areaMode, Texture? dummyIcon)
    {
        // An empty build drops the old items and sets the owner; the single item of this mode is
        // added by hand below.
        Build(owner, [], texManager, resourceManager, dummyIcon);
        // With no quests, or if the item can't be created, the list simply stays empty.
        if (questDigests is not { Count: > 0 } || UniverseQuestHeaderItem.Create(_tableQuestHeaderItem.Object) is not { } item)
            return;
        var isXwr = areaMode == UniverseQuestData.AreaMode.XwrUniverse;
        var group = new QuestHeaderData { type = isXwr ? QuestDigest.HeaderType.XwrUniverseArea : QuestDigest.HeaderType.UniverseArea };
        // The digests are added to the group's own list, so sorting it does not reorder the
        // caller's. The sort comes before Initialize, which receives the finished group.
        group.questDigestList.AddRange(questDigests);
        group.SortQuestDigestDefault();
        item.Object.Name = "000_UniverseQuestHeaderItem";
        item.Initialize(Object, group, texManager, resourceManager, dummyIcon, isXwr);
        _itemList.Add(item);
    }

    public void SetCondition(int difficulty, PanelNormalTown.RefineType refineType, int heroType)
    {
        // A universe item takes no filter and refreshes without the three values.
        foreach (var item in _itemList)
            if (item is UniverseQuestHeaderItem universe)
                universe.SetCondition();
            else
                item.SetCondition(difficulty, refineType, heroType);
        // Shown only when there are groups and the filter has hidden each of them. A list with no
        // groups at all leaves it off, as that is not the filter's doing.
        _nullNoMatch?.Active = IsExistQuest() && !_itemList.Exists(item => item.Object.Active);
        Relay();
    }

    /// <summary>Brings a quest's row into view; for a quest of the story, with the title of its episode and the chapter that follows.</summary>
    public void SetScroll(QuestDigest quest)
    {
        if (!Object.IsLive || _itemList.Count == 0)
            return;
        // Laying out and going back to the start gives the measurement below a known position; the
        // move is relative to it.
        Relay();
        var group = _itemList.Find(item => item.questHeaderData.IsExistQuest(quest.quest_id));
        // For the story the target is the whole group, title included; otherwise it is only the
        // quest's row. Without a target the list stays at its start.
        if (group is not { IsLive: true } || (quest.GetQuestListType() == QuestDigest.ListType.Main ? group.Object : group.FindRow(quest.quest_id)) is not { } target)
            return;
        var (centre, size) = _scrollView.Panel.Clip;
        // A row is given a third of the view as room above it, while a group goes right to the top
        // edge.
        var top = Bounds.Of(target, _scrollView.Object).Max.Y + (target == group.Object ? 0 : size.Y / 3);
        // With the clip's centre at 0 and its height 600, a row whose top is at -500 gives top =
        // -500 + 200 = -300 and a move of 300 + 300 = 600. A row at 200 would give -100, which
        // becomes 0, so the list never moves backwards past its start.
        _scrollView.MoveRelative(new(0, Math.Max(centre.Y + size.Y / 2 - top, 0), 0));
        // Near the end of the list the move can go too far, and this pulls the content back.
        _scrollView.RestrictWithinBounds(instant: true);
    }

    public void RemoveQuestItem(int questId)
    {
        if (_itemList.Find(item => item.questHeaderData.IsExistQuest(questId)) is not { } group)
            return;
        // The last row takes its group with it, so that no title remains without quests.
        if (group.itemList.Count < 2)
        {
            // Taken from the list as well as destroyed, so that later loops do not meet a dead
            // item.
            _itemList.Remove(group);
            group.Object.DestroyNow();
        }
        else if (group.GetQuestContentsItem(questId) is { } row)
        {
            group.itemList.Remove(row);
            row.Object.DestroyNow();
            // The group's base must fit the remaining rows before Relay places the groups anew.
            group.UpdateContentsBaseHeight();
        }
        Relay();
    }

    public void SetMissionClearEffect(int questId) => _itemList.ForEach(item => item.SetMissionClearEffect(questId));
    public void SetTween(int questId) => _itemList.ForEach(item => item.SetTween(questId));
    public void PlayTween(int questId) => _itemList.ForEach(item => item.PlayTween(questId));

    public void SetArrowActive(QuestDigest quest, bool active) =>
        ForNewSteps(quest, (item, chapter) => item.SetArrowActive(chapter, active), (item, step) => item.SetContentsArrowActive(quest, step, active));

    public void PlayArrowEffect(QuestDigest quest) =>
        ForNewSteps(quest, (item, chapter) => item.PlayArrowEffect(chapter), (item, step) => item.PlayContentsArrowEffect(quest, step));

    /// <summary>Visits what the last battle has won: a chapter on its episode's title, or steps and treasures on the quest's row.</summary>
    void ForNewSteps(QuestDigest quest, Action<QuestHeaderItem, int> onTitle, Action<QuestHeaderItem, int> onRow)
    {
        var client = DataManager.clientData;
        foreach (var item in _itemList)
            switch (quest.GetQuestListType())
            {
                case QuestDigest.ListType.Main when client.questUpdateMain && item.questHeaderData.IsEpisodeOf(quest):
                    // Chapters count from 1 and arrows from 0, so winning chapter 3 visits index
                    // 2. The same shift applies to steps below, while treasure indices are used as
                    // they come.
                    onTitle(item, quest.chapter - 1);
                    break;
                case QuestDigest.ListType.Clear when client.questUpdateClear:
                    onRow(item, quest.GetCurrentStep() - 1);
                    break;
                case QuestDigest.ListType.Treasure:
                    client.questUpdateTreasure.ForEach(index => onRow(item, index));
                    break;
            }
    }

    void Build(SceneObject owner, List<QuestHeaderData> groups, MapTextureManager texManager, CardResourceManager resourceManager, Texture? dummyIcon)
    {
        _owner = owner;
        // Destroyed at once, not merely dropped from the list, so the next layout does not include
        // the old items.
        _itemList.ForEach(item => item.Object.DestroyNow());
        _itemList.Clear();
        foreach (var (i, group) in groups.Index())
        {
            _itemList.Add(QuestHeaderItem.Create(_tableQuestHeaderItem.Object)!);
            // Three digits with leading zeros make the order by name equal the order of the
            // groups, up to 999.
            _itemList[i].Object.Name = $"{i:D3}_QuestHeaderItem";
            _itemList[i].Initialize(Object, group, texManager, resourceManager, dummyIcon, QuestHeaderItem.ContentType.Default);
        }
    }

    void Relay()
    {
        // The table moves the items first, so that the scroll view is reset against their new
        // places.
        _tableQuestHeaderItem.Reposition();
        _scrollView.ResetPosition();
    }

    void OnTouchQuest(QuestDigest quest) => _owner?.Send(nameof(OnTouchQuest), quest, required: true);
    void OnTouchInfo(QuestDigest quest) => _owner?.Send(nameof(OnTouchInfo), quest, required: true);
    void ShowMissionInfo(int missionId) => _owner?.Send(nameof(ShowMissionInfo), missionId, required: true);
}
