namespace Veylorn;

/// <summary>Today's daily and weekly mission at a glance.</summary>
public sealed class PanelMissionInfo : DialogBase
{
    const int MaxProgress = 335;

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
        var now = DataManager.getServerTime();
        foreach (var (kind, block) in _blocks.Index())
            Fill(block, repMission.Find(mission => (int)mission.type == kind && mission.start_time <= now && now < mission.end_time));
    }

    public void BringIn(Action<bool> callback)
    {
        _callback = callback;
        BringIn();
    }

    protected override void Ok()
    {
        if (_dialogTweener.Direction != TweenDirection.Forward)
            return;
        SoundManager.GetSePlayer().PlaySE("SE_FIX");
        _callback?.Invoke(true);
    }

    protected override bool TakesBackKey => IsOpen();
    protected override void OnBackKey() => Ok();

    static void Fill(Block block, RepeatMissionDigest? mission)
    {
        block._baseSprite.Object.Active = mission is not null;
        if (mission is null)
            return;
        var done = Math.Min(mission.cur_num, mission.max_num);
        block._missionTitle.Text = mission.title;
        block._baseSprite.SpriteName = mission.IsRunning ? "mission_buttonPlate_03" : "mission_buttonPlate_04";
        block._baseSprite.Color = mission.IsReceived ? new(0.5f, 0.5f, 0.5f) : Color.White;
        (block._nullProgressBar.Active, block._nullClearBar.Active) = (!mission.IsReceived, mission.IsReceived);
        (block._successNum.Text, block._progressBar.Width) = ($"達成度：{done}/{mission.max_num}", MaxProgress * done / Math.Max(mission.max_num, 1));
        block._missionReward.Text = mission is { IsReceived: false, reward: { } reward }
            ? $"報酬：{WkitFontColorTag.red}{ItemTreasureBox.GetItemNameByItemDetail(reward)}{WkitFontColorTag.end} x {reward.val}"
            : "";
    }
}
