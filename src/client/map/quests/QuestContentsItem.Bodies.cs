/*
 * Fills the foot of a row according to the quest's list type. UpdateBody switches one body on,
 * lets the matching UpdateData method fill it, and then sets up the reward they share. The arrows
 * and treasure slots made on the way are kept in two lists, which the effect calls address by
 * index. Speedrun marks are filled apart from this, by UpdateSpeedrun at the end of UpdateData.
 */
namespace Veylorn;

// The foot of a row, which differs by the kind of quest: a guest of the story, waves, steps or treasures; and the reward.
public sealed partial class QuestContentsItem
{
    const float InfoX = 176, InfoAloneX = 252;

    /// <summary>By <see cref="QuestDigest.ListType"/>.</summary>
    [Ui] SceneObject[] _nullInfoSwitch;
    [Ui] SceneObject _nullPickup, _spStoryClearIcon, _nullQuestRewardItem;
    [Ui] CachedPicture _spCharaTexture;
    [Ui] Label _labelWave;
    [Ui] Grid _gridProgressArrow, _gridTreasure;

    readonly List<SpriteProgressArrow> _progressArrowList = [];
    readonly List<TreasureInfoItem> _treasureInfoItemList = [];
    QuestRewardItem? _questRewardItem;

    public void SetArrowActive(int index, bool active)
    {
        // An index beyond either list does nothing, so callers need not know which of the two this
        // row uses.
        _progressArrowList.ElementAtOrDefault(index)?.SetArrowActive(active);
        _treasureInfoItemList.ElementAtOrDefault(index)?.SetClear(active);
    }

    public void PlayArrowEffect(int index)
    {
        _progressArrowList.ElementAtOrDefault(index)?.PlayEffect();
        _treasureInfoItemList.ElementAtOrDefault(index)?.PlayEffect();
    }

    void UpdateBody(QuestDigest quest)
    {
        var (kind, reward) = (quest.GetQuestListType(), quest.reward_data);
        // The position in the array is the number of the list type, so the two orders must agree.
        foreach (var (i, body) in _nullInfoSwitch.Index())
            body.Active = i == (int)kind;
        switch (kind)
        {
            case QuestDigest.ListType.Main:
                UpdateDataMain(quest);
                // A story quest has a reward for each difficulty; a missing or shorter list means
                // none, and reward_data is not used instead.
                reward = quest.reward_data_list?.ElementAtOrDefault(_difficultyKind);
                break;
            case QuestDigest.ListType.Wave:
                UpdateDataWave(quest);
                break;
            case QuestDigest.ListType.Clear:
                UpdateDataClear(quest);
                break;
            case QuestDigest.ListType.Treasure:
                UpdateDataTreasure(quest);
                break;
            default:
                // Other kinds skip the reward and leave the info button where it was.
                return;
        }
        // Created once and reused by later updates; if creation gave nothing, the next update
        // tries again.
        _questRewardItem ??= QuestRewardItem.Create(_nullQuestRewardItem);
        _questRewardItem?.Initialize(Object, reward, quest.type, quest.IsGetReward(_difficultyKind), _cardResourceManager, _dummyTexture);
        // A Chara quest keeps the slot even without a reward, so its info button stays at 176 and
        // does not move to 252.
        _nullQuestRewardItem.Active = reward is not null || quest.type == QuestType.Chara;
        _nullInfoButton.LocalX = _nullQuestRewardItem.Active ? InfoX : InfoAloneX;
    }

    /// <summary>Few rows ever need these marks, so they come with the first that does. They tell the AP, which may be free.</summary>
    void UpdateSpeedrun(QuestDigest quest)
    {
        var body = _nullInfoSwitch[(int)QuestDigest.ListType.Speedrun];
        // Having children is the sign that the marks exist, which keeps repeated updates from
        // adding them twice.
        if (body.Children.Count == 0)
            Templates.Create("2D/Prefab/Speedrun/SpeedrunQuestMarks", body);
        // Clears the AP that UpdateData wrote earlier, so this has to run after it.
        _questAp.SetAp(QuestItemAP.Type.Ap, "");
        UtilSpeedrun.SetSpeedrunQuestInfo(quest, Get<SceneObjectBinder>(), _cardResourceManager);
    }

    void UpdateDataMain(QuestDigest quest)
    {
        (_nullPickup.Active, _spStoryClearIcon.Active) = (quest.pickup_character >= 1, quest.IsPickupReward());
        // The picture is requested only for numbers from 1 up; otherwise its parent is hidden and
        // the old picture does not matter.
        if (_nullPickup.Active)
            _spCharaTexture.ShowIcon(_cardResourceManager, quest.pickup_character);
    }

    void UpdateDataWave(QuestDigest quest) => _labelWave.Text = $"{quest.GetCurrentWave()}/{quest.wave_cnt}";
    void UpdateDataClear(QuestDigest quest) => QuestHeaderItem.BuildArrows(_progressArrowList, _gridProgressArrow, "SpriteProgressArrow_L", quest.stepMax, quest.stepCurrent);

    void UpdateDataTreasure(QuestDigest quest)
    {
        // The treasures depend on the difficulty, so each update rebuilds the slots from nothing.
        _treasureInfoItemList.ForEach(slot => slot.Object.DestroyNow());
        _treasureInfoItemList.Clear();
        foreach (var (i, treasure) in (quest.EnesetTreasureList(_difficultyKind) ?? []).Index())
        {
            var slot = Resources.Instantiate<TreasureInfoItem>(TreasureInfoItem.TemplatePath, _gridTreasure.Object)!;
            slot.Object.Name = $"{i:D3}_TreasureInfoItem";
            // A slot's index is also the key to its opened state, so the list's order must be
            // kept.
            slot.Initialize(Object, treasure, quest.IsTreasureOpened(_difficultyKind, i), _cardResourceManager, _dummyTexture);
            _treasureInfoItemList.Add(slot);
        }
        _gridTreasure.Reposition();
    }
}
