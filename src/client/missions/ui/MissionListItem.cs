/*
 * Fills one mission row and answers its taps. SetMission serves new and reused rows alike: it
 * stores the mission with the state that the list worked out, and derives the reward, the strip,
 * the time limit and the star from them. A tap claims a cleared mission through the parent list
 * and otherwise opens or closes the strip, whose Go button leads to the first playable quest.
 * OnFrame watches the shown limit and asks the list for a rebuild once it has passed. Create hands
 * over the parent and the resource manager on which the rest relies.
 */
namespace Veylorn;

/// <summary>A mission in the list. A tap takes its reward, or opens a strip that tells where to play it.</summary>
public sealed partial class MissionListItem : Component
{
    public enum ClearState { Active, Cleared, Finished, Locked }

    /// <summary>What the line in the row's corner tells.</summary>
    enum ChallengeState { ChallengeLimit, GetRewardLimit, Current, Locked, Max }

    sealed record QuestPlace(int World, int Area, int Place, int Quest);

    const int MaxProgressSize = 335, NormalDetailWindowSize = 75, MinDetailWindowSize = 85;
    static readonly Color LightGray = new(0.78f, 0.78f, 0.78f);

    [Ui] Button _btnItem, _btnGo, _favoriteButton;
    [Ui] Label _title, _subId, _progressLabel, _clearItemName, _txtState, _detail;
    [Ui] MissionItemIcon _missionIcon;
    [Ui] CommonItemIconExtend _rewardItemIcon;
    [Ui] SceneObject _nullInfoIcon, _nullProgressBar, _nullClearMsg, _completeLogo;
    [Ui] Widget _progressBar, _detailWindow;
    [Ui] RoyalPlanVipBadge _vipBadge;

    PanelMissionBase _parentPanel;
    CardResourceManager _resourceManager;
    ClearState _clearState;
    /// <summary>
    /// Null when none of the mission's quests can be played now; the Go button is then disabled.
    /// </summary>
    QuestPlace? _goTarget;

    /// <summary>When the time limit that the row shows runs out; 0 without one.</summary>
    int _endTime;

    public MissionEntry Mission { get; private set; }

    public int MissionId => Mission.id;
    public bool IsReceivable => _clearState == ClearState.Cleared;

    static MissionFavorite Favorites => DataManager.missionlist._favorite;

    /// <summary>
    /// Gives null when the prefab yields no row; the assignments are then skipped, and the list
    /// stops making rows.
    /// </summary>
    public static MissionListItem? Create(SceneObject table, PanelMissionBase parent, CardResourceManager manager)
    {
        var row = Resources.Instantiate<MissionListItem>("2D/Prefab/Map/Ver3/Mission/MissionItem", table);
        row?._parentPanel = parent;
        row?._resourceManager = manager;
        return row;
    }

    public void SetMission(MissionEntry mission, ClearState state)
    {
        if (mission is MissionDigest { type: daMission.MissionType.HonorMission, IsRunning: false, IsCleared: false })
            DebugUtils.LogError($"ミッションのステータスが異常:status={mission.status}");
        (Mission, _clearState, Object.Name) = (mission, state, $"MissionItem_{mission.id:D6}");
        // A reused row may still be hidden, shrunk or open from its last mission, so its motion is
        // reset before anything is filled in. The list calls SetReady only after this, or the
        // reset would undo it.
        ResetMotion();
        var isDone = state is ClearState.Cleared or ClearState.Finished;
        (_title.Text, _subId.Text) = (mission.title, mission.sub_id);
        _btnItem.NormalSprite = isDone ? "mission_buttonPlate_04" : "mission_buttonPlate_03";
        _btnItem.DisabledColor = LightGray;
        // Enabled for the colour update, whatever the last mission left behind; the state that the
        // row really needs is set just after.
        _btnItem.IsEnabled = true;
        _btnItem.UpdateColor();
        _btnItem.IsEnabled = state is ClearState.Active or ClearState.Cleared;
        _missionIcon.Set(mission, isDone);
        _nullInfoIcon.Active = state == ClearState.Active && mission.help != "";
        (_nullProgressBar.Active, _nullClearMsg.Active, _completeLogo.Active) = (!isDone, isDone, state == ClearState.Finished);
        _progressLabel.Text = $"達成度：{mission.cur_num}/{mission.max_num}";
        // The first test also catches a max_num of 0, so nothing is divided by zero. 3 of 8 gives
        // 0.375 * 335 = 125.6, cut to 125.
        _progressBar.Width = mission.cur_num >= mission.max_num ? MaxProgressSize : (int)((float)mission.cur_num / mission.max_num * MaxProgressSize);
        var isVip = mission is RepeatMissionDigest { is_vip: true };
        _vipBadge.SetEnable(isVip);
        _vipBadge.SetAnimation(isVip && state != ClearState.Finished);
        ShowReward();
        ShowLimit();
        ShowStar();
    }

    void ShowReward()
    {
        _rewardItemIcon.Object.Active = Mission.reward is not null;
        // A mission without a reward still gets its strip, as that can name quests.
        if (Mission.reward is not { } reward)
        {
            _clearItemName.Text = "";
            SetDetail("");
            return;
        }
        _rewardItemIcon.Initialize(reward, cleared: false, _resourceManager, _resourceManager.GetDummyIconTex());
        var name = ItemTreasureBox.GetItemNameByItemDetail(reward);
        if (reward.type == TreasureKind.chara_rf && DataManager.chara.getReinforce(reward.id) is { } material)
            name += $"（{ItemTreasureBox._jobTypeName[(int)material.jobtype]}）";
        // Phrases and plates show their name alone; other rewards add the amount, such as " x 5".
        var count = reward.type is TreasureKind.honor_phrase or TreasureKind.honor_plate ? "" : $" x {reward.val}";
        _clearItemName.Text = name + count;
        SetDetail($"報酬：{WkitFontColorTag.red}{name}{WkitFontColorTag.end}{count}");
    }

    void SetDetail(string rewardLine)
    {
        // A quest whose digest, area or place isn't found drops out here, so the strip can name
        // fewer quests than the mission holds.
        var places = ((Mission as MissionDigest)?.quest_id ?? []).Select(PlaceOf).OfType<(QuestDigest Quest, daAreaInfo Area, daPlaceInfo Place)>().ToList();
        // Evaluated lazily, so the checks end at the first playable quest. The text below names
        // the others too.
        var open = places.Where(static at => !at.Area.isCapped() && at.Place.enable && DataManager.quest.isPlayable(at.Quest));
        _goTarget = open.Select(static at => new QuestPlace(at.Area.worldId, at.Quest.area_id, at.Place.placeId, at.Quest.quest_id)).FirstOrDefault();
        // The label is five characters wide, and later lines begin with as many full-width spaces,
        // so that the quest names stand in one column.
        var lines = places.Select(static (at, line) => (line == 0 ? "目標任務：" : new string('　', 5)) + at.Quest.name + "\n");
        _detail.Text = string.Concat(lines) + rewardLine;
        (_btnGo.Object.Active, _btnGo.IsEnabled) = (places.Count > 0, _goTarget is not null);
        // The label's height is read only after its text is set. A label of 30 gives 70, which is
        // raised to 85; one of 60 gives 100. Without quests the strip has its fixed height.
        _detailWindow.Height = places.Count == 0 ? NormalDetailWindowSize : Math.Max(_detail.Height + 40, MinDetailWindowSize);
        _detail.Object.LocalY = _btnGo.Object.LocalY = -_detailWindow.Height / 2f - 4;
    }

    /// <summary>A quest on a route is found at the place where the route begins.</summary>
    static (QuestDigest, daAreaInfo, daPlaceInfo)? PlaceOf(int questId) =>
        DataManager.quest.findDigest(questId) is { area_id: > 0 } quest && DataManager.map.getAreaInfo(quest.area_id) is { } area
            && (area.getPlace(quest.place_id) ?? area.getPlace(quest.from)) is { } place ? (quest, area, place) : null;

    void ShowLimit()
    {
        // The first arm that fits wins: a finished mission or one without an end has no limit. A
        // cleared repeat mission has its own limit for the reward, while other cleared ones get
        // the grace period on top of their end.
        _endTime = (Mission, _clearState) switch
        {
            (_, ClearState.Finished) or ({ end_time: < 1 }, _) => 0,
            (RepeatMissionDigest repeat, ClearState.Cleared) => repeat.limit_time,
            (_, ClearState.Cleared) => Mission.end_time + DataManager.config.mission_grace_period,
            _ => Mission.end_time,
        };
        var now = DataManager.getServerTime();
        _txtState.Text = GetChallengeState() switch
        {
            ChallengeState.ChallengeLimit => "挑戰期限　" + DataManager.getDiffTime(_endTime, true, true),
            ChallengeState.GetRewardLimit => "領取期限　" + DataManager.getDiffTime(_endTime, true, true),
            // The first steps stay listed after their end, which then is no news.
            ChallengeState.Current when _endTime > now => "挑戰中　" + DataManager.getDiffTime(_endTime, true, true),
            ChallengeState.Current => "挑戰中",
            ChallengeState.Locked => $"未開放　{PanelMissionBase.GetPreStartMissionName(MissionId)}過關後開放",
            _ => "",
        };
        // Dropped only after the text is made. If a passed limit stayed, OnFrame would ask for a
        // rebuild, the rebuild would set the same limit, and so on for as long as the mission is
        // listed.
        if (_endTime < now)
            _endTime = 0;
    }

    /// <summary>
    /// Reads _endTime, which ShowLimit sets beforehand. The first steps are tested before the
    /// limit, so a locked one names its predecessor even when it has an end; a cleared one falls
    /// through to the limit for its reward.
    /// </summary>
    ChallengeState GetChallengeState() => (Mission is MissionDigest digest && digest.IsStartMission(), _clearState) switch
    {
        (true, ClearState.Locked) => ChallengeState.Locked,
        (true, ClearState.Active) => ChallengeState.Current,
        _ when _endTime > 0 => IsReceivable ? ChallengeState.GetRewardLimit : ChallengeState.ChallengeLimit,
        _ => ChallengeState.Max,
    };

    void ShowStar()
    {
        var canStar = Mission is MissionDigest { type: daMission.MissionType.EventMission or daMission.MissionType.HonorMission };
        // A mission that is finished or locked loses its star for good, in the store and not just
        // on the row.
        if (canStar && _clearState is ClearState.Finished or ClearState.Locked)
            Favorites.RemoveFavorite(MissionId);
        var isStarred = canStar && Favorites.IsFavorite(MissionId);
        // An active row offers its star whether set or not. A cleared one shows it only when set,
        // and the button is disabled there.
        _favoriteButton.Object.Active = canStar && _clearState == ClearState.Active || isStarred;
        _favoriteButton.NormalSprite = _favoriteButton.DisabledSprite = isStarred ? "Friend_Icon01_Lock01" : "Friend_Icon01_Lock02";
        _favoriteButton.IsEnabled = _clearState == ClearState.Active;
        _favoriteButton.UpdateColor();
    }

    /// <summary>
    /// No rebuild is asked for, so the row stays where it is; the star counts in the order when the
    /// list is next built.
    /// </summary>
    void OnTapFavorite()
    {
        var wasStarred = Favorites.IsFavorite(MissionId);
        Sfx.Play(wasStarred ? "SE_CANCEL" : "SE_TOUCH");
        if (wasStarred)
            Favorites.RemoveFavorite(MissionId);
        else
            Favorites.AddFavorite(MissionId);
        ShowStar();
    }

    void OnSelectItem()
    {
        // Taps are dropped while a claim or the entry of new rows runs, since the rows may be
        // leaving or about to get other missions.
        if (!PanelMissionWindow.IsShown || _parentPanel.IsEffectPlaying)
            return;
        Sfx.Play("SE_TOUCH");
        // An earlier scroll is ended first, as opening the strip starts a new one to this row.
        _parentPanel.StopFocusOnItem();
        if (IsReceivable)
            _parentPanel.RecieveReward(this);
        else
            SelectItem(open: !_isDetailOpen);
    }

    void OnClickGo()
    {
        // The pattern also fails on a null target, so nothing happens without a playable quest.
        if (!PanelMissionWindow.IsShown || _goTarget is not var (world, area, place, quest))
            return;
        Sfx.Play("SE_FIX");
        PanelMissionBase._selectedQuestMission = MissionId;
        _parentPanel.OnClickGo(world, area, place, quest);
    }

    protected override void OnFrame()
    {
        CloseOutOfView();
        if (_endTime == 0 || _endTime >= DataManager.getServerTime())
            return;
        // Cleared before the request, so that the row asks once and not in every frame until the
        // rebuild. A limit equal to the server's time hasn't passed yet.
        _endTime = 0;
        _parentPanel.UpdateMissionList();
    }
}
