/*
 * Holds the content of a cell and passes its taps on to the owner. Initialize stores cache and
 * owner and resets the display type; SetContent then replaces the content, hides an empty cell and
 * switches the picture off. SetItemDispType lays the cell out from _cardType and _cardId, and
 * EnableItem or SetCardTex(true) brings the picture back, in that order. The cell can be refilled
 * without being created again; DeleteResource drops what was built on top of it.
 */
using static Veylorn.PartyManager;

namespace Veylorn;

/// <summary>
/// The cell that shows a card, or a counted item, in every list. Its owner gives it the content, then the display type,
/// then lets it show its picture; it hears of taps by message. It is 156 wide and at most 548 high, around its place.
/// </summary>
public sealed partial class CardListItem : Component
{
    /// <summary>The one line of figures below the picture.</summary>
    public enum CardStatusType { HP_ATK, Lv, Cost, TotalNum, TimeLimit, Weapon, FavorOnly, Max }

    public const string TemplatePath = "2D/Prefab/Party/Ver3/CardListItem";

    [Ui] SceneObject _nullItemRoot, _nullSupporterDetail;
    [Ui] Collider _baseCollider;
    [Ui] Button _btnColor, _btnLock, _btnInfo, _btnSelect;
    [Ui] CachedPicture _spriteCard;
    [Ui] CardKizunaButton _kizunaButton;

    /// <summary>
    /// Set by Initialize, which must come before a picture is shown.
    /// </summary>
    CardResourceManager _resourceManager;
    SceneObject? _listPanel;
    MemberData? _memData;
    ArcanaItem? _arcanaItem;
    CardType _cardType;
    PartyType _partyType = PartyType.Max;
    SupporterDetail? _supDetail;

    /// <summary>The member against whom a candidate for supporter is rated.</summary>
    charaParameter? _baseCharaParam;

    /// <summary>
    /// A _cardId of 0 or less means an empty cell, which is hidden and gets no details in
    /// SetItemDispType.
    /// </summary>
    int _index, _cardId;
    bool _addSuppPara;

    /// <summary>
    /// Null for a counted item and for a member without a card; code that needs a real card tests
    /// this.
    /// </summary>
    CardInfo? Card => _memData?.cardInfo;

    public static CardListItem Create(SceneObject parent) => Resources.Instantiate<CardListItem>(TemplatePath, parent)!;

    /// <param name="addSupPara">The figures include what the member's supporter adds.</param>
    public void Initialize(CardResourceManager cache, SceneObject? owner, MemberData? memberData, bool addSupPara = false)
    {
        // Must come first, since it clears _addSuppPara, which SetCardInfo then sets.
        Initialize(cache, owner, PartyType.Normal, CardStatusType.HP_ATK);
        SetCardInfo(memberData, addSupPara);
    }

    public void Initialize(CardResourceManager cache, SceneObject? owner, ArcanaItem item)
    {
        Initialize(cache, owner, PartyType.Max, CardStatusType.Lv);
        SetArcanaItem(item);
    }

    /// <summary>
    /// Without a card the type falls back to Chara and the id to 0, which hides the cell.
    /// </summary>
    public void SetCardInfo(MemberData? memberData, bool addSupPara = false)
    {
        (_memData, _arcanaItem, _addSuppPara) = (memberData, null, addSupPara);
        SetContent(Card?.type ?? CardType.Chara, Card?.ID ?? 0);
        // After SetContent, which zeroes both levels. Other card types keep 0.
        if (Card is { type: CardType.Chara } card)
            (UpdateLv, UpdateMaxLv) = (card.lv, card.maxlv_now);
    }

    /// <summary>
    /// Member and item exclude each other: setting one clears the other, so the getters below have
    /// a single source.
    /// </summary>
    public void SetArcanaItem(ArcanaItem item)
    {
        (_memData, _arcanaItem) = (null, item);
        SetContent(item.cardType, item.itemId);
    }

    /// <summary>
    /// Initialize overwrites the party type and clears the base character, so this and
    /// SetBaseCharaParam belong after it.
    /// </summary>
    public void SetPartyType(PartyType type) => _partyType = type;
    public void SetBaseCharaParam(charaParameter? chara) => _baseCharaParam = chara;
    public void SetIndex(int index) => _index = index;
    public int GetIndex() => _index;

    public MemberData? GetMemberData() => _memData;
    public CardInfo? GetCardInfo() => Card;
    public ArcanaItem? GetArcanaItem() => _arcanaItem;
    public ArcanaInfo? GetArcanaInfo() => Card is { } card ? new(card) : _arcanaItem is { } item ? new ArcanaInfo(item) : null;
    /// <summary>
    /// Missing values differ: -1 here and for GetCharaIdx, but 0 for the supporter's id.
    /// </summary>
    public int GetCharaID() => Card?.ID ?? -1;
    public long GetCharaIdx() => Card?.idx ?? -1;
    public int GetSupporterCharaId() => _memData?._supporterCharaId ?? 0;
    public CharacterType GetCharaType() => _memData?._type ?? CharacterType.None;
    public ComposeType GetComposeType() => _memData?._composeType ?? ComposeType.None;
    public string GetCardTexName() => _cardId > 0 ? CharaPicture.Tanzaku(_cardId) : "";

    /// <summary>
    /// The cell must be unhidden first, or the picture stays off even with show set.
    /// </summary>
    public void SetCardTex(bool show)
    {
        if (!show || _cardId <= 0 || !_nullItemRoot.Active)
        {
            _spriteCard.Picture.Enabled = false;
            return;
        }
        _spriteCard.Show(_resourceManager, CardResourceManager.CardTexType.Tanzaku, GetCardTexName(), _resourceManager.GetDummyTanzTex());
        // The supporter's face is loaded only while its button is active, so SetItemDispType has
        // to run before this.
        if (_kizunaButton.Object.Active)
            _kizunaButton.SetCharaIcon(_resourceManager, GetSupporterCharaId());
    }

    /// <summary>
    /// Unhiding restores the root and its collider but not the picture; that takes
    /// SetCardTex(true), as in EnableItem.
    /// </summary>
    public void HideItem(bool hide)
    {
        _nullItemRoot.Active = _baseCollider.Enabled = !hide;
        if (hide)
            DisableItem();
    }

    /// <summary>Shows the cell with its picture, unless it is empty.</summary>
    public void EnableItem()
    {
        HideItem(_cardId <= 0);
        // Harmless for an empty cell, where the id sends it into the branch that switches the
        // picture off.
        SetCardTex(true);
    }

    /// <summary>
    /// Ends taps, selection, arrow and pictures but leaves the root as it is; HideItem is what
    /// makes the cell disappear.
    /// </summary>
    public void DisableItem()
    {
        _baseCollider.Enabled = false;
        SetSelectState(CardSelectState.SelectState.None);
        SetSelectArrow(false, CardSelectArrow.ArrowType.None);
        _spriteCard.Show(null);
        _kizunaButton.ClearCharaIcon();
    }

    /// <summary>
    /// Covers tap, lock and information together; the select button follows SetSelectStateSupporter
    /// instead.
    /// </summary>
    public void EnableCollider(bool enable) => _baseCollider.Enabled = _btnLock.IsEnabled = _btnInfo.IsEnabled = enable;

    /// <summary>Lets go of the card, its pictures and all that was laid over it.</summary>
    public void DeleteResource()
    {
        // Comes before the overlays are destroyed, because hiding the empty cell still clears the
        // selection state and the arrow through them.
        SetCardInfo(null);
        foreach (var overlay in (Component?[])[_selectState, _selectArrow, _supDetail, _weaponStatus])
            overlay?.Object.Destroy();
        (_selectState, _selectArrow, _supDetail, _weaponStatus) = (null, null, null, null);
    }

    /// <summary>
    /// The message is the method's own name, so renaming the method changes what the owner must
    /// listen for.
    /// </summary>
    public void OnCardTap() => Tell(nameof(OnCardTap));
    /// <summary>
    /// The message differs from the method: the information button sends "OnButtonSelect", while
    /// the method of that name sends "SelectItem".
    /// </summary>
    public void OnInfoSelect() => TellAfterFade("OnButtonSelect");

    public void OnButtonSelect() => Tell("SelectItem");

    public void SelectSupAbilirty() => Tell("SelectAbility");
    public void SelectDenjuSkill() => Tell(nameof(SelectDenjuSkill));
    /// <summary>
    /// Sends the character's id, unlike the other messages, which carry the cell.
    /// </summary>
    public void SelectCurrentDenju(int cid) => _listPanel?.Send("SetBaseKizunaToDenju", cid);
    public void CloseAbilityInfo() => _supDetail?.CloseAbilityInfo();
    public void CloseDenjuSkillInfo() => _supDetail?.CloseDenjuSkillInfo();

    /// <summary>The server learns of the lock when the owner's screen is left.</summary>
    public void OnSelectLock()
    {
        Sfx.Play("SE_TOUCH");
        if (Card is not { } card)
            return;
        // Switched on the card itself before the owner is told, so the owner reads the new state.
        card.locked = !card.locked;
        Tell("OnLockSelect");
        // True keeps the button and swaps its icon to match.
        SetLockState(true);
    }

    public void TapKizunaButton()
    {
        // In these two lists the button opens the detail panel that SetItemDispType made;
        // elsewhere it leads to the owner's choice of supporter.
        if (_curDispType is not (CardListDispType.SupporterBase or CardListDispType.OwnHelperSupporterBase))
        {
            TellAfterFade("OnSupporterSelect");
            return;
        }
        Sfx.Play("SE_TOUCH");
        _supDetail?.TapKizunaButton();
    }

    void Initialize(CardResourceManager cache, SceneObject? owner, PartyType partyType, CardStatusType status)
    {
        (_resourceManager, _listPanel, _partyType, _curStatusType) = (cache, owner, partyType, status);
        (_baseCharaParam, _curDispType, _addSuppPara) = (null, CardListDispType.Max, false);
    }

    /// <summary>
    /// Clears slot, campaign, price, cost and levels, so nothing of the last card shows on the
    /// next. The display type stays, so a refilled cell needs SetItemDispType again.
    /// </summary>
    void SetContent(CardType type, int id)
    {
        (_cardType, _cardId, _partyIdx, _expUpInfo) = (type, id, -1, null);
        _sellPrice = _costVal = UpdateLv = UpdateMaxLv = 0;
        HideItem(id <= 0);
        SetCardTex(false);
    }

    /// <summary>
    /// Does nothing without an owner.
    /// </summary>
    void Tell(string message) => _listPanel?.Send(message, this);

    void TellAfterFade(string message)
    {
        Sfx.Play("SE_TOUCH");
        // The owner is told from within the transition, and owner and content are read then, not
        // at the tap.
        SequenceManager.StartTransition(TransitionType.Fade, () => Tell(message));
    }
}
