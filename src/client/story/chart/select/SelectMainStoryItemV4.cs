/*
 * Shows one area of the fourth story and leads to its map. Initialize sets the opening condition
 * first, because the next quest, the state and the button all depend on it. SetDispType then
 * switches on the look whose index equals the state, and the auras with it. A celebrated area
 * starts without its stamp, and ShowComplete moves it to Complete later.
 */
using static Veylorn.V4QuestRouteData;

namespace Veylorn;

/// <summary>An area of the fourth story: where its story stands, and whether it goes on.</summary>
public sealed class SelectMainStoryItemV4 : Component
{
    /// <summary>
    /// The order matters: the numbers pick the entries of _nullDispType, and SetAuraEffect compares
    /// them.
    /// </summary>
    public enum DispType { ActiveQuest, CloseInfo, NotReleased, Complete, ComingSoon, CloseLastArea, Max }

    public const int ComingSoonAreaId = 9999;

    [Ui] Button _button;
    [Ui] Picture _bgTexture;
    [Ui] Label _labelMainName, _labelChapter, _labelPrereqInfo, _labelClosedLastArea;
    [Ui] StoryBonusIcon _nullBonusIcon;
    [Ui] SceneObject _newIcon, _auraOpen, _auraClosed;
    [Ui] SceneObject[] _nullDispType;
    [Ui] ClipPlayer _clearAnim;

    QuestDigest? _digest;
    AreaOpenCondition _openCondition = new();
    DispType _curDispType;

    public int AreaId { get; private set; }

    bool IsReleased => _openCondition.IsReleased();

    /// <param name="isCelebrated">Its stamp comes later, with <see cref="ShowComplete"/>.</param>
    public void Initialize(int areaId, bool isCelebrated)
    {
        AreaId = areaId;
        // The last area waits for the end of the first.
        _openCondition = areaId == V4LastAreaID ? new(AldraAreaID) : new();
        var (quests, isComing) = (DataManager.quest, areaId == ComingSoonAreaId);
        _digest = IsReleased ? quests.GetNextV4MainQuest(areaId) : null;
        // The first match wins, so an unreleased area shows as closed whatever its quests say. Max
        // stands for no state: it is used before a celebrated stamp, and for the first area until
        // the prologue is cleared. As number 6 it matches none of the looks 0 to 5.
        SetDispType(isComing ? DispType.ComingSoon
            : !IsReleased ? DispType.CloseLastArea
            : _digest is not null ? quests.isPlayable(_digest) ? DispType.ActiveQuest : DispType.CloseInfo
            : quests.IsV4MainStoryComplete(areaId) ? isCelebrated ? DispType.Max : DispType.Complete
            : areaId == AldraAreaID && !quests.IsV4PrologueCleared() ? DispType.Max
            : DispType.NotReleased);
        if (_curDispType == DispType.Complete)
            _clearAnim.Play("SelectMainItemV4_Clear_loop");

        _button.IsEnabled = !isComing && IsReleased;
        // The mark goes once the area has been entered with a playable quest, as OnSelectItem
        // saves that.
        _newIcon.Active = _curDispType == DispType.ActiveQuest && !V4MainStorySelectManager.IsAreaPlayed(areaId);
        _labelMainName.Text = isComing ? "？？？的世界" : AreaOpenCondition.NameOf(areaId);
        _labelChapter.Text = _digest is null ? "" : $"第{_digest.episode}話";
        _labelPrereqInfo.Text = _digest?.GetStoryLockText(storyInfoOnly: true) + "開放";
        _labelClosedLastArea.Text = _openCondition.GetConditionText();
        _nullBonusIcon.SetRewardItem(_digest?.reward_data);
        _bgTexture.LoadTextureFromBundle("V4MainStory", isComing ? "WorldArea_ComingSoon" : $"WorldArea_{areaId}");
    }

    void SetDispType(DispType type)
    {
        _curDispType = type;
        foreach (var (i, look) in _nullDispType.Index())
            look.Active = i == (int)type;
        SetAuraEffect();
    }

    /// <summary>
    /// Up to NotReleased means the states 0 to 2, so the last area loses its open aura when it is
    /// complete.
    /// </summary>
    void SetAuraEffect() =>
        (_auraOpen.Active, _auraClosed.Active) = (AreaId == V4LastAreaID && _curDispType <= DispType.NotReleased, _curDispType == DispType.CloseLastArea);

    public void ShowComplete()
    {
        SetDispType(DispType.Complete);
        _clearAnim.Play("SelectMainItemV4_Clear_in");
    }

    void OnSelectItem()
    {
        Sfx.Play("SE_FIX");
        if (_curDispType == DispType.ActiveQuest)
            V4MainStorySelectManager.SetAreaPlayedFlg(AreaId, true);
        var transition = AreaId is AldraAreaID or PrologueCorpseAreaID ? TransitionType.FadeWait : TransitionType.Kaleidoscope;
        // Without a next quest, as in a finished area, the town last saved for this area is used.
        MapCommonUtil.JumpToV4Map(AreaId, _digest?.place_id ?? PanelV4Map.LoadLastV4TownID(AreaId), goToTown: false, targetQuest: null, transition);
    }
}
