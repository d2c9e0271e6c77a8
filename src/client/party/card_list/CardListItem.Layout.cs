using System.Numerics;
using static Veylorn.CardListItem.ItemHeightType;
using static Veylorn.CardListItemInfoCostFavor.Mode;

namespace Veylorn;

// Which parts each kind of list shows, and how tall its cells are.
public sealed partial class CardListItem
{
    public enum CardListDispType
    {
        PartyMember, PartySelect, CardList, SupporterBase, SupporterSelect, Selling, ComposeBase, ComposeResource, WeaponEvoBase,
        WeaponEvoResource, WeaponSkinResource, MaterialSearch, MaterialSearchBase, Reward, PresentBox, LimitBreakBase, LimitBreakResource,
        WepComposeBase, WepComposeSelectedBase, AlchemyResource, OwnHelperBase, OwnHelperSelect, OwnHelperSupporterBase, OwnHelperSupporterSelect, Max,
    }

    public enum ItemHeightType { Long, Midium, MidiumLongStatus, MidiumNoSupporter, MidiumWep, MidiumWepEvo, Short, VeryShort, Max }

    [Flags]
    enum Parts
    {
        Tap = 1, Info = 1 << 1, LockTag = 1 << 2, LockButton = 1 << 3, Music = 1 << 4, CostOnTop = 1 << 5, DenjuIcons = 1 << 6,
        SelectButton = 1 << 7, ExpUp = 1 << 8, SearchUp = 1 << 9, WeaponStatus = 1 << 10, Price = 1 << 11,

        /// <summary>These follow the option: the new tag, and the supporter's face, which is a button or only shown.</summary>
        NewTag = 1 << 12, BondButton = 1 << 13, BondFace = 1 << 14,

        /// <summary>What the supporter gives: to this card, or as which this card would.</summary>
        BaseDetail = 1 << 15, CandidateDetail = 1 << 16,

        Choice = Tap | Info | LockTag | Music,
        Candidate = SelectButton | CandidateDetail | LockTag | Music,
    }

    /// <param name="Other">The height for a weapon; in lists with supporters, the height while these are open.</param>
    readonly record struct Display(Parts Parts, CardListItemInfoCostFavor.Mode Mode, ItemHeightType Height, ItemHeightType? Other = null);

    const int PictureWidth = 148, FrameEdge = 4, ButtonRoom = 42, WeaponStatusHeight = 156;

    /// <summary>From the state's middle down: its own button, then the information button and the name.</summary>
    const int StateRoom = 202;

    /// <summary>The tall pictures are three times as high as wide; a cell shows a part of one.</summary>
    const float PictureHeight = 3 * PictureWidth;

    static readonly Display[] Displays =
    [
        new(Parts.Choice | Parts.DenjuIcons | Parts.BondButton, CostFavor, MidiumNoSupporter, Long), // PartyMember
        new(Parts.Choice | Parts.DenjuIcons | Parts.BondFace | Parts.CostOnTop, FavorOnly, Midium, MidiumLongStatus), // PartySelect
        new(Parts.Info | Parts.LockButton | Parts.Music, CostFavor, Midium, MidiumWepEvo), // CardList
        new(Parts.Info | Parts.BaseDetail | Parts.CostOnTop, FavorOnly, MidiumLongStatus), // SupporterBase
        new(Parts.Candidate | Parts.CostOnTop, FavorOnly, MidiumLongStatus), // SupporterSelect
        new(Parts.Tap | Parts.LockTag | Parts.Music | Parts.Price, CostFavor, Short, VeryShort), // Selling
        new(Parts.Choice | Parts.ExpUp, CostFavor, Midium), // ComposeBase
        new(Parts.Tap | Parts.Info, None, Short, VeryShort), // ComposeResource
        new(Parts.Choice | Parts.WeaponStatus, None, Midium), // WeaponEvoBase
        new(Parts.Tap | Parts.Info, None, VeryShort), // WeaponEvoResource
        new(Parts.Tap | Parts.Info, None, VeryShort), // WeaponSkinResource
        new(Parts.Choice | Parts.SearchUp, CostFavor, Midium), // MaterialSearch
        new(Parts.Tap | Parts.LockTag | Parts.SearchUp, None, Midium), // MaterialSearchBase
        new(Parts.Info | Parts.Music | Parts.NewTag, None, Midium, MidiumWepEvo), // Reward
        new(Parts.Info | Parts.Music | Parts.NewTag, None, Midium), // PresentBox
        new(Parts.Choice | Parts.ExpUp, CostFavor, Midium), // LimitBreakBase
        new(Parts.Choice, CostFavor, Short), // LimitBreakResource
        new(Parts.Choice | Parts.WeaponStatus, CostFavor, Midium), // WepComposeBase
        new(Parts.Choice, None, MidiumWep), // WepComposeSelectedBase
        new(Parts.SelectButton, None, VeryShort), // AlchemyResource
        new(Parts.Choice & ~Parts.Music | Parts.DenjuIcons | Parts.BondButton, None, MidiumNoSupporter, Long), // OwnHelperBase
        new(Parts.Choice & ~Parts.Music | Parts.DenjuIcons | Parts.BondFace, None, Midium, MidiumLongStatus), // OwnHelperSelect
        new(Parts.Info | Parts.BaseDetail, None, MidiumLongStatus), // OwnHelperSupporterBase
        new(Parts.Candidate, None, MidiumLongStatus), // OwnHelperSupporterSelect
    ];

    /// <summary>By <see cref="ItemHeightType"/>: the frames around picture and figures, and the share of the picture that is cut off at its top.</summary>
    static readonly (int Top, int Bottom, float Cut)[] Heights =
        [(406, 130, 0), (445, 100, 0), (418, 130, 0), (432, 100, 0), (422, 90, 0), (395, 153, 0.05f), (359, 100, 0), (305, 155, 0.15f)];

    [Ui] Widget _sizeWidget;
    [Ui] Sprite _cardFrameTop, _cardFrameBtm;
    [Ui] SceneObject _nullItemBtm, _nullInfoBtm, _nullCellBtm;

    /// <summary>Everything that only some lists or some kinds of card show.</summary>
    [Ui] SceneObject[] _optional;

    CardListDispType _curDispType = CardListDispType.Max;
    CardType _laidOutFor;

    /// <param name="option">In party lists: supporters are open. In rewards: the card is new.</param>
    public void SetItemDispType(CardListDispType type, bool option = false)
    {
        if (type != _curDispType || _cardType != _laidOutFor)
            HideAllItems();
        (_curDispType, _laidOutFor) = (type, _cardType);
        if (type is < 0 or >= CardListDispType.Max)
        {
            AdjustSize(Midium);
            return;
        }
        var (parts, mode, height, other) = Displays[(int)type];
        var showsBond = Has(Parts.BondButton | Parts.BondFace);
        _btnColor.Enabled = Has(Parts.Tap);
        _btnInfo.Object.Active = Has(Parts.Info);
        _btnSelect.Object.Active = Has(Parts.SelectButton);
        _nullCostOnTop.Active = Has(Parts.CostOnTop);
        _costFavorInfo.SetMode(mode);
        AdjustSize((showsBond ? option : _cardType == CardType.WeaponEvolve) ? other ?? height : height);
        if (_cardId <= 0)
            return;

        SetupCardData(type);
        SetDenjuTypeIcon(Has(Parts.DenjuIcons));
        if (Has(Parts.LockTag | Parts.LockButton) && _cardType is CardType.Chara or CardType.CharaLimitBreak)
            SetLockState(Has(Parts.LockButton));
        if (Has(Parts.NewTag))
            SetNewTag(option);
        if (Has(Parts.Price))
            SetSaleValues();
        SetBGMState(Has(Parts.Music));
        if (Has(Parts.ExpUp))
            SetExpUpTag(true);
        if (Has(Parts.SearchUp))
            SetSearchUpUpTag(true, DataManager.search.curSearchAreaID);
        if (Has(Parts.WeaponStatus))
            ResetWeaponStatus();
        if (type == CardListDispType.AlchemyResource)
            SetSelectButtonState(true);
        if (Has(Parts.BaseDetail | Parts.CandidateDetail))
            CreateKizunaDetailButton(isBase: Has(Parts.BaseDetail));
        if (showsBond || Has(Parts.BaseDetail))
        {
            _kizunaButton.SetKizunaButton(!showsBond || option, showsBond ? Has(Parts.BondButton) : _memData?.SupporterCard is not null);
            SetDenjuState();
        }

        bool Has(Parts any) => (parts & any) != 0;
    }

    /// <summary>The card went to the present box, where there is nothing to look at.</summary>
    public void SetItemForPresentBox() => (_btnInfo.Object.Active, _curDispType) = (false, CardListDispType.PresentBox);

    public float GetItemWidth() => _sizeWidget.Width;

    void HideAllItems()
    {
        foreach (var part in _optional)
            part.Active = false;
        ShowStatusLine(CardStatusType.Max);
        _homeIconHandler.SetIconObjectsActive(false);
        _supDetail?.Object.Active = false;
        _shownHome = -1;
    }

    void CreateKizunaDetailButton(bool isBase)
    {
        _supDetail ??= SupporterDetail.Create(_nullSupporterDetail, this);
        _supDetail.Object.Active = true;
        _supDetail.SetParameters(_memData!, _baseCharaParam, isBase);
    }

    void AdjustSize(ItemHeightType type)
    {
        var (top, bottom, cut) = Heights[(int)type];
        if (type == Short && _cardType == CardType.CharaReinforce)
            cut = 0.1f;
        _nullItemRoot.LocalY = (top + bottom) / 2f;
        (_cardFrameTop.Height, _cardFrameBtm.Height, _sizeWidget.Height) = (top, bottom, top + bottom);
        _baseCollider.Cover(_sizeWidget);
        _cardFrameBtm.Object.LocalY = -top;
        _nullCellBtm.LocalY = -top - bottom;
        _nullInfoBtm.LocalY = -top - (bottom - (_btnSelect.Object.Active ? ButtonRoom : 0)) / 2f + FrameEdge / 2f;
        _nullSelectState.LocalY = -(_btnSelect.Object.Active ? top * 0.22f : Math.Min(top * 0.45f, top - StateRoom));
        _spriteCard.Picture.Height = top - FrameEdge;
        var shown = (top - FrameEdge) / PictureHeight;
        _spriteCard.Picture.Uv = new Vector4(0, 1 - cut - shown, 1, shown);
        PlaceName();
    }

    /// <summary>The weapon's figures need more room than the lower frame has, and push the name up.</summary>
    void PlaceName() => _nullItemBtm.LocalY = _weaponStatus is { Object.Active: true } ? _nullCellBtm.LocalY + WeaponStatusHeight + FrameEdge : -_cardFrameTop.Height;
}
