/*
 * Shows one page of detail windows at a time for a card. Both CreateCharaDetails set the card's
 * data and then call Begin, which clears the filled marks and shows the first page. ShowPage fills
 * a page's windows through InitDetail if its mark is not set, then shows those that belong to it
 * and have something to tell. The windows read Card, Places and the rest back from this panel, so
 * these must be set before Begin.
 */
namespace Veylorn;

/// <summary>The column of windows beside the picture, on two pages. A page is filled when it is first shown.</summary>
public sealed partial class PanelCharaDetail : Component
{
    /// <summary>
    /// The values index _detailItems, and the casts below rely on it: a window placed out of order
    /// makes them fail.
    /// </summary>
    public enum CharaDetailType { Skill, Ability, BuddyInfo, QuestInfo, Drama, Profile, Illust_Voice, BGM, Favorite, UnionPassive, FavoritePresent, MAX }
    public enum DetailDispType { None, CharaStatus, CharaProfile, Biographies, Max }

    [Ui] Table _uiTable;
    [Ui] ScrollView _dragPanel;
    /// <summary>By <see cref="CharaDetailType"/>.</summary>
    [Ui] CharaDetailBase[] _detailItems;

    /// <summary>By <see cref="DetailDispType"/>: the page's windows have been filled for this card.</summary>
    readonly bool[] _isInitialized = new bool[(int)DetailDispType.Max];

    /// <summary>
    /// The pages that SwitchDispType goes round, in this order; _curDispIndex is a place in this
    /// list, not a DetailDispType.
    /// </summary>
    DetailDispType[] _dispTypeList = [];
    int _curDispIndex;
    CharaDetailType[] _hideDetailTypeList = [];

    public CharaInfoObjPlaces Places { get; private set; }
    public CardInfo Card { get; private set; }
    public CardInfo? Supporter { get; private set; }
    /// <summary>Who teaches the card a skill; below 1 for nobody.</summary>
    public int Initiation { get; private set; } = -1;
    public bool IsFriend { get; private set; }
    public DetailDispType CurrentDispType => _dispTypeList.ElementAtOrDefault(_curDispIndex);

    CharaDetailSkill Skill => (CharaDetailSkill)_detailItems[(int)CharaDetailType.Skill];

    public void CreateCharaDetails(CharaInfo parent, CardInfo card, CardInfo? supporter, int initiation, bool isFriend, CharaInfoObjPlaces places, CharaDetailType[] hidden)
    {
        (_parentPanel, _sideMenuType, _hideDetailTypeList) = (parent, CharaInfo.SideMenuType.Max, hidden);
        (Card, Supporter, Initiation, IsFriend, Places) = (card, supporter, initiation, isFriend, places);
        // Comes last, because it fills the first page's windows at once.
        Begin([DetailDispType.CharaStatus, DetailDispType.CharaProfile], DetailDispType.CharaStatus);
    }

    /// <summary>For a character of whom the player need own no card. The biography's own page is empty: its owner draws there.</summary>
    public void CreateCharaDetails(int charaId, DetailDispType page, CharaInfo.SideMenuType sideMenuType, CharaInfoObjPlaces places)
    {
        (_parentPanel, _sideMenuType) = (null, sideMenuType);
        // Stands in for a real card, so the windows can read Card in the same way in both cases.
        Card = CardInfo.CreateEmptyCardInfo(charaId);
        Supporter = null;
        Initiation = -1;
        IsFriend = false;
        Places = places;
        Begin([DetailDispType.Biographies, DetailDispType.CharaProfile], page);
    }

    public void Hide(bool hide) => Object.Active = !hide;
    /// <summary>
    /// With two pages, index 1 leads to (1 + 1) % 2 = 0. The list must not be empty, so
    /// CreateCharaDetails has to come first.
    /// </summary>
    public void SwitchDispType() => ShowPage(_dispTypeList[(_curDispIndex + 1) % _dispTypeList.Length]);

    public void ResetSubWindows()
    {
        for (CharaDetailType type = 0; type < CharaDetailType.MAX; type++)
            ResetSubWindow(type);
    }

    public void ResetSubWindow(CharaDetailType type)
    {
        // A hidden window is passed over, so sub-windows must be reset before their window is
        // hidden.
        if (_detailItems[(int)type].Object.Active)
            _detailItems[(int)type].ResetSubWindows();
    }

    public BattleBossPattern? GetCurrentBossPattern() => Skill.GetCurrentBossPattern();
    public BattleBossPattern? GetDenjuSkill() => Skill.GetDenjuBossPattern();
    public bool IsDenjuSkill() => Skill.IsDenjuTab();
    public IReadOnlyList<CharaDetailSkill.SkillVoice> GetSkillVoiceList() => Skill.GetSkillVoiceIdList();
    public void StopCharaDetailVoices() => ((CharaDetailExtra)_detailItems[(int)CharaDetailType.Illust_Voice]).StopVoice();
    public void ResetWeaponAbility(int weaponId) => ((CharaDetailAbility)_detailItems[(int)CharaDetailType.Ability]).ResetWeaponAbility(weaponId);
    public void UpdateFavoriteState() => ((CharaDetailFavorite)_detailItems[(int)CharaDetailType.Favorite]).UpdateFavoriteState();
    public void SetSPBuddyData(int hp, int atk) => ((CharaDetailBuddy)_detailItems[(int)CharaDetailType.BuddyInfo]).SetSPBuddyData(hp, atk);

    public void RepositionItems(bool resetPosition)
    {
        _dragPanel.StopSpring();
        // The table is laid out before the view is reset, so that the reset works on the new
        // heights.
        _uiTable.Reposition();
        if (resetPosition)
            _dragPanel.ResetPosition();
    }

    /// <summary>
    /// Biographies is not among the results, so on that page Belongs is false for every window and
    /// the column stays empty.
    /// </summary>
    static DetailDispType PageOf(CharaDetailType type) =>
        type is CharaDetailType.Skill or CharaDetailType.Ability or CharaDetailType.BuddyInfo or CharaDetailType.UnionPassive
            ? DetailDispType.CharaStatus : DetailDispType.CharaProfile;

    bool Belongs(CharaDetailType type) => PageOf(type) == CurrentDispType && !_hideDetailTypeList.Contains(type);

    void Begin(DetailDispType[] pages, DetailDispType first)
    {
        _dispTypeList = pages;
        Hide(false);
        // Must precede ShowPage, which may hide windows of the former page that ResetSubWindow
        // would then skip.
        ResetSubWindows();
        // Without this, a page already seen would keep the former card's contents.
        Array.Clear(_isInitialized);
        ShowPage(first);
    }

    void ShowPage(DetailDispType page)
    {
        // A page that is not in the list gives -1, which is raised to 0, the first page.
        _curDispIndex = Math.Max(0, Array.IndexOf(_dispTypeList, page));
        Skill.ForceCloseSubWindow();
        // Filling comes before IsValidDetail is asked below, so that the windows answer for the
        // present card.
        if (!_isInitialized[(int)CurrentDispType])
            InitDetail();
        foreach (var (type, window) in _detailItems.Index())
            window.Object.Active = Belongs((CharaDetailType)type) && window.IsValidDetail();
        RepositionItems(resetPosition: true);
    }

    void InitDetail()
    {
        foreach (var (type, window) in _detailItems.Index())
            if (Belongs((CharaDetailType)type))
                window.CreateDetail(this);
        // Marked by the page's own value, so going back to it shows the windows again without
        // refilling them.
        _isInitialized[(int)CurrentDispType] = true;
    }
}
