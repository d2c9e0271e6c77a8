using static Veylorn.V4QuestRouteData;

namespace Veylorn;

/// <summary>An area of the fourth story: where its story stands, and whether it goes on.</summary>
public sealed class SelectMainStoryItemV4 : Component
{
    public enum DispType { ActiveQuest, CloseInfo, NotReleased, Complete, ComingSoon, CloseLastArea, Max }

    public const int ComingSoonAreaId = 9999;

    [Ui] Button _button;
    [Ui] Picture _bgTexture;
    [Ui] Label _labelMainName, _labelChapter, _labelPrereqInfo, _labelClosedLastArea;
    [Ui] StoryBonusIcon _bonusIcon;
    [Ui] SceneObject _newIcon, _auraOpen, _auraClosed;
    [Ui] SceneObject[] _nullDispType;
    [Ui] ClipPlayer _clearAnim;

    QuestDigest? _digest;
    DispType _curDispType;

    public int AreaId { get; private set; }

    /// <summary>The last area waits for the end of the first.</summary>
    bool IsReleased => AreaId != V4LastAreaID || DataManager.quest.IsV4MainStoryComplete(AldraAreaID);

    /// <param name="isCelebrated">Its stamp comes later, with <see cref="ShowComplete"/>.</param>
    public void Initialize(int areaId, bool isCelebrated)
    {
        AreaId = areaId;
        var (quests, isComing) = (DataManager.quest, areaId == ComingSoonAreaId);
        _digest = IsReleased ? quests.GetNextV4MainQuest(areaId) : null;
        SetDispType(isComing ? DispType.ComingSoon
            : !IsReleased ? DispType.CloseLastArea
            : _digest is not null ? quests.isPlayable(_digest) ? DispType.ActiveQuest : DispType.CloseInfo
            : quests.IsV4MainStoryComplete(areaId) ? isCelebrated ? DispType.Max : DispType.Complete
            : areaId == AldraAreaID && !quests.IsV4PrologueCleared() ? DispType.Max
            : DispType.NotReleased);
        if (_curDispType == DispType.Complete)
            _clearAnim.Play("SelectMainItemV4_Clear_loop");

        _button.IsEnabled = !isComing && IsReleased;
        _newIcon.Active = _curDispType == DispType.ActiveQuest && !V4MainStorySelectManager.IsAreaPlayed(areaId);
        _labelMainName.Text = isComing ? "？？？的世界" : NameOf(areaId);
        _labelChapter.Text = _digest is null ? "" : $"第{_digest.episode}話";
        _labelPrereqInfo.Text = _digest?.GetStoryLockText(storyInfoOnly: true) + "開放";
        _labelClosedLastArea.Text = NameOf(AldraAreaID) + "通關開放";
        _bonusIcon.SetRewardItem(_digest?.reward_data);
        _bgTexture.LoadTextureFromBundle("V4MainStory", isComing ? "WorldArea_ComingSoon" : $"WorldArea_{areaId}");
    }

    static string NameOf(int areaId) => DataManager.map.getAreaInfo(areaId)?.name ?? "";

    void SetDispType(DispType type)
    {
        _curDispType = type;
        foreach (var (i, look) in _nullDispType.Index())
            look.Active = i == (int)type;
        (_auraOpen.Active, _auraClosed.Active) = (AreaId == V4LastAreaID && type <= DispType.NotReleased, type == DispType.CloseLastArea);
    }

    public void ShowComplete()
    {
        SetDispType(DispType.Complete);
        _clearAnim.Play("SelectMainItemV4_Clear_in");
    }

    void OnSelectItem()
    {
        StoryFrame.Sound("SE_FIX");
        if (_curDispType == DispType.ActiveQuest)
            V4MainStorySelectManager.SetAreaPlayedFlg(AreaId, true);
        var transition = AreaId is AldraAreaID or PrologueCorpseAreaID ? TransitionType.FadeWait : TransitionType.Kaleidoscope;
        MapCommonUtil.JumpToV4Map(AreaId, _digest?.place_id ?? PanelV4Map.LoadLastV4TownID(AreaId), goToTown: false, targetQuest: null, transition);
    }
}
