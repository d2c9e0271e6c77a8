/*
 * Fills one row of the present list from a PresentInfo and passes its taps on to SeqPresent.
 * Initialize must come before SetPresentItem, which needs the texture manager, and both before a
 * tap. The tick is drawn from info.check, so it changes only when SetPresentItem runs again.
 */
using System.Globalization;

namespace Veylorn;

/// <summary>One row of the present box.</summary>
public sealed class PresentInfoItem : Component
{
    [Ui] CommonItemIcon _commonItemIcon;
    [Ui] Label _presentTitle, _presentInfo;
    [Ui] SceneObject _checkMark, _nullCover;
    [Ui] Sprite _weaponType;
    [Ui] Button _btnReceive;

    SeqPresent _parent;
    CardResourceManager _texManager;
    PresentInfo _info;

    public void Initialize(SeqPresent parent, CardResourceManager texManager) => (_parent, _texManager) = (parent, texManager);

    public void SetPresentItem(PresentInfo info)
    {
        _info = info;
        var item = info.data ?? new();
        // Written back into the present itself, and needed before the title below, which falls
        // back on it.
        info.name = ItemTreasureBox.GetItemNameByItemDetail(item);
        _commonItemIcon.Initialize(item.type, item.id, _texManager, _texManager.GetDummyIconTex(), forceAssignIconName: false);
        var weapon = item.type == TreasureKind.weapon_ev ? daCharacter.GetWeaponType(item) : -1;
        _weaponType.Object.Active = weapon >= 0;
        if (_weaponType.Object.Active)
            _weaponType.SpriteName = $"com_WeaponIconSmall_{weaponParameter.GetWeaponTypeIconID((WeaponKind)weapon):D2}";
        // A title of its own wins. Honor phrases and plates show the bare name, the rest an
        // amount, such as 12000 as "x 12,000" in any locale.
        _presentTitle.Text = info.title.Length > 0 ? info.title
            : item.type is TreasureKind.honor_phrase or TreasureKind.honor_plate ? info.name
            : string.Create(CultureInfo.InvariantCulture, $"{info.name} x {item.val:#,0}");
        _presentInfo.Text = info.text.Replace("\\n", "\n");
        _checkMark.Active = info.check;
    }

    public void EnableCheckBox(bool enable) => _nullCover.Active = !enable;
    public void EnableReceive(bool enable) => _btnReceive.IsEnabled = enable;

    public void OnClickReceive() => _parent.OnClickReceive(_info);

    public void OnClickCheck()
    {
        if (!_nullCover.Active)
            _parent.OnClickCheckBox(_info);
    }
}
