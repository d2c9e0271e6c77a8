namespace Veylorn;

// The lock, the chosen weapon and the weapons' locks are edited here and reach the server when the player leaves.
public sealed partial class CharaInfo
{
    const string WeaponFailure = "武器的變更失敗。", LockFailure = "卡片的鎖定失敗。", FavoriteFailure = "最愛角色的設定失敗。";

    bool _isCardLocked;
    /// <summary>False once the player has left the card: what the owner changes on it afterwards is no edit to undo.</summary>
    bool _isEditing;
    /// <summary>The slot that the server knows, while another one is on its way.</summary>
    int _savedWeapon;

    public bool isLocked => _isCardLocked;

    bool IsLockShown => Offers(Offer.Lock) && _cardInfo is { type: CardType.Chara or CardType.CharaLimitBreak, notOwnedCard: false };
    bool IsLockChanged => _isEditing && _cardInfo is not null && _cardInfo.locked != _isCardLocked;
    bool IsMaskChanged => _isEditing && IsCharacter && _cardInfo!.lockedWeapon != _panelArcanaStatus.GetCurrentWeaponLock();

    /// <summary>Sends what has changed; false after a failure, of which the player has been told.</summary>
    public void SaveLockAndWeapon(Action<bool> callback) => Save(SaveWeaponChange(), callback);

    /// <summary>Sends the weapons' locks alone, and goes on whatever comes of it.</summary>
    public void StopRecording(Action<bool> callback) => ChangeWeaponLock(_ => callback(true), IsMaskChanged);

    /// <summary>Puts the chosen weapon on the card, and answers whether it must be sent now. A party takes it along itself.</summary>
    public bool SaveWeaponChange()
    {
        var slot = GetCurrentWeaponIdx();
        if (!_isEditing || _cardInfo is not { type: CardType.Chara } card || slot == card.currentWeapon)
            return false;
        if (slot >= (int)WeaponEquipIndex.Max)
        {
            DebugUtils.LogError($"武器の装備インデックスが不正です。 curWeaponIdx={slot}");
            return false;
        }
        _savedWeapon = card.currentWeapon;
        Equip(card, slot);
        Tell("SaveWeaponChange", card);
        return _menuType != SideMenuType.Party;
    }

    public void SetFavoriteCharacter(bool isFavorite) =>
        Request(done => DataManager.accessor.updateFavoriteChara(done, isFavorite ? _cardInfo?.ID ?? 0 : 0), FavoriteFailure, isSaved =>
        {
            if (!isSaved)
                return;
            PanelCommonDialog.Ask(_objPlaces.nullCommonDialog, isFavorite ? "最愛角色更換了" : "最愛角色解除了", _ =>
            {
                _panelArcanaStatus.UpdateFavoriteState();
                _panelCharaDetail.UpdateFavoriteState();
            });
        });

    static void Equip(CardInfo card, int slot)
    {
        card.currentWeapon = slot;
        PartyManager.SetSortWeaponChanged();
        if (card.WeaponReserve(slot) is not { } weapon)
            return;
        card.UpdateWeaponID(weapon.weaponid);
        (card.weaponAttack, card.weaponCritical, card.weaponGuard) = (weapon.weaponAttack, weapon.weaponCritical, weapon.weaponGuard);
        (card.skin_id, card.rune_list) = (weapon.skin_id, weapon.rune_list);
    }

    void Save(bool isWeaponChanged, Action<bool> callback) => ChangeWeaponAndLock(isSaved =>
    {
        if (isSaved)
            StopRecording(callback);
        else
            callback(false);
    }, isWeaponChanged);

    void ChangeWeaponAndLock(Action<bool> callback, bool isWeaponChanged)
    {
        if (!isWeaponChanged || _cardInfo is not { } card)
        {
            ChangeLock(callback);
            return;
        }
        Request(done => DataManager.accessor.changeCurrentWeapon(done, card.idx, card.currentWeapon), WeaponFailure, isSaved =>
        {
            if (isSaved)
            {
                ChangeLock(callback);
                return;
            }
            // Else a second try would find nothing to send.
            Equip(card, _savedWeapon);
            Tell("SaveWeaponChange", card);
            callback(false);
        });
    }

    void ChangeLock(Action<bool> callback)
    {
        if (!IsLockChanged || _cardInfo is not { } card)
        {
            callback(true);
            return;
        }
        var locks = card.locked = _isCardLocked;
        Request(done => DataManager.accessor.changeCardLockState(done, locks ? [card.idx] : [], locks ? [] : [card.idx]), LockFailure, isSaved =>
        {
            if (!isSaved)
                card.locked = !locks;
            callback(isSaved);
        });
    }

    void ChangeWeaponLock(Action<bool> callback, bool isChanged)
    {
        if (isChanged)
            Request(done => DataManager.accessor.changeWeaponLockState(done, GetCardIdx(), _panelArcanaStatus.GetCurrentWeaponLock()), LockFailure, callback);
        else
            callback(true);
    }

    void Request(Action<Action<DP_RESULT>> send, string failure, Action<bool> callback)
    {
        var (card, slot) = (_cardInfo, _cardInfo?.currentWeapon ?? 0);
        SequenceManager.ShowProgressIcon(true);
        send(result =>
        {
            SequenceManager.ShowProgressIcon(false);
            if (!this)
                return;
            // The answer brings the whole card, with the slot that the party has yet to send.
            if (card is not null && card.currentWeapon != slot)
                Equip(card, slot);
            if (result == DP_RESULT.OK)
                callback(true);
            else
                ShowFailure($"{failure}\n請再次進行設定。\n(Err: {(int)result})", callback);
        });
    }

    void ShowFailure(string text, Action<bool> callback) => SequenceManager.SetErrorWindow(_ =>
    {
        if (this)
            callback(false);
    }, $"{WkitFontColorTag.red2}網路錯誤{WkitFontColorTag.end}\n{text}", "OK");
}
