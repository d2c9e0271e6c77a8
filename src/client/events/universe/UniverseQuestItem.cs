/*
 * Shows one anomaly quest as a row with its title, cost, difficulty, progress, reward and a line
 * of changing notes. Initialize stores what the row needs and fills it through SetQuestData, which
 * picks treasure cells or progress arrows by the quest's list type. OnFrame then steps through the
 * notes while no scene transition runs. Taps go through Tell, which sends the quest to the owner
 * only if it is playable.
 */
using static Veylorn.QuestHeaderItem;
using ExtraInfo = Veylorn.QuestListItem.ExtraInfo;

namespace Veylorn;

/// <summary>One anomaly of the list. Its owner hears "OnTouchQuest" and "OnTouchInfo".</summary>
public sealed class UniverseQuestItem : Component
{
    /// <summary>
    /// The row has no choice of difficulty, so every query that needs a class is asked with this
    /// one.
    /// </summary>
    const int DummyDiffClass = 1;
    /// <summary>
    /// How long a note stays, in the unit of Time.Delta.
    /// </summary>
    const float StepInterval = 2;

    [Ui] Button _button;
    [Ui] Label _title, _stamina, _enemyLv;
    [Ui] SceneObject _totalWar, _nullQuestReward, _extendArea;
    [Ui] Grid _gridProgressArrow, _gridTreasureItem;
    [Ui] QuestItemsQuestIcon _questIcon;
    [Ui] QuestContentsCondition _extra1Info;
    [Ui] Sprite _spriteTitleBase, _spriteAPTagBase, _spriteAPValBase, _spriteDifficultyTagBase, _spriteDifficultyValBase;

    /// <summary>
    /// Only one of these two lists serves a given quest: treasure quests fill the cells, other
    /// types use the arrows.
    /// </summary>
    readonly List<SpriteProgressArrow> _progressArrowList = [];
    readonly List<TreasureInfoItem> _treasureItemList = [];
    List<ExtraInfo> _extra1InfoList = [];
    SceneObject _owner;
    CardResourceManager _resourceManager;
    Texture? _dummyRewardIcon;
    QuestDigest _questDigest;
    float _extraInfoStepCounter;
    int _extra1InfoStep;

    public int GetQuestId() => _questDigest.quest_id;

    public void Initialize(SceneObject owner, MapTextureManager texManager, CardResourceManager resourceManager, Texture? dummyIcon, QuestDigest questDigest)
    {
        (_owner, _resourceManager, _dummyRewardIcon, _questDigest) = (owner, resourceManager, dummyIcon, questDigest);
        // Must come before SetQuestData, which sets the icon.
        _questIcon.Initialize(texManager);
        SetQuestData(questDigest);
    }

    public void SetColor(ColorType colorType)
    {
        // The order matters, because the position is the index given to GetColor: title 0, stamina
        // value 1, stamina tag 2, difficulty value 3, difficulty tag 4. The note's base shares
        // index 1 with the stamina value.
        foreach (var (i, sprite) in new[] { _spriteTitleBase, _spriteAPValBase, _spriteAPTagBase, _spriteDifficultyValBase, _spriteDifficultyTagBase }.Index())
            sprite.Color = GetColor(colorType, i);
        _extra1Info.SetBaseColor(GetColor(colorType, 1));
    }

    /// <summary>
    /// Tries both lists, as the caller need not know the quest's type; an index outside a list
    /// yields null and is skipped.
    /// </summary>
    public void SetArrowActive(int index, bool active)
    {
        _progressArrowList.ElementAtOrDefault(index)?.SetArrowActive(active);
        _treasureItemList.ElementAtOrDefault(index)?.SetClear(active);
    }

    public void PlayClearEffect(int index)
    {
        _progressArrowList.ElementAtOrDefault(index)?.PlayEffect();
        _treasureItemList.ElementAtOrDefault(index)?.PlayEffect();
    }

    protected override void OnFrame()
    {
        if (SequenceManager.IsTransitionStateNone())
        {
            _extraInfoStepCounter -= Time.Delta;
            if (_extraInfoStepCounter < 0)
                UpdateExtra1Text(_extra1InfoStep + 1);
        }
    }

    /// <summary>
    /// Collects the notes in display order. Conditions that don't apply give null and are filtered
    /// out together with empty texts, so the list may end up empty.
    /// </summary>
    static List<ExtraInfo> CreateExtra1InfoList(QuestDigest quest)
    {
        var reset = QuestContentsItem.GetResetTime(quest);
        string?[] lasting =
        [
            .. DataManager.various.GetQuestEventData(quest.quest_id)?.GetQuestEventParamTxt() ?? [],
            quest.GetFavorUpText(),
            !quest.IsLimitedQuest(DummyDiffClass) ? null : quest.IsEnterableByBattleHome(DummyDiffClass) ? "！戰鬥所屬一致才可出擊！" : "！有出撃條件！",
            quest.IsPowerUpQuest(DummyDiffClass) ? "！有強化隊伍！" : null,
            quest.CheckSpParty() ? "！隊伍固定！" : null,
            quest.isExistFixedHelper ? "！幫手固定！" : null,
            reset > 0 ? FormattableString.Invariant($"毎天「{DataManager.getDateTime(reset):HH:mm}」將重置遊玩次數！") : null,
        ];
        List<ExtraInfo> notes = [.. lasting.Where(text => !text.IsNullOrEmpty()).Select(text => new ExtraInfo(text!))];
        // A medal change of zero adds no note. A bonus of 3 reads "+3", while -3 carries its own
        // sign. The note goes to the front and takes the hunt's end, since UpdateExtra1Text asks
        // whether a note's time still holds.
        if (DataManager.medalHunt.IsEventOpen() && DataManager.medalHunt.GetCurrentMaster() is { } hunt && hunt.GetQuestAddMedal(quest.quest_id) is not 0 and var medals)
            notes.Insert(0, new(medals > 0 ? $"獎牌 +{medals:N0}枚！" : $"獎牌 {medals:N0}枚", hunt.event_end));
        return notes;
    }

    /// <summary>
    /// Stamina below 1 is shown as "-", and the note area is hidden when there are no notes.
    /// </summary>
    void SetQuestData(QuestDigest quest)
    {
        if (quest.GetQuestListType() == QuestDigest.ListType.Treasure)
            SetTreasureTypeQuestData(quest);
        else
            BuildArrows(_progressArrowList, _gridProgressArrow, "SpriteProgressArrow_L", quest.stepMax, quest.stepCurrent);
        if (quest.reward_data is not null)
            QuestRewardItem.Create(_nullQuestReward)?.Initialize(Object, quest.reward_data, quest.type, quest.IsGetReward(DummyDiffClass), _resourceManager, _dummyRewardIcon);
        (_title.Text, _stamina.Text, _enemyLv.Text) = (quest.name, quest.stamina < 1 ? "-" : $"{quest.stamina}", $"{quest.difficulty}");
        _totalWar.Active = daQuest.IsBigFieldBattle(quest, DummyDiffClass);
        _questIcon.SetIcon(quest, DummyDiffClass);
        _extra1InfoList = CreateExtra1InfoList(quest);
        _extendArea.Active = _extra1InfoList.Count > 0;
        UpdateExtra1Text(0);
        // Gives an unplayable row no visible response to a press, in keeping with Tell, which
        // ignores its taps.
        if (!DataManager.quest.isPlayable(quest))
            _button.PressedColor = _button.NormalColor;
    }

    void SetTreasureTypeQuestData(QuestDigest quest)
    {
        // A missing treasure list gives no cells. The index i also asks for the opened state, and
        // SetArrowActive later finds the cell by the same position.
        foreach (var (i, treasure) in (quest.EnesetTreasureList(DummyDiffClass) ?? []).Index())
        {
            var cell = Resources.Instantiate<TreasureInfoItem>(TreasureInfoItem.TemplatePath, _gridTreasureItem.Object)!;
            cell.Object.Name = $"{i:D3}_{nameof(TreasureInfoItem)}";
            cell.Initialize(Object, treasure, quest.IsTreasureOpened(DummyDiffClass, i), _resourceManager, _dummyRewardIcon);
            _treasureItemList.Add(cell);
        }
        _gridTreasureItem.Reposition();
    }

    void UpdateExtra1Text(int step)
    {
        // Reset before the early return, so a row without notes also waits a full interval instead
        // of coming back each frame.
        _extraInfoStepCounter = StepInterval;
        if (_extra1InfoList.Count == 0)
            return;
        // Wraps around: with three notes, step 3 shows note 0 again. The count is known to be
        // above zero here, which the remainder needs.
        var note = _extra1InfoList[_extra1InfoStep = step % _extra1InfoList.Count];
        // A note outside its time still takes its turn, as an empty text.
        _extra1Info.SetText(note.IsPlayableTime(DataManager.getServerTime()) ? note._text : "");
    }

    void OnTapQuest()
    {
        // Stored before the message goes out, so a handler that reads the selection finds this
        // quest.
        DataManager.clientData.selectedQuestDigest = _questDigest;
        Tell("OnTouchQuest");
    }

    void OnTapInfo() => Tell("OnTouchInfo");

    void Tell(string message)
    {
        if (!DataManager.quest.isPlayable(_questDigest))
            return;
        Sfx.Play("SE_TOUCH");
        _owner.Send(message, _questDigest, required: true);
    }
}
