/*
 * Owns the quest rows, the table and the scroll view that the derived lists fill. Initialize must
 * run before CreateRows, which passes the stored managers to each row. Later calls find their row
 * by quest id and do nothing when it is not listed. Setting the empty mark is left to the derived
 * classes.
 */
namespace Veylorn;

/// <summary>What both lists of the new raid do with the rows of their quests.</summary>
public abstract class NewRaidQuestList : Component
{
    [Ui] protected Table _table;
    [Ui] protected ScrollView _scrollView;
    [Ui] protected SceneObject _nullEmpty;

    protected readonly List<QuestContentsItem> _itemList = [];
    protected CardResourceManager _resourceManager;
    MapTextureManager _mapTexManager;
    Action<QuestDigest>? _questCallback, _infoCallback;

    public void Initialize(MapTextureManager mapTexManager, CardResourceManager resourceManager, Action<QuestDigest> questCallback, Action<QuestDigest> infoCallback) =>
        (_mapTexManager, _resourceManager, _questCallback, _infoCallback) = (mapTexManager, resourceManager, questCallback, infoCallback);

    public void SetScroll(QuestDigest quest) => Focus(RowOf(quest.quest_id));
    public void SetArrowActive(QuestDigest quest, bool active) => ForNewSteps(quest, (row, step) => row.SetArrowActive(step, active));
    public void PlayArrowEffect(QuestDigest quest) => ForNewSteps(quest, (row, step) => row.PlayArrowEffect(step));
    public void UpdateResultFinish(QuestDigest quest) => RowOf(quest.quest_id)?.UpdateResultFinish(quest);
    public void SetMissionClearEffect(int questId) => RowOf(questId)?.SetMissionClearEffect();

    public void RemoveQuestItem(int questId)
    {
        if (RowOf(questId) is not { } row)
            return;
        // The row leaves the list before its object is destroyed, so RowOf cannot return a dead
        // row, and the table is laid out last, without it.
        _itemList.Remove(row);
        row.Object.DestroyNow();
        ResetPositions();
    }

    public void ResetPositions()
    {
        // The table goes first, so that the scroll view is reset against the new layout.
        _table.Reposition();
        _scrollView.ResetPosition();
    }

    protected void Focus(Component? row)
    {
        // The row may be missing or already destroyed, and this list itself may not be live; in
        // these cases the scroll position stays.
        if (row && Object.IsLive)
            _scrollView.Focus(row.Object);
    }

    protected void CreateRows(IReadOnlyList<QuestDigest> quests, int difficulty, string group)
    {
        _itemList.Refill(quests, QuestContentsItem.TemplatePath, _table.Object, (row, quest) =>
        {
            // Each row starts with the dummy icon; the real ones are requested together after the
            // rows have been made.
            row.Initialize(Object, quest, _mapTexManager, _resourceManager, _mapTexManager.GetDummyIconTex());
            row.SetCondition(difficulty);
        }, group);
        RequestQuestIcons(quests);
    }

    void RequestQuestIcons(IEnumerable<QuestDigest> quests) =>
        _mapTexManager.AddIconTextures(null, quests.Select(quest => quest.GetIconName(_mapTexManager)), unloadResources: false);

    QuestContentsItem? RowOf(int questId) => _itemList.Find(row => row.QuestId == questId);

    /// <summary>
    /// Visits the steps of a quest that have news. A cleared quest gives the step before its
    /// current one, so current step 3 visits 2, and only while questUpdateClear is set. A treasure
    /// quest gives each index in questUpdateTreasure; other kinds give none.
    /// </summary>
    void ForNewSteps(QuestDigest quest, Action<QuestContentsItem, int> visit)
    {
        var (client, kind) = (DataManager.clientData, quest.GetQuestListType());
        if (RowOf(quest.quest_id) is not { } row)
            return;
        if (kind == QuestDigest.ListType.Clear && client.questUpdateClear)
            visit(row, quest.GetCurrentStep() - 1);
        else if (kind == QuestDigest.ListType.Treasure)
            client.questUpdateTreasure.ForEach(index => visit(row, index));
    }

    protected void OnTouchQuest(QuestDigest quest) => _questCallback?.Invoke(quest);
    protected void OnTouchInfo(QuestDigest quest) => _infoCallback?.Invoke(quest);

    /// <summary>A row must be heard, but this screen opens no missions from it.</summary>
    protected void ShowMissionInfo(int missionId) { }
}
