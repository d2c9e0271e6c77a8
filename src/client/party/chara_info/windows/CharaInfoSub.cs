namespace Veylorn;

/// <summary>Explains one ability: a released one, or one that a quest has yet to teach.</summary>
public sealed class CharaInfoSub : Component
{
    public enum InfoType { Released, NotRelease, Max }

    public const string TemplatePath = "2D/Prefab/Party/Ver3/CharaInfoSub";

    [Ui] CharaInfoAbilityWindow _releasedWindow, _notReleaseWindow;

    InfoType _type = InfoType.NotRelease;
    int _currentSkillID = -1;

    public CharaInfoAbilityWindow SubWindow => _type == InfoType.Released ? _releasedWindow : _notReleaseWindow;

    public int GetCurrentSkillID() => _currentSkillID;
    public bool IsWindowOpen() => SubWindow.IsWindowOpen();
    public void Toggle() => SubWindow.Toggle();
    public void CloseWindow() => SubWindow.CloseWindow();
    public void HideWindow() => SubWindow.HideWindow();

    public void SetPanelDepth(int depth)
    {
        Get<Panel>()!.Depth = depth;
        _releasedWindow.SetScrollViewDepth(depth + 1);
        _notReleaseWindow.SetScrollViewDepth(depth + 1);
    }

    /// <summary>Fills the window; <see cref="Toggle"/> opens it.</summary>
    /// <param name="requirement">The quest that teaches the ability.</param>
    public void SetAbilityDetail(skillParameter skill, QuestDigest? requirement, bool isActive)
    {
        var episode = isActive || requirement is null ? null : DataManager.episode.getEpisodeDesc(requirement.quest_id);
        Use(isActive ? InfoType.Released : InfoType.NotRelease, skill.skillid);
        SubWindow.SetText(skill.name, skill.text, episode is null ? "" : $"{episode.name}「{requirement!.name}」\n達成覺醒！");
    }

    public void SetInkAbilityDetail(skillParameter? skill, string title)
    {
        if (_currentSkillID != (skill?.skillid ?? 0))
            HideWindow();
        Use(InfoType.Released, skill?.skillid ?? 0);
        SubWindow.SetText(title, skill is { skillid: > 0 } ? skill.text : "沒有特殊效果", "");
    }

    /// <summary>What a tap on an ability does: the one that is shown closes, another one takes its place.</summary>
    public void ToggleAbility(skillParameter skill, QuestDigest? requirement = null, bool isActive = true)
    {
        if (IsWindowOpen() && _currentSkillID == skill.skillid)
        {
            CloseWindow();
            return;
        }
        SetAbilityDetail(skill, requirement, isActive);
        SubWindow.BringIn();
    }

    void Use(InfoType type, int skillId)
    {
        if (type != _type)
            HideWindow();
        (_type, _currentSkillID) = (type, skillId);
    }
}
