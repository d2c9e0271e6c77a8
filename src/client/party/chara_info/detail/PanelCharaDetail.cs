namespace Veylorn;

/// <summary>The column of windows beside the picture, on two pages. A page is filled when it is first shown.</summary>
public sealed class PanelCharaDetail : Component
{
    public enum CharaDetailType { Skill, Ability, BuddyInfo, QuestInfo, Drama, Profile, Illust_Voice, BGM, Favorite, UnionPassive, FavoritePresent, MAX }
    public enum DetailDispType { None, CharaStatus, CharaProfile, Biographies, Max }

    [Ui] Table _uiTable;
    [Ui] ScrollView _dragPanel;
    /// <summary>By <see cref="CharaDetailType"/>.</summary>
    [Ui] CharaDetailBase[] _detailItems;

    readonly HashSet<DetailDispType> _filledPages = [];
    CharaDetailType[] _hideDetailTypeList = [];

    public CharaInfo Screen { get; private set; }
    public CharaInfoObjPlaces Places { get; private set; }
    public CardInfo Card { get; private set; }
    public CardInfo? Supporter { get; private set; }
    /// <summary>Who teaches the card a skill; below 1 for nobody.</summary>
    public int Initiation { get; private set; } = -1;
    public bool IsFriend { get; private set; }
    public DetailDispType CurrentDispType { get; private set; }

    CharaDetailSkill Skill => (CharaDetailSkill)_detailItems[(int)CharaDetailType.Skill];

    public void CreateCharaDetails(CharaInfo parent, CardInfo card, CardInfo? supporter, int initiation, bool isFriend, CharaInfoObjPlaces places, CharaDetailType[] hidden)
    {
        (Screen, Card, Supporter, Initiation, IsFriend, Places, _hideDetailTypeList) = (parent, card, supporter, initiation, isFriend, places, hidden);
        Hide(false);
        ResetSubWindows();
        _filledPages.Clear();
        ShowPage(DetailDispType.CharaStatus);
    }

    public void Hide(bool hide) => Object.Active = !hide;

    public void SwitchDispType() => ShowPage(CurrentDispType == DetailDispType.CharaStatus ? DetailDispType.CharaProfile : DetailDispType.CharaStatus);

    public void ResetSubWindows()
    {
        for (CharaDetailType type = 0; type < CharaDetailType.MAX; type++)
            ResetSubWindow(type);
    }

    public void ResetSubWindow(CharaDetailType type)
    {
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
        _uiTable.Reposition();
        if (resetPosition)
            _dragPanel.ResetPosition();
    }

    static DetailDispType PageOf(CharaDetailType type) =>
        type is CharaDetailType.Skill or CharaDetailType.Ability or CharaDetailType.BuddyInfo or CharaDetailType.UnionPassive
            ? DetailDispType.CharaStatus : DetailDispType.CharaProfile;

    void ShowPage(DetailDispType page)
    {
        CurrentDispType = page;
        var isNew = _filledPages.Add(page);
        for (CharaDetailType type = 0; type < CharaDetailType.MAX; type++)
        {
            var (window, belongs) = (_detailItems[(int)type], PageOf(type) == page && !_hideDetailTypeList.Contains(type));
            if (belongs && isNew)
                window.CreateDetail(this);
            window.Object.Active = belongs && window.IsValidDetail();
        }
        RepositionItems(resetPosition: true);
    }
}
