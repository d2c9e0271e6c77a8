/*
 * Fills the story banner with a text, a picture, a new mark and a character's icon, all of which
 * depend on whether the prologue is cleared. The new mark compares the banner's start with the
 * time kept in the local settings; a tap stores that start, and the mark stays away until a banner
 * with a later one appears.
 */
namespace Veylorn;

/// <summary>The banner on the fourth home that leads to its stories.</summary>
public sealed class HomeV4MainSelectButton : Component
{
    const string PlayerPrefsV4MainNewIconTime = "V4MainNewIconTime";

    /// <summary>The prologue's banner is older than any other.</summary>
    const int PrologueTime = 1;

    [Ui] Picture _texMainStoryBanner;
    [Ui] Label _labelMainStoryInfo;
    [Ui] SceneObject _nullNewIcon;
    [Ui] V4AreaCharaIcon _mapCharaIcon;

    /// <summary>
    /// Start to store on a tap, or -1 when the banner is not new and nothing needs storing.
    /// </summary>
    int _badgeStartTime;

    public void Initialize()
    {
        var isPrologue = !DataManager.v4QuestRoute.IsV4MainPrologueCleared();
        _labelMainStoryInfo.Text = isPrologue ? "第４部主要故事開幕！"
            : DataManager.eventBadge.GetEvetBadgeText(EventBadgeData.BadgeNo.V4MainStory, DataManager.getServerTime()) is { Length: > 0 } text ? text
            : "第４部主要故事發布中！";
        RefreshBanner(isPrologue);
        // A new area counts only after the prologue and with an id above 0; otherwise the area
        // last visited is used, or -1 if there is none.
        var area = !isPrologue && DataManager.v4EventBadge.NewAreaId is > 0 and var first
            ? first
            : LocalSettings.GetInt(PanelV4Map.PlayerPrefsV4LastAreaID, -1);
        _mapCharaIcon.InitializeFor(DataManager.map.getAreaInfo(area));
    }

    void RefreshBanner(bool isPrologue)
    {
        var (banner, start) = isPrologue ? ("Home_BannerV4_Prolog", PrologueTime)
            : DataManager.v4EventBadge.GetCurrentV4BadgeData() is { } badge ? (badge.texture ?? "", badge.start)
            : ("Home_BannerV4_Default01", 0);
        // With 1 stored from the prologue's banner, that banner is no longer new, while one that
        // starts at 500 is. The default banner's 0 cannot exceed a stored time of 0 or more.
        _nullNewIcon.Active = LocalSettings.GetInt(PlayerPrefsV4MainNewIconTime) < start;
        _badgeStartTime = _nullNewIcon.Active ? start : -1;
        _texMainStoryBanner.LoadTextureFromBundle("V4MainStory", banner);
    }

    void OnSelectV4MainStory()
    {
        Sfx.Play("SE_FIX");
        if (_badgeStartTime > 0)
            V4MapManager.Remember(PlayerPrefsV4MainNewIconTime, _badgeStartTime);
        SequenceManager.ChangeSequence("V4MainStorySelect");
    }
}
