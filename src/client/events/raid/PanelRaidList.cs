/*
 * Builds the rows of quests and bosses under one table and passes their taps to the owner.
 * Initialize creates and names both kinds and only then repositions the table, because the names
 * carry the order. It then looks for a quest with an effect to show and scrolls to it; OnFrame
 * plays the step effect once the transition is over. PanelTown._setQuestEffect is shared: Quests
 * reads it to keep a cleared quest in the list, and OnFrame and SetClearEffect reset it.
 */
namespace Veylorn;

/// <summary>The raid's bosses and quests in one list, ordered by the names of their rows. Its owner hears what they say.</summary>
public sealed class PanelRaidList : Component
{
    /// <summary>
    /// The number leads the row's name, so bosses come first, then quests, then what can be
    /// removed.
    /// </summary>
    enum ListPriority { Raid, Quest, Removable }

    const int RaidArea = 200, Unranked = 9999;
    const float EffectDelay = 0.3f;

    [Ui] Table _tableQuestHeaderItem;
    [Ui] ScrollView _scrollView;

    readonly List<RaidListItem> _itemList = [];
    readonly List<QuestListItem> _questItems = [];
    SceneObject _owner;
    MapTextureManager _mapTexManager;
    bool _hasEffects;

    public bool IsQuestNone => _itemList.Count == 0 && _questItems.Count == 0;
    public IReadOnlyList<RaidListItem> GetRaidList() => _itemList;

    public static string RowName(RaidInfo boss)
    {
        // The last moment still counts as alive, since the time may equal validtime.
        var isAlive = !boss.smashed && DataManager.getServerTime() <= boss.validtime;
        // Own bosses get 1 whatever their state; the others get 5 if alive and untouched, 6 if
        // alive and attacked, 7 if ended and attacked, 8 if ended and untouched. The player's own
        // boss 42, neither raging nor removable, is named 00_01_01_RaidListItem_0000042.
        var status = boss.own ? 1 : (isAlive, boss.IsAttacked()) switch { (true, false) => 5, (true, true) => 6, (false, true) => 7, _ => 8 };
        return RowName(boss.isRemovable() ? ListPriority.Removable : ListPriority.Raid, boss.isAnger() ? 0 : 1, status, boss.boss_id);
    }

    static string RowName(ListPriority priority, int kind, int status, int id) => $"{(int)priority:D2}_{kind:D2}_{status:D2}_RaidListItem_{id:D7}";

    public void Initialize(SceneObject owner, RaidInfo[] bosses, MapTextureManager texManager)
    {
        (_owner, _mapTexManager) = (owner, texManager);
        CreateQuestList();
        CreateList(bosses);
        RepositionTable();
        // Find is used for its calls: it stops at the first row whose SetStepEffect returns true,
        // so one row at most reveals a step. Without one, the first row that takes a clear effect
        // gets the focus.
        var revealing = _questItems.Find(row => row.SetStepEffect());
        revealing?.SetMissionClearEffect();
        _hasEffects = revealing;
        if ((revealing ?? _questItems.Find(row => row.SetMissionClearEffect())) is { } focus)
            _scrollView.Focus(focus.Object);
    }

    protected override void OnFrame()
    {
        if (!_hasEffects || !SequenceManager.IsTransitionStateNone())
            return;
        _questItems.Find(row => row.PlayStepEffect(EffectDelay));
        _hasEffects = PanelTown._setQuestEffect = false;
    }

    void CreateList(RaidInfo[] bosses)
    {
        foreach (var boss in bosses)
        {
            var row = Resources.Instantiate<RaidListItem>(PanelRaid.Folder + "RaidListItem", _tableQuestHeaderItem.Object)!;
            row.Object.Name = RowName(boss);
            row.InitRaidItem(Object, boss);
            _itemList.Add(row);
        }
        if (!DataManager.raid.isRemovable())
            return;
        var removeAll = Resources.Instantiate<RemoveAllItem>(PanelRaid.CoopFolder + "RemoveAllItem", _tableQuestHeaderItem.Object)!;
        // Status 00 puts this row ahead of the removable bosses, whose status is at least 01.
        removeAll.Object.Name = RowName(ListPriority.Removable, 0, 0, 0);
        removeAll.Initialize(Object);
    }

    void CreateQuestList()
    {
        _questItems.Refill(Quests(), QuestListItem.TemplatePath, _tableQuestHeaderItem.Object,
            (row, quest) => row.InitQuestItem(_mapTexManager, Object, DataManager.quest.getDigestProgress(quest.quest_id) ?? quest, 0));
        SetQuestPriorities();
        QuestListItem.RequestIcons(_mapTexManager, _questItems);
    }

    void SetQuestPriorities()
    {
        var rank = 0;
        foreach (var row in _questItems.OrderByDescending(row => row.GetQuestDigest().sort).ThenBy(row => row.GetQuestID()))
        {
            var quest = row.GetQuestDigest();
            // Main quests take 0 and do not use up a rank. Others with a sort of 30, 10 and 0 get
            // 0001, 0002 and 9999.
            var place = quest.type == QuestType.Main ? 0 : quest.sort < 1 ? Unranked : ++rank;
            row.Object.Name = $"{(int)ListPriority.Quest:D2}_{place:D4}_{quest.ListRank():D2}_QuestListItem_{quest.quest_id:D6}";
        }
    }

    void UpdateQuestList() => _questItems.ForEach(row => row.InitQuestItem(_mapTexManager, Object, row.GetQuestDigest(), 0));

    /// <summary>A quest that has just been cleared stays until its effect is over.</summary>
    static List<QuestDigest> Quests()
    {
        var (store, raid) = (DataManager.quest, DataManager.gameinfo.raid!);
        var quests = (DataManager.map.getAreaInfo(RaidArea)?.getPlace(0)?.getQuests() ?? [])
            .Where(quest => raid.isRaidAreaQuest(quest.quest_id) && quest.step != quest.stepMax).ToList();
        // The played quest is considered only while its effect is due, its from and to are below
        // 1, and it belongs to the raid.
        if (store.lastClearedQuestID < 1 || !PanelTown._setQuestEffect || store.lastPlayedQuest is not { from: < 1, to: < 1 } played || !raid.isRaidAreaQuest(played.quest_id))
            return quests;
        // The flags are only raised here, so one that was set earlier is kept.
        SeqMap._showNextChainInfo |= played.type == QuestType.Campaign;
        SeqMap._showNextMainInfo |= played.type == QuestType.Main;
        SeqMap._showNextSideInfo |= played.type == QuestType.Side;
        SeqMap._showNextCoverInfo |= IsCoverStory(played) && !played.is_event && !quests.Exists(IsCoverStory);
        if ((played.isTimeExecutable || played.eneset_treasure is null) && !quests.Exists(quest => quest.quest_id == played.quest_id))
            quests.Add(played);
        return quests;

        static bool IsCoverStory(QuestDigest quest) => quest is { type: QuestType.Event, eneset_treasure: null };
    }

    void RepositionTable()
    {
        _tableQuestHeaderItem.Reposition();
        _scrollView.ResetPosition();
    }

    void SetClearEffect()
    {
        PanelTown._setQuestEffect = false;
        // Updating keeps the rows and their names; the other branch gathers the quests again, and
        // with the flag now off the played one is no longer added.
        if (DataManager.quest.lastPlayedQuest?.eneset_treasure is not null)
            UpdateQuestList();
        else
            CreateQuestList();
        RepositionTable();
    }

    void OnTouchList(RaidInfo boss) => _owner.Send("SelectRaid", boss, required: true);
    void SelectQuest(QuestDigest quest) => _owner.Send(nameof(SelectQuest), quest, required: true);
    void ShowMissionInfo(int missionId) => _owner.Send(nameof(ShowMissionInfo), missionId, required: true);
    void RemoveRaidInfo() => _owner.Send(nameof(RemoveRaidInfo), required: true);
}
