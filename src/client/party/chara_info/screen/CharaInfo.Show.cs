/*
 * Brings every kind of subject (card, arcana, friend, fixed helper, item) onto the screen by one
 * sequence. The card overloads work out favour, supporter and initiation and end in ShowCard,
 * while the item overload runs the same steps itself. Begin clears the previous subject and must
 * run while the fields still hold it, because it compares the new id with ShownId. The fields are
 * replaced next, since the status, model, button and picture steps after that read them. A null
 * card or item only opens the panel and leaves the former content in place.
 */
namespace Veylorn;

// The ways to show a card or an item.
public sealed partial class CharaInfo
{
    CardInfo? _cardInfo, _supporterInfo;
    ArcanaItem? _itemArcanaData;
    /// <summary>
    /// Holds the last friend shown, from which GetFriendFavorVal reads the raw favour points.
    /// </summary>
    FriendInfo? _debugFriendInfo;
    string? _spSkillVoice, _meetVoice;
    /// <summary>Who teaches the card a skill; below 1 for nobody.</summary>
    int _denjuCharaId = -1;

    /// <summary>
    /// Also false while an item is shown, because _cardInfo is null then.
    /// </summary>
    bool IsCharacter => _cardInfo is { type: CardType.Chara };
    /// <summary>
    /// Setting one of the two sources clears the other, so this is null only before the first
    /// subject.
    /// </summary>
    int? ShownId => _cardInfo?.ID ?? _itemArcanaData?.itemId;
    /// <summary>
    /// A skin id of 1 or more wins over the weapon id: skin 0 with weapon 120 gives 120. Both come
    /// from the status panel, so that has to be filled first.
    /// </summary>
    int ShownWeaponId => _panelArcanaStatus.GetCurrentWeaponSkinId() is >= 1 and var skin ? skin : _panelArcanaStatus.GetCurrentWeaponId();

    public void Show(CardInfo? card) => Show(card, _menuType);
    public void Show(CardInfo? card, CardResource? resource) => Show(card, _menuType, resource);

    /// <param name="resource">The card's picture, where the caller has it already.</param>
    public void Show(CardInfo? card, SideMenuType sideMenuType, CardResource? resource = null) =>
        ShowCard(card, FavorOf(card), sideMenuType, null, InitiationOf(card), resource);

    public void Show(CardInfo? card, SideMenuType sideMenuType, CardInfo? supporter, int initiation) =>
        ShowCard(card, FavorOf(card), sideMenuType, supporter, initiation);

    public void Show(ArcanaInfo arcana, SideMenuType sideMenuType, CardResource? resource = null)
    {
        // The item path takes no menu type, so the one already in force stays.
        if (arcana.cardInfo is { } card)
            Show(card, sideMenuType, resource);
        else
            Show(arcana.itemInfo);
    }

    public void Show(FriendInfo friend)
    {
        _debugFriendInfo = friend;
        // There is a supporter only if the friend names one and its level reaches _supporterReqLv;
        // otherwise null is passed on.
        var supporter = friend.sup_cid < 1 || friend.sup_lv < PartyManager._supporterReqLv ? null : new CardInfo(friend.sup_cid, CardType.Chara)
        {
            lv = friend.sup_lv,
            limit_break = friend.initiation_lb,
            limitBreakDenju = DataManager.limitBreakDenju.GetLimitBreakDenjuInfo(friend.sup_cid),
        };
        // A level sent with the friend is used as it is. At level 0 it is worked out from the
        // points, and fewer than 1 point gives 0.
        var favorLv = friend.beloved_lv != 0 ? friend.beloved_lv : friend.beloved < 1 ? 0 : daCharaFavorLv.CalcFavorLv(friend.beloved);
        ShowCard(friend.card, favorLv, SideMenuType.Helper, supporter, friend.initiation);
    }

    public void Show(FixedHelperData helper)
    {
        var card = helper.MakeCardInfoAll();
        ShowCard(card, FavorOf(card), SideMenuType.Helper, helper.MakeSupCardInfo(), InitiationOf(card));
    }

    public void Show(ArcanaItem? item)
    {
        _panelInfo.Active = true;
        if (item is null)
            return;
        Begin(item.itemId, _menuType);
        (_cardInfo, _supporterInfo, _itemArcanaData, _denjuCharaId) = (null, null, item, -1);
        // This initialises the status panel, which wipes its state, so SetCardStatus has to
        // follow.
        ShowMaterial();
        _panelArcanaStatus.SetCardStatus(item);
        ShowPicture(null);

        // A missing wEvoParam compares as null == false, which is false, so such an item gets no
        // model either.
        var hasModel = item.wEvoParam?.IsNobodyEquip() == false;
        _panelArcanaStatus.DisableWeaponModelBox(!hasModel);
        if (!hasModel)
            return;
        // The panel holds no card here, so the id is the result weapon of the evolve row that
        // SetCardStatus has just looked up. The model must exist before its texture is fetched in
        // the next step.
        _charaInfoModel?.CreateWeaponModel(ShownWeaponId);
        _panelArcanaStatus.SetWeaponTexture(_charaInfoModel?.GetWeaponModel());
    }

    /// <summary>Marks the figures of a helper that a quest brings along.</summary>
    public void SetFixedHelperInfo()
    {
        _panelArcanaStatus.SetSpCharaInfo();
        _card.SetFixedHelperCustom();
    }

    public void SetSPBuddyHelperInfo(int hp, int atk) => _panelCharaDetail.SetSPBuddyData(hp, atk);

    public long GetCardIdx()
    {
        // With no card the comparison is null != 0, which holds, so the assertion passes and -1 is
        // returned. Only a real card with index 0 trips it.
        DebugUtils.Assert(_cardInfo?.idx != 0, "無効なCardIndexが指定されました:0");
        return _cardInfo?.idx ?? -1;
    }

    public int GetCurrentWeaponIdx() => _panelArcanaStatus.GetCurrentWeaponIdx();
    public int GetFriendFavorVal() => _debugFriendInfo?.beloved ?? 0;

    /// <summary>
    /// Called back by the status panel whenever its slot changes. The skin decides the model's
    /// look, but abilities follow the weapon itself.
    /// </summary>
    public void ChangeMainWeapon(int weaponId, int skinId)
    {
        _charaInfoModel?.ChangeMainWeapon(skinId >= 1 ? skinId : weaponId);
        _panelCharaDetail.ResetWeaponAbility(weaponId);
    }

    static int FavorOf(CardInfo? card) => card?.type == CardType.Chara ? DataManager.charaFavorLv.GetCharaFavorLv(card.ID) : 0;
    /// <summary>
    /// Materials, null and characters without a record give 0, which like -1 means that nobody
    /// teaches.
    /// </summary>
    static int InitiationOf(CardInfo? card) => card?.type == CardType.Chara ? DataManager.denjuMaster.Get(card.ID)?.initiation ?? 0 : 0;

    void ShowCard(CardInfo? card, int favorLv, SideMenuType type, CardInfo? supporter, int initiation, CardResource? resource = null)
    {
        _panelInfo.Active = true;
        if (card is null)
            return;
        // In battle it is the supporter who teaches, whether or not the server has told of it.
        if (initiation < 1 && PartyManager.IsDenjuCheck(card.cacheCharaParameter, supporter?.cacheCharaParameter))
            initiation = supporter!.ID;
        // Has to be taken before the fields are replaced; ShowModel uses it to keep the character
        // model that is already built.
        var isSame = _cardInfo?.ID == card.ID && _cardInfo.idx == card.idx && _supporterInfo == supporter;
        Begin(card.ID, type);
        (_cardInfo, _supporterInfo, _itemArcanaData, _denjuCharaId) = (card, supporter, null, initiation);
        if (IsCharacter)
        {
            // Selects the weapon slot in the status panel, which ShowModel then reads through
            // ShownWeaponId.
            ShowCharacter(card, favorLv);
            ShowModel(card, isSame);
        }
        else
        {
            ShowMaterial();
            _panelArcanaStatus.SetCardStatus(card, 0);
        }
        ShowPicture(resource);
    }

    /// <summary>
    /// Destroys the weapon model but only hides the character's, so that ShowModel can still reuse
    /// it.
    /// </summary>
    void Begin(int id, SideMenuType type)
    {
        // A load still running for the former card would otherwise finish later and act on the new
        // one.
        StopRoutines();
        HideModels(true);
        _charaInfoModel?.InitData();
        _charaInfoModel?.DestroyWeaponModel();
        SetMenuType(type);
        // ShownId still names the former subject here, so showing the same id again keeps its
        // finer picture.
        if (id != ShownId)
            _card.ClearLoadedHiResTexture();
        (_isEditing, _selectedQuest) = (true, null);
    }

    void ShowCharacter(CardInfo card, int favorLv)
    {
        _isCardLocked = card.locked;
        _card.SetCharaParameters(card);
        // Clears the panel's card, slot and lock bits, so it must precede SetCardStatus. Weapons
        // can be changed only where the menu type offers it.
        _panelArcanaStatus.Initialize(this, Offers(Offer.Weapons) ? WeaponInfo.DispType.EnableChange : WeaponInfo.DispType.ParamOnly, _objPlaces);
        _panelArcanaStatus.SetCardStatus(card, favorLv, _supporterInfo, _denjuCharaId);
        _panelCharaDetail.CreateCharaDetails(this, card, _supporterInfo, _denjuCharaId, IsOtherPlayers(), _objPlaces,
            _menuType == SideMenuType.Sortie ? [PanelCharaDetail.CharaDetailType.Favorite] : []);
        (_meetVoice, _spSkillVoice) = (card.cacheCharaParameter?.FirstVoice, card.cacheCharaParameter?.SkillVoice);
        // Requests the voices ahead of their use; OfType drops a missing name.
        foreach (var cue in new[] { _meetVoice, _spSkillVoice }.OfType<string>())
            AssetBundleManager.Get().LoadRequest(typeof(AudioClip), "Bundle/Voice", cue);
    }

    /// <summary>
    /// Biographies has no model, so any present is destroyed. Elsewhere the same card only gets its
    /// weapon swapped if the model can be shown again, and anything else is built anew.
    /// </summary>
    void ShowModel(CardInfo card, bool isSame)
    {
        _nullModelView.Active = _menuType != SideMenuType.Biographies;
        if (!_nullModelView.Active)
            _charaInfoModel?.DestroyCharaModel();
        else if (isSame && _charaInfoModel?.CanShowAgain(ShownWeaponId) == true)
            _charaInfoModel.ChangeMainWeapon(ShownWeaponId);
        else
            _charaInfoModel?.CreateCharaModel(card, ShownWeaponId, _denjuCharaId, _supporterInfo?.limit_break ?? 0);
    }

    void ShowMaterial()
    {
        // An item has no card behind it and so counts as unlocked.
        _isCardLocked = _cardInfo?.locked == true;
        _nullModelView.Active = false;
        _charaInfoModel?.DestroyCharaModel();
        _card.ClearCharaParameters();
        ResetDetailWindows();
        _panelCharaDetail.Hide(true);
        _panelArcanaStatus.Initialize(this, WeaponInfo.DispType.ParamOnly, _objPlaces);
    }

    void ShowPicture(CardResource? resource)
    {
        // Reads the lock state and IsCharacter, so it comes after the steps that set them.
        ShowButtons();
        if (_menuType != SideMenuType.Biographies)
            _card.Show(ShownId ?? 0, resource);
    }
}
