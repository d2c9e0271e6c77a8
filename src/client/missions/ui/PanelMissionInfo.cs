/*
 * Fills one block for each kind of repeat mission and reports the player's confirmation.
 * Initialize looks for today's mission of each kind and hands it to Fill, which hides the block
 * when there is none. BringIn then keeps the callback that Ok answers, and the back key leads to
 * Ok as well; Ok starts no closing itself.
 */
namespace Veylorn;

/// <summary>Today's daily and weekly mission at a glance.</summary>
public sealed class PanelMissionInfo : DialogBase
{
    const int _maxProgressScale = 335;
    const string _baseNormal = "mission_buttonPlate_03", _baseClear = "mission_buttonPlate_04";

    sealed class Block
    {
        public Sprite _baseSprite;
        public Label _missionTitle, _missionReward, _successNum;
        public Widget _progressBar;
        public SceneObject _nullProgressBar, _nullClearBar;
    }

    /// <summary>By <see cref="daMission.RepeatMissionType"/>.</summary>
    [Ui] Block[] _blocks;

    Action<bool>? _callback;

    public void Initialize(List<RepeatMissionDigest> repMission)
    {
        foreach (var (kind, block) in _blocks.Index())
            Fill(block, repMission.Find(mission => (int)mission.type == kind && IsTodaysMission(mission)));
    }

    public void BringIn(Action<bool> callback)
    {
        _callback = callback;
        BringIn();
    }

    protected override void Ok()
    {
        // Nothing is answered while the tween runs backwards, so a press during the closing does
        // not call back again.
        if (_dialogTweener.Direction != TweenDirection.Forward)
            return;
        Sfx.Play("SE_FIX");
        _callback?.Invoke(true);
    }

    protected override bool TakesBackKey => IsOpen();
    protected override void OnBackKey() => Ok();

    /// <summary>
    /// The start belongs to the term and the end does not, so where one mission ends as the next
    /// starts, just one matches.
    /// </summary>
    static bool IsTodaysMission(RepeatMissionDigest mission) => DataManager.getServerTime() is var now && mission.start_time <= now && now < mission.end_time;

    static void SetProgressBar(Block block, int curNum, int maxNum)
    {
        // Multiplying before the whole-number division keeps the precision: 3 of 5 gives 335 * 3 /
        // 5 = 201. Progress beyond the goal is cut, so 7 of 5 shows 5/5, and a goal of 0 divides
        // by 1.
        var done = Math.Min(curNum, maxNum);
        (block._successNum.Text, block._progressBar.Width) = ($"達成度：{done}/{maxNum}", _maxProgressScale * done / Math.Max(maxNum, 1));
    }

    static void Fill(Block block, RepeatMissionDigest? mission)
    {
        block._baseSprite.Object.Active = mission is not null;
        if (mission is null)
            return;
        block._missionTitle.Text = mission.title;
        block._baseSprite.SpriteName = mission.IsRunning ? _baseNormal : _baseClear;
        block._baseSprite.Color = mission.IsReceived ? new(0.5f, 0.5f, 0.5f) : Color.White;
        (block._nullProgressBar.Active, block._nullClearBar.Active) = (!mission.IsReceived, mission.IsReceived);
        SetProgressBar(block, mission.cur_num, mission.max_num);
        block._missionReward.Text = mission is { IsReceived: false, reward: { } reward }
            ? $"報酬：{WkitFontColorTag.red}{ItemTreasureBox.GetItemNameByItemDetail(reward)}{WkitFontColorTag.end} x {reward.val}"
            : "";
    }
}
