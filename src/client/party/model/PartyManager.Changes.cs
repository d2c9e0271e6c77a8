namespace Veylorn;

// What a party scene sends when it is left: formations, locks and weapons.
public sealed partial class PartyManager
{
    public readonly record struct changeWeapon(long card_idx, int cur_weapon_idx);
    public readonly record struct changeWeaponLock(long card_idx, int cur_weapon_idx, int locked);

    readonly List<changeWeapon> _changeWeaponList = [];
    readonly List<changeWeaponLock> _changeWeaponLockList = [];
    HashSet<long> _curLockedCard = [];
    bool _isSupporterMemberChanged;

    public PartyForm[] setForm => _forms;

    /// <summary>As <see cref="IsLockMemberChanged"/> found them.</summary>
    public long[]? setLocked { get; private set; }
    public long[]? setUnlocked { get; private set; }

    public bool IsSupporterChanged() => _isSupporterMemberChanged;
    public void ClearChangedFlgSupporter() => _isSupporterMemberChanged = false;

    /// <summary>Brings everything that is sent up to date, and says whether the server needs it.</summary>
    public bool CollectChanges() => ResetSupporterMember() | IsLockMemberChanged() | _changeWeaponList.Count > 0 | _needRegistParty;

    /// <summary>Writes the supporters of all parties into the formations.</summary>
    public bool ResetSupporterMember()
    {
        _isSupporterMemberChanged = false;
        for (var i = 0; i < _forms.Length; i++)
        {
            var (form, main, sub) = (_forms[i], GetSupMainMemberArray(i)!, GetSupSubMemberArray(i)!);
            if (form.supMainForm.SequenceEqual(main) && form.supSubForm.SequenceEqual(sub))
                continue;
            (form.supMainForm, form.supSubForm) = (main, sub);
            _isSupporterMemberChanged = true;
            // The next call finds no difference, but if this save fails, the next one is needed all the same.
            ResetPartyMember(i);
        }
        return _isSupporterMemberChanged;
    }

    /// <summary>Takes the present locks as those that the server knows.</summary>
    public void GetCurLockedCards() => _curLockedCard = [.. OwnedCards.Where(card => card.locked).Select(card => card.idx)];

    public bool IsLockedCard(long cardIdx) => _curLockedCard.Contains(cardIdx);

    public bool IsLockMemberChanged()
    {
        var changed = OwnedCards.Where(card => card.locked != IsLockedCard(card.idx)).ToLookup(card => card.locked, card => card.idx);
        (setLocked, setUnlocked) = ([.. changed[true]], [.. changed[false]]);
        return changed.Count > 0;
    }

    public void AddWeaponChangeList(long cardIdx, int weaponIdx)
    {
        _changeWeaponList.RemoveAll(change => change.card_idx == cardIdx);
        _changeWeaponList.Add(new(cardIdx, weaponIdx));
    }

    public void AddWeaponLockChangeList(long cardIdx, int weaponIdx, int locked)
    {
        _changeWeaponLockList.RemoveAll(change => change.card_idx == cardIdx);
        _changeWeaponLockList.Add(new(cardIdx, weaponIdx, locked));
    }

    public bool IsLockWeaponChanged() => _changeWeaponLockList.Count > 0;

    public string makeChangeWeaponForm() => _changeWeaponList.Count == 0 ? ""
        : $"[{string.Join(',', _changeWeaponList.Select(change => $$"""{"idx":{{change.card_idx}},"no":{{change.cur_weapon_idx}}}"""))}]";
}
