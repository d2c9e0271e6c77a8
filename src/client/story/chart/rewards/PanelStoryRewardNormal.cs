/*
 * Lists the quests that carry lasting story rewards and runs the receipt of one at a time.
 * GetReward asks the server, shows the outcome, slides the row out, rebuilds the list and slides
 * the quest's new row in. While that routine runs, IsEffectPlaying turns away further receipts and
 * jumps and makes OnLate lay out the rows in each frame. A rebuild destroys all rows, so
 * afterwards a row must be found again by its quest id.
 */
using static Veylorn.StoryRewardListItem;

namespace Veylorn;

/// <summary>The list of the chapters' rewards: those that wait come first. One that is taken slides out, and in again among the received.</summary>
public sealed class PanelStoryRewardNormal : Component
{
    /// <summary>UI units a second at most, and the share of the remaining way in a frame.</summary>
    const float FocusSpeed = 2000, FocusShare = 0.2f;

    [Ui] ScrollView _dragPanel;
    [Ui] SceneObject _rows;

    readonly List<StoryRewardListItem> _storyRewardListItem = [];
    PanelStoryRewardWindow _parentPanel;
    Routine? _receipt, _moveItem;

    public bool OffersWays { get; private set; }
    public bool IsEffectPlaying => _receipt is { IsDone: false };
    /// <summary>
    /// An empty list counts as ready, so a wait for it cannot hang.
    /// </summary>
    bool IsListReady => _storyRewardListItem.TrueForAll(static row => row.IsItemReady);

    public void Initialize(PanelStoryRewardWindow frame, bool offersWays) => (_parentPanel, OffersWays) = (frame, offersWays);

    public void BringIn()
    {
        CreateRewardList();
        _dragPanel.ResetPosition();
    }

    public void Dismiss()
    {
        StopFocusOnItem();
        _storyRewardListItem.ForEach(static row => row.SetLockItem(true));
    }

    void CreateRewardList()
    {
        // A missing list, buff or array of quests adds no rows, and ids without a digest are
        // dropped. Sorting by state follows the order of ClearState's values.
        var rewards = from buff in DataManager.storyBuff.GetCurrentBuffList() ?? []
                      from quest in (buff?.quest_id_ary ?? []).Select(DataManager.quest.findDigest).OfType<QuestDigest>()
                      let state = ClearStateOf(quest)
                      orderby state, quest.story, quest.hero
                      select (buff, quest, state);
        _storyRewardListItem.ForEach(static row => row.Object.DestroyNow());
        _storyRewardListItem.Clear();
        foreach (var (buff, quest, state) in rewards)
        {
            var row = StoryFrame.Create<StoryRewardListItem>("StoryRewardListItem", _rows);
            row.Initialize(this, buff, quest, state);
            _storyRewardListItem.Add(row);
        }
        RepositionTable();
    }

    static ClearState ClearStateOf(QuestDigest quest) =>
        !quest.IsV3Finished() ? ClearState.Active : DataManager.storyBuff.ReceivedQuest(quest.quest_id) ? ClearState.Finished : ClearState.Cleared;

    StoryRewardListItem? FindListItem(int questId) => _storyRewardListItem.Find(row => row.GetQuestDigest().quest_id == questId);

    void RepositionTable()
    {
        // A row is placed by its middle: heights of 100 and 60 put the first two at -50 and -130.
        var top = 0f;
        foreach (var row in _storyRewardListItem)
        {
            row.Object.LocalY = top - row.Height / 2;
            top -= row.Height;
        }
        _dragPanel.InvalidateBounds();
    }

    protected override void OnLate()
    {
        // A row whose height changes as it slides moves the rows below it along.
        if (IsEffectPlaying)
            RepositionTable();
    }

    public void RecieveReward(StoryRewardListItem row)
    {
        if (!IsEffectPlaying)
            _receipt = StartRoutine(GetReward(row));
    }

    IEnumerator GetReward(StoryRewardListItem row)
    {
        // Read before anything is rebuilt, because the texts and the search below still need them
        // when the row may be gone.
        var (quest, buff) = (row.GetQuestDigest(), row.BuffText);
        // The count before the request, to tell at the end whether a present has come in.
        var presents = DataManager.user.player!.presentCnt;
        DP_RESULT? result = null;
        MapCommonUtil.Request(answer => DataManager.accessor.GetStoryBuff(answer, quest.quest_id), answer => result = answer);
        // The answer arrives through the callback, and result stays null until then.
        yield return Wait.For(() => result is not null);
        if (result != DP_RESULT.OK)
        {
            // These two codes mean that the reward has been received already. The list is then
            // rebuilt before the message, so that it shows the true state behind it.
            var wasTaken = result is DP_RESULT.ERR_MISSION_ALREADY_COMPLETED or DP_RESULT.ERR_PLAYERBUFF_REWARD_ALREADY;
            if (wasTaken)
                CreateRewardList();
            yield return _parentPanel.ShowErrorDialog(wasTaken ? "達成報酬\n已領取。" : $"發生錯誤\n無法取得達成報酬。\n(Err: {(int)result!})");
            CreateRewardList();
            yield break;
        }
        var text = $"{quest.GetEpisodeStory()}通關\n已接受Veylorn的祝福！";
        yield return _parentPanel.ShowRewardGetDialog(text, buff == "" ? "" : $"[c][FF0000FF]{buff}[/c][-]", quest.hero);
        // The row must still exist to slide out, so the rebuild waits for this.
        yield return row.Dismiss();
        CreateRewardList();
        if (FindListItem(quest.quest_id) is { } received)
        {
            received.SetReady();
            received.BringIn();
            // MoveTo steers by the rows' positions, so it waits until the rows have come to rest.
            yield return Wait.For(() => IsListReady);
            // On to the first reward that still waits, or to the one just received if none does.
            FocusOnItem(_storyRewardListItem.Find(static other => other.State == ClearState.Cleared) ?? received);
        }
        // Both must hold: the present box has grown, and no row is left that is active or waiting.
        if (DataManager.user.player!.presentCnt > presents && _storyRewardListItem.TrueForAll(static other => other.State == ClearState.Finished))
            yield return ShowDailyCompleteDialog();
    }

    /// <summary>A server may send a stone for the last reward; then the present box holds one thing more.</summary>
    IEnumerator ShowDailyCompleteDialog()
    {
        // The stone shown is set here and not read from the present box.
        _parentPanel.ShowGreatRewardGetDialog(new() { type = TreasureKind.stone, val = 1, treasure = TreasureType.Silver, special = true });
        yield return Wait.For(() => _parentPanel.IsGreatEffectEnd);
        _parentPanel.DestroyGreatEffect();
    }

    void FocusOnItem(StoryRewardListItem row)
    {
        StopFocusOnItem();
        // A list that fits into its view has nowhere to scroll.
        if (_dragPanel.ShouldMoveVertically)
            _moveItem = StartRoutine(MoveTo(row));
    }

    public void StopFocusOnItem() => _moveItem?.Stop();

    /// <summary>Until the row lies in the middle, or the list ends.</summary>
    IEnumerator MoveTo(StoryRewardListItem row)
    {
        _dragPanel.StopSpring();
        // The distance from the row to the middle of the view. Less than a unit is near enough,
        // and a press hands the list back to the player.
        while (!_dragPanel.IsPressed && _dragPanel.Panel.Clip.Center.Y - _rows.LocalY - row.Object.LocalY is (< -1 or > 1) and var way)
        {
            // Far away the speed limit rules, close by the share does. At 60 frames a second the
            // limit is about 33, so a way of 600 moves 33 and not 120, while a way of 100 moves
            // 20.
            var limit = FocusSpeed * Time.RealDelta;
            _dragPanel.MoveRelative(new(0, Math.Clamp(way * FocusShare, -limit, limit), 0));
            // The list has met its end, so the row cannot come any nearer to the middle.
            if (_dragPanel.RestrictWithinBounds(instant: true))
                yield break;
            yield return null;
        }
    }

    public void OnClickGo(int areaId, int placeId, int questId)
    {
        if (IsEffectPlaying)
            return;
        Sfx.Play("SE_FIX");
        // The ordinary jump is only for places that GoToEvent has not dealt with.
        if (!PanelMissionBase.GoToEvent(areaId, placeId))
            SequenceManager.GoToPlace(areaId, placeId, questId);
    }
}
