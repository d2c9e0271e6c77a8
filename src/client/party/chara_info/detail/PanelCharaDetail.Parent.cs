/*
 * Passes the windows' requests on to the screen held in _parentPanel, with neutral answers such as
 * 0 or false when there is none. The Parent property logs an error if the screen is missing;
 * members that may rightly run without it test the field or HasParent first.
 */
namespace Veylorn;

// What the windows ask of the information screen. In a biography there is none, and they get no answer.
public sealed partial class PanelCharaDetail
{
    CharaInfo? _parentPanel;

    /// <summary>Only in a biography.</summary>
    CharaInfo.SideMenuType _sideMenuType = CharaInfo.SideMenuType.Max;

    CharaInfo? Parent
    {
        get
        {
            if (!_parentPanel)
                DebugUtils.LogError("Parent CharaInfo is null.");
            return _parentPanel;
        }
    }

    public bool HasParent => _parentPanel;

    /// <summary>
    /// A menu type set for a biography wins. Max means that none was set, so the screen is asked,
    /// and 0 is the last resort.
    /// </summary>
    public CharaInfo.SideMenuType GetMenuType() => _sideMenuType < CharaInfo.SideMenuType.Max ? _sideMenuType : Parent?.GetMenuType() ?? 0;
    public int GetCurrentWeaponIdx() => Parent?.GetCurrentWeaponIdx() ?? 0;
    public bool IsDramaPlaying() => HasParent && Parent!.IsDramaPlaying();
    public void SelectGoToQuest(int questId) => Parent?.SelectGo(questId);
    public void SelectGoToPresentQuest(bool isPlayable, QuestDigest quest) => Parent?.SelectGoToPresentQuest(isPlayable, quest);
    public void SelectFavoriteCharacter(bool isFavorite) => Parent?.SetFavoriteCharacter(isFavorite);
    public void PlayQuestDrama(int questId, bool isNewComer) => Parent?.PlayQuestDrama(questId, isNewComer);
    public void StopRecording(Action<bool> callback) => Parent?.StopRecording(callback);
    /// <summary>
    /// Uses the field, so a biography can stop voices without logging an error.
    /// </summary>
    public void StopSkillVoice() => _parentPanel?.StopSkillVoice();

    public void StopVoice()
    {
        StopSkillVoice();
        StopCharaDetailVoices();
    }

    /// <summary>The screen's as well as its own.</summary>
    public void CloseSubWindows()
    {
        // With a screen the closing is left to it; the windows are reset directly only without
        // one.
        if (_parentPanel)
            _parentPanel.CloseSubWindows();
        else
            ResetSubWindows();
    }
}
