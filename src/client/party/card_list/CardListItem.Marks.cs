/*
 * Decides which tag, ribbon and icon a cell's picture carries, and where the ribbons hang.
 * SetItemDispType calls these setters for the parts its list shows, and an owner can call the
 * public ones afterwards. Slot, lock and "NEW" share one plate, so the last call of SetTag wins;
 * _partyIdx keeps the lock text from replacing a slot. SetTag and SetItemForSale end in
 * PlaceRibbons, which places the ribbons by what is active at that moment.
 */
using static Veylorn.PartyManager;

namespace Veylorn;

// The tags, ribbons and marks on a cell's picture.
public sealed partial class CardListItem
{
    /// <summary>The number of the plate's sprite.</summary>
    public enum TagColorType { Red = 1, Blue, Orange, Red_Purple = 14, Purple, Max }

    public const string LockIconLock = "prt_gui_key_01", LockIconUnLock = "prt_gui_key_02";

    /// <summary>
    /// Shown in place of the job's mark while a learner is not yet taught.
    /// </summary>
    const string DenjuFromNoneIconName = "Prt_Icon_Denju_01";

    /// <summary>Ribbons stand below each other and move up into the places that are free.</summary>
    const float BgmTagTop = 34, BgmTagPosBtm = 10, BgmTagPosWithBookmark = -14, WepTagPosTop = 37, WepTagPosBtm = 12;

    /// <summary>
    /// By slot. Slot 0 reads "1st" where it gets no leader's plate; a slot past the end, such as 4,
    /// falls back to "MAIN" in SetPartyTag.
    /// </summary>
    static readonly string[] TxtTag = ["1st", "2nd", "3rd", "4th"];

    /// <summary>By job: the mark of one who teaches, and of one who is taught.</summary>
    public static readonly string[] DenjuToIconName =
        ["Prt_Icon_Legend_01", "Prt_Icon_Legend_02", "Prt_Icon_Legend_03", "Prt_Icon_Legend_04", "Prt_Icon_Legend_05", ""];
    /// <summary>
    /// Indexed by jobtype like the table above; a job without an entry would throw in
    /// SetDenjuTypeIcon.
    /// </summary>
    static readonly string[] DenjuFromIconName = ["Prt_Icon_Nxtg_01", "Prt_Icon_Nxtg_02", "Prt_Icon_Nxtg_03", "Prt_Icon_Nxtg_04", "Prt_Icon_Nxtg_05", ""];

    [Ui] Sprite _tagBase, _lockIcon, _denjuToIcon, _denjuFromIcon;
    [Ui] Label _tagTxt, _price, _ringNum, _superRingNum, _bkMarkNum;
    [Ui] SceneObject _nullPriceTag, _nullRingTag, _bkmarkRibbon, _bgmRibbon, _nullSpWeaponTag, _equipRuleTag;
    [Ui] SceneObject _nullExpUpIcon, _nullSearchUp, _nullEventAbility, _denjuFromEffect;

    CharaExpUpInfo? _expUpInfo;
    /// <summary>
    /// SetContent puts _partyIdx back to -1 and _sellPrice to 0 for new content. SetSaleValues
    /// fills the price and the three equivalents, so their getters are meant for cells laid out
    /// with a price.
    /// </summary>
    int _partyIdx = -1, _sellPrice, _fortuneRingEquivalence, _superRingEquivalence, _destinyBkMarkEquivalence;

    /// <summary>The slot that the tag names, from 0 to 5; -1 for none.</summary>
    public int GetPartyIdx() => _partyIdx;

    public int GetSellPrice() => _sellPrice;
    public int GetRingEquivarence() => _fortuneRingEquivalence;
    public int GetSuperRingEquivarence() => _superRingEquivalence;
    public int GetDestinyBookMarkEquivarence() => _destinyBkMarkEquivalence;
    public CharaExpUpInfo? GetExpUpInfo() => _expUpInfo;
    /// <summary>
    /// Reads the mark itself rather than checking again, so SetSearchUpUpTag must have run for the
    /// present card.
    /// </summary>
    public bool IsPickUp() => _nullSearchUp.Active;

    /// <summary>
    /// The colour's number, in two digits, completes the sprite's name: Orange is 3 and gives
    /// prt_gui_tnzk_tag_03, Purple is 15 and gives prt_gui_tnzk_tag_15. A hidden tag gets an empty
    /// text, whatever was passed.
    /// </summary>
    public void SetTag(bool show, TagColorType color = TagColorType.Red, string text = "", bool markup = false)
    {
        _tagBase.Object.Active = show;
        _tagBase.SpriteName = StringUtil.IntToString((int)color, "'prt_gui_tnzk_tag_'00");
        (_tagTxt.Markup, _tagTxt.Text) = (markup, show ? text : "");
        // The plate takes the top place, so the ribbons must move when it comes or goes.
        PlaceRibbons();
    }

    /// <summary>
    /// Subs are counted from the first slot after the main ones: slot MainNum reads "SUB-1", the
    /// next "SUB-2". Types other than Party and Sub get no tag.
    /// </summary>
    public void SetPartyTag(CharacterType type, int slot, bool isMainParty = false, bool isUzuParty = false)
    {
        // The flag counts only while IsUzuOpen holds. Once closed, slot 0 of such a party that is
        // not also the main one drops from a purple "LEADER" to a red "1st".
        isUzuParty = isUzuParty && daUzu.IsUzuOpen();
        // Stored even when the tag ends up hidden, because SetLockState takes 0 or more to mean
        // that the plate belongs to a slot.
        _partyIdx = slot;
        if (type == CharacterType.Sub)
            SetTag(true, TagColorType.Blue, StringUtil.IntToString(slot - PartyForm.MainNum + 1, "'SUB-'0"));
        else if (type != CharacterType.Party)
            SetTag(false);
        else if (slot == 0 && (isMainParty || isUzuParty))
            SetTag(true, !isUzuParty ? TagColorType.Red : isMainParty ? TagColorType.Red_Purple : TagColorType.Purple, "LEADER");
        else
            SetTag(true, TagColorType.Red, TxtTag.ElementAtOrDefault(slot) ?? "MAIN");
    }

    /// <summary>Without the button a locked card says so on its tag, unless that names its slot.</summary>
    public void SetLockState(bool showButton)
    {
        // Without a card, as for a counted item, this is false: no button and no "Lock" text.
        var isLocked = Card is { locked: true };
        _btnLock.Object.Active = showButton && Card is not null;
        _lockIcon.SpriteName = isLocked ? LockIconLock : LockIconUnLock;
        // With the button the plate is cleared even if it names a slot, since the button's icon
        // tells the state. Without it, slot 2 keeps "3rd" on a locked card, while -1 gives "Lock".
        if (showButton || _partyIdx < 0)
            SetTag(isLocked && !showButton, TagColorType.Orange, "Lock");
    }

    public void SetNewTag(bool show) => SetTag(show, TagColorType.Red, "NEW");

    /// <summary>The ribbon of a character who brings music of his own into battle.</summary>
    public void SetBGMState(bool allow)
    {
        // The tests run from left to right, so the sound data is asked only for a member whose bgm
        // number is above 0.
        _bgmRibbon.Active = allow && _memData?.charaParam is { bgm: > 0 and var bgm }
            && DataManager.exSoundData.IsUsableSound(ExSoundData.SoundType.BattleBGM, StringUtil.IntToString(bgm));
        AdjustBgmTagPos();
    }

    /// <summary>The ribbon of a weapon that only certain characters can hold.</summary>
    public void SetSpWeaponTag(bool isShown) => _nullSpWeaponTag.Active = isShown;

    /// <summary>
    /// At most one of the two ribbons shows, which lets them share a place. A rule by character
    /// comes first and suppresses the other ribbon even when IsNobodyEquip hides its own; rarity,
    /// home and job share the second.
    /// </summary>
    public void SetEquipRuleTags(weaponEvolve row)
    {
        SetSpWeaponTag(row.HaveEquipRuleByChara() && !row.IsNobodyEquip());
        _equipRuleTag.Active = !row.HaveEquipRuleByChara() && (row.HaveEquipRuleByRarity() || row.HaveEquipRuleByHome() || row.HaveEquipRuleByJob());
        PlaceRibbons();
    }

    /// <summary>The price, and the rings that a sale brings if the card may be sold.</summary>
    public void SetItemForSale(bool show)
    {
        if (show)
            _price.Text = StringUtil.IntToString(_sellPrice, "#,0'G'");
        // Items and cards of other types show their rings at once. A Chara or CharaLimitBreak
        // needs a price above 0, no lock and no place in any party.
        _nullRingTag.Active = show && (_cardType is not (CardType.Chara or CardType.CharaLimitBreak)
            || _sellPrice > 0 && Card is { locked: false } card && !IsExistInAnyParty(card.idx));
        // Depends on the line above: bookmarks show only together with the rings, and
        // AdjustBgmTagPos relies on that.
        _bkmarkRibbon.Active = _nullRingTag.Active && _destinyBkMarkEquivalence > 0;
        (_ringNum.Text, _superRingNum.Text, _bkMarkNum.Text) = (Times(_fortuneRingEquivalence), Times(_superRingEquivalence), Times(_destinyBkMarkEquivalence));
        PlaceRibbons();

        static string Times(int count) => StringUtil.IntToString(count, "'ｘ'0");
    }

    public void SetExpUpTag(bool allow)
    {
        // Fetched even when the mark is not allowed, so that GetExpUpInfo can answer; SetContent
        // clears it for new content.
        _expUpInfo = DataManager.gameinfo.expup;
        _nullExpUpIcon.Active = allow && IsExpUpChara();
    }

    /// <summary>
    /// Both ends are exclusive: with start 100 and end 200, the times 101 to 199 count. A start of
    /// 0 means no campaign, and a counted item never qualifies because it has no card.
    /// </summary>
    public bool IsExpUpChara() => DataManager.gameinfo.expup is { start: > 0, cids: { } cids } campaign && Card is { } card
        && campaign.start < DataManager.getServerTime() && DataManager.getServerTime() < campaign.end && cids.Contains(card.ID);

    public void SetSearchUpUpTag(bool allow, int areaId) => _nullSearchUp.Active = allow && IsSearchPickUp(Card, areaId);

    /// <summary>Marks a card that is stronger in the battle ahead or, when there is none, in any event that runs.</summary>
    public void SetEventAbility()
    {
        if (Card is { } card)
            _nullEventAbility.Active = HasEventAbility(card, _partyType);
    }

    /// <summary>
    /// A tower party is rated by tower abilities alone, whatever battle is set. Otherwise a battle
    /// ahead limits the test to abilities that work in it, and with none ahead the general event
    /// checks decide.
    /// </summary>
    public static bool HasEventAbility(CardInfo card, PartyType partyType)
    {
        var battle = DataManager.clientData.battleType;
        var isAhead = battle != ClientData.BattleType.None;
        return partyType == PartyType.Tower ? HasTowerAbility(card, isHero: false)
            : isAhead ? card.IsRaidAbilityWithBattleType(battle) || card.IsNewRaidAbilityWithBattleType(battle, isSpGuest: false)
                || card.IsCoverAbilityWithBattleType(battle) || card.IsConquestAbilityWithBattleType(battle)
                || card.IsSpeedrunAbilityWithBattleType() || card.IsTowerAbilityWithBattleType(isHeroic: false)
            : card.IsRaidAbility() || card.IsNewRaidAbilityWithBattleType(battle, isSpGuest: false) || card.IsCoverAbility() || card.IsMedalHuntAbility(isSpGuest: false);
    }

    /// <summary>
    /// The general tower test counts only while no battle is ahead; otherwise the ability must fit
    /// that battle.
    /// </summary>
    public static bool HasTowerAbility(CardInfo card, bool isHero) =>
        card.IsTowerAbilityWithBattleType(isHero) || DataManager.clientData.battleType == ClientData.BattleType.None && card.IsTowerAbility(isHero);

    /// <summary>Marks one who can learn a supporter's skill, in that supporter's colour once he does, and one who can teach.</summary>
    public void SetDenjuTypeIcon(bool allow)
    {
        // Null stands for every reason to show nothing: not allowed, no member, neither learner
        // nor teacher, or the skill not open yet. The three marks below then switch off together.
        var chara = allow && _memData?.charaParam is { } row && (row.isDenjuFrom || row.isDenjuTo) && IsSupporterSkillOpen() ? row : null;
        _denjuFromIcon.Object.Active = chara is { isDenjuFrom: true };
        // A character who is both learner and teacher is marked as learner only.
        _denjuToIcon.Object.Active = chara is { isDenjuFrom: false };
        _denjuFromEffect.Active = chara is { isDenjuFrom: true } && IsTaught;
        if (chara is null)
            return;
        // Reached only with a character, since jobtype picks the sprite.
        _denjuFromIcon.SpriteName = IsTaught ? DenjuFromIconName[(int)chara.jobtype] : DenjuFromNoneIconName;
        _denjuToIcon.SpriteName = DenjuToIconName[(int)chara.jobtype];
    }

    /// <summary>
    /// Must run again after the supporter changes, because the button's icon and an existing detail
    /// panel keep what they were last given.
    /// </summary>
    public void SetDenjuState()
    {
        _kizunaButton.SetTextIcon(IsTaught ? CardKizunaButton.KizunaType.Denju : CardKizunaButton.KizunaType.Kizuna);
        _supDetail?.UpdateDenjuSkillInfo(_memData);
    }

    public void SetSupporterBtn(bool show) => _kizunaButton.SetKizunaButton(show, enable: true);

    /// <summary>After anything that may have changed the member, his supporter or the battle ahead.</summary>
    public void Refresh()
    {
        SetCardTex(true);
        SetDenjuState();
        SetDenjuTypeIcon(true);
        SetHpAtkCost();
        SetEventAbility();
    }

    /// <summary>
    /// Worked out anew at each read from the member and his supporter, so there is no stored flag
    /// to reset.
    /// </summary>
    bool IsTaught => IsDenjuCheck(_memData?.charaParam, _memData?.SupporterCard?.cacheCharaParameter);

    /// <summary>
    /// Needs a card or an item. SetItemDispType ensures this by returning early when _cardId is 0
    /// or less; an item has no bookmarks, hence the 0.
    /// </summary>
    void SetSaleValues()
    {
        (_sellPrice, _fortuneRingEquivalence, _superRingEquivalence, _destinyBkMarkEquivalence) = Card is { } card
            ? (card.sellPrice, card.GetRingEquvalent(), card.GetSuperRingEquvalent(), card.GetDestinyBookmarkEquivalent())
            : (_arcanaItem!.GetSellPrice(), _arcanaItem.GetSellRing(), _arcanaItem.GetSellSuperRing(), 0);
        _nullPriceTag.Active = true;
        // Comes after the values are stored, because it reads the price to decide on the rings and
        // writes the amounts as text.
        SetItemForSale(true);
    }

    /// <summary>
    /// Either the plate or the rings occupy the top place, and everything below moves down for
    /// them.
    /// </summary>
    bool IsTopTaken => _tagBase.Object.Active || _nullRingTag.Active;

    /// <summary>
    /// Call it after switching the plate, the rings or the bookmark ribbon, as it reads their
    /// active state. The weapon ribbons stand at 37, or at 12 under a taken top.
    /// </summary>
    void PlaceRibbons()
    {
        AdjustBgmTagPos();
        _nullSpWeaponTag.LocalY = _equipRuleTag.LocalY = IsTopTaken ? WepTagPosBtm : WepTagPosTop;
    }

    /// <summary>
    /// Three steps of 24: 34 with a free top, 10 below the plate or rings, -14 when the bookmark
    /// ribbon hangs there too.
    /// </summary>
    void AdjustBgmTagPos() => _bgmRibbon.LocalY = !IsTopTaken ? BgmTagTop : _bkmarkRibbon.Active ? BgmTagPosWithBookmark : BgmTagPosBtm;
}
