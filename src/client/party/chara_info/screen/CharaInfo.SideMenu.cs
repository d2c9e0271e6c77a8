/*
 * Decides which buttons and abilities the screen has for each way of opening it. OfferOf turns a
 * SideMenuType into a set of Offer flags, and the other methods ask it instead of testing types
 * themselves. SetMenuType switches the buttons by type alone; ShowButtons then narrows them to the
 * shown card, so it has to run second.
 */
using static Veylorn.PanelCommonEdge;

namespace Veylorn;

// What each way of opening the screen offers.
public sealed partial class CharaInfo
{
    public enum SideMenuType
    {
        Party, ArcanaList, Compose, ComposeBase, Reward, Scenario, Helper, Ability, Searcher, Alchemy, LimitBreak, Kakusei, OnlyBack, RuneSet,
        DestinyShop, Biographies, Sortie, OwnHelperBase, OwnHelperSelect, Max,
    }

    /// <summary>
    /// One bit each, so that they combine. Weapons, QuestJump and OwnMenu have no entry in Buttons
    /// and are only asked for in code.
    /// </summary>
    [Flags]
    enum Offer { None = 0, Menu = 1, Close = 2, Back = 4, OK = 8, Reinforce = 16, Lock = 32, Weapons = 64, QuestJump = 128, OwnMenu = 256 }

    /// <summary>
    /// Editing adds up to 2 + 4 + 32 + 64 + 128 = 230.
    /// </summary>
    const Offer Exits = Offer.Close | Offer.Back, Editing = Exits | Offer.Lock | Offer.Weapons | Offer.QuestJump, WithOwnMenu = Offer.Menu | Offer.OwnMenu;
    const string _defaultDispTypeTxt = "簡介", _commonDispTypeTxt = "狀態";

    static readonly (Offer Offer, ObjectType Button)[] Buttons =
    [
        (Offer.Menu, ObjectType.CommonMenu), (Offer.Close, ObjectType.Close), (Offer.Back, ObjectType.Back), (Offer.OK, ObjectType.OK),
        (Offer.Reinforce, ObjectType.Reinforce), (Offer.Lock, ObjectType.Lock),
    ];

    SideMenuType _menuType;

    static bool IsBeforeQuestEntry => SeqParty.IsBeforeQuestEntry || SeqTowerParty.IsBeforeQuestEntry;

    public SideMenuType GetMenuType() => _menuType;
    public bool IsOtherPlayers() => _menuType == SideMenuType.Helper;
    public static bool IsAbleQuestJump(SideMenuType type) => OfferOf(type).HasFlag(Offer.QuestJump);

    /// <summary>
    /// Before the edge exists only the type is stored.
    /// </summary>
    public void SetMenuType(SideMenuType type)
    {
        _menuType = type;
        _commonEdge?.SetObjectActive(ObjectType.SwitchState, true);
        foreach (var (offer, button) in Buttons)
            _commonEdge?.SetObjectActive(button, Offers(offer));
    }

    /// <summary>
    /// The guarded arms must stand before the plain ones for the same types. &amp; binds tighter
    /// than |, so ArcanaList before a quest is (230 without 2) with 16, which is 244: no Close, but
    /// Reinforce. Only Max reaches the last arm.
    /// </summary>
    static Offer OfferOf(SideMenuType type) => type switch
    {
        SideMenuType.Party when IsBeforeQuestEntry => Offer.Back | Offer.Lock | Offer.Weapons,
        SideMenuType.ArcanaList when IsBeforeQuestEntry => Editing & ~Offer.Close | Offer.Reinforce,
        SideMenuType.Party or SideMenuType.ArcanaList => Editing | Offer.Reinforce,
        SideMenuType.Compose or SideMenuType.ComposeBase or SideMenuType.Searcher => Editing,
        SideMenuType.Reward => SequenceManager.IsTutorial() ? Offer.OK : Offer.OK | Offer.Lock,
        SideMenuType.Scenario => Exits | Offer.QuestJump,
        SideMenuType.Helper or SideMenuType.OnlyBack or SideMenuType.RuneSet or SideMenuType.Sortie => Offer.Back,
        SideMenuType.Ability => Offer.OK,
        SideMenuType.Alchemy => Editing & ~Offer.Weapons | WithOwnMenu,
        SideMenuType.LimitBreak => Editing | WithOwnMenu,
        SideMenuType.Kakusei => Exits | Offer.Lock,
        SideMenuType.DestinyShop => Exits | WithOwnMenu,
        SideMenuType.Biographies => Exits | WithOwnMenu | Offer.QuestJump,
        SideMenuType.OwnHelperBase or SideMenuType.OwnHelperSelect => Exits | Offer.Menu,
        _ => Offer.QuestJump,
    };

    /// <summary>
    /// Given a combination, this is true only if all its bits are offered.
    /// </summary>
    bool Offers(Offer offer) => OfferOf(_menuType).HasFlag(offer);

    /// <summary>Takes away what the shown card has no use for.</summary>
    void ShowButtons()
    {
        _commonEdge?.SetObjectActive(ObjectType.Lock, IsLockShown);
        _commonEdge?.SetLockState(_isCardLocked);
        _commonEdge?.SetObjectActive(ObjectType.Reinforce, IsCharacter && Offers(Offer.Reinforce));
        // SetMenuType turned this on for every type; a material or a biography has no second page
        // to switch to.
        _commonEdge?.SetObjectActive(ObjectType.SwitchState, IsCharacter && _menuType != SideMenuType.Biographies);
        ShowPageCaption();
    }

    /// <summary>
    /// The caption names the page the switch leads to, not the current one: on the profile it reads
    /// 狀態, elsewhere 簡介.
    /// </summary>
    void ShowPageCaption() =>
        _commonEdge?.SetCardStatusType(_panelCharaDetail.CurrentDispType == PanelCharaDetail.DetailDispType.CharaProfile ? _commonDispTypeTxt : _defaultDispTypeTxt);
}
