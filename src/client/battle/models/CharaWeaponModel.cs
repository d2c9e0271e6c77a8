/*
 * Keeps up to three weapons for one hand and decides which is active. Each slot has a flag for
 * wanting to be seen, and the first slot so flagged is chosen; separate hide flags can then put
 * the chosen one out of sight. Changes of slot go through UpdateDispWeapon, which picks the weapon
 * and then applies the hide flags, while SetHide only does the latter.
 */
using System.Numerics;

namespace Veylorn;

/// <summary>The weapons in one hand, of which at most one is seen.</summary>
public sealed class CharaWeaponModel
{
    /// <summary>Of those that want to be seen, the first one is.</summary>
    public enum DISP_TYOE { Denju, Normal, ChangeForm, Num }

    public enum HIDE_TYPE { MotionEvent, ChangeForm, Num }

    const int Denju = (int)DISP_TYOE.Denju, Normal = (int)DISP_TYOE.Normal, ChangeForm = (int)DISP_TYOE.ChangeForm;

    readonly (SceneObject? Weapon, bool isActive)[] _weapons = new (SceneObject?, bool)[(int)DISP_TYOE.Num];
    readonly bool[] _hideFlags = new bool[(int)HIDE_TYPE.Num];
    SceneObject? _shownWeapon;

    /// <summary>The hand.</summary>
    public SceneObject? parentNode { get; private set; }

    public bool HasParentNode() => parentNode;
    public SceneObject? GetNormalWeapon() => _weapons[Normal].Weapon;
    /// <summary>
    /// One reason is enough to hide, and all must be lifted before the weapon is seen again.
    /// </summary>
    public bool IsWeaponDispActive() => !_hideFlags.Contains(true);
    /// <summary>
    /// With no slot flagged Chosen is -1, which is reported as Normal.
    /// </summary>
    public DISP_TYOE GetDispType() => Chosen is >= 0 and var slot ? (DISP_TYOE)slot : DISP_TYOE.Normal;

    /// <summary>
    /// The order of DISP_TYOE is the order of precedence: with Denju and Normal both flagged, index
    /// 0 wins.
    /// </summary>
    int Chosen => Array.FindIndex(_weapons, static slot => slot.isActive);

    public void SetParentNode(SceneObject? hand)
    {
        parentNode = hand;
        foreach (var (weapon, _) in _weapons)
            Hang(weapon);
    }

    public void SetWeapon(SceneObject? weapon)
    {
        (_shownWeapon, _weapons[Normal]) = (weapon, (weapon, weapon is not null));
        Hang(weapon);
        UpdateStatus();
    }

    public void SetWeaponDenju(SceneObject? weapon) => SetSpare(Denju, weapon);
    public void SetWeaponChangeForm(SceneObject? weapon) => SetSpare(ChangeForm, weapon);

    public void SetHide(HIDE_TYPE hideType, bool isHide)
    {
        // The cast turns negative values into huge ones, so a single comparison refuses those and
        // Num alike.
        if ((uint)hideType >= _hideFlags.Length)
            return;
        _hideFlags[(int)hideType] = isHide;
        UpdateStatus();
    }

    public void UpdateStatus() => _shownWeapon?.Active = IsWeaponDispActive();

    /// <summary>A hand without a taught weapon is empty meanwhile.</summary>
    public void ShowDenjuWeapon(bool isShow)
    {
        // Normal keeps its flag meanwhile, so taking this one away is enough to bring the normal
        // weapon back.
        _weapons[Denju].isActive = isShow;
        UpdateDispWeapon();
    }

    public void ShowChangeFormWeapon(bool isShow)
    {
        // Without a weapon for the changed form nothing happens, so the hand is not emptied.
        if (!_weapons[ChangeForm].Weapon)
            return;
        (_weapons[ChangeForm].isActive, _weapons[Denju].isActive, _weapons[Normal].isActive) = (isShow, false, !isShow);
        UpdateDispWeapon();
    }

    public void UpdateDispWeapon()
    {
        SwapDispWeapon();
        UpdateStatus();
    }

    void SwapDispWeapon()
    {
        var chosen = Chosen;
        for (var slot = 0; slot < _weapons.Length; slot++)
            if (slot != chosen)
                _weapons[slot].Weapon?.Active = false;
        // May be null although a slot was chosen, if that slot holds no weapon; UpdateStatus then
        // has nothing to switch.
        _shownWeapon = chosen < 0 ? null : _weapons[chosen].Weapon;
    }

    /// <summary>Undoes what a clip did to the hand's size: at once for no time, else gently.</summary>
    public void ResetWeaponScale(float time)
    {
        if (time <= 0)
            parentNode?.LocalScale = Vector3.One;
        else
            parentNode?.GetOrAdd<MotionUtil>().Initialize(MotionUtil.eUtilMode.ResetScale, 0.5f);
    }

    public void ClearNormal() => _weapons[Normal] = default;

    /// <summary>Forgets the weapons; they stay where they are.</summary>
    public void Clear()
    {
        // The hide flags go too, but parentNode stays, so the next weapon hangs in the same hand.
        Array.Clear(_hideFlags);
        Array.Clear(_weapons);
        _shownWeapon = null;
    }

    public void DestroyWeapon()
    {
        // Has to run before Clear, which empties the array that is walked here.
        foreach (var (weapon, _) in _weapons)
            weapon?.Destroy();
        Clear();
    }

    void SetSpare(int slot, SceneObject? weapon)
    {
        // A spare starts unflagged and inactive, and waits in the hand until one of the Show
        // methods flags it.
        _weapons[slot] = (weapon, false);
        weapon?.Active = false;
        Hang(weapon);
    }

    void Hang(SceneObject? weapon)
    {
        // Without a hand the weapon stays where it is; SetParentNode hangs it later, so the two
        // may be set in either order.
        if (parentNode)
            weapon?.SetParent(parentNode);
    }
}
