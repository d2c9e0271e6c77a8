/*
 * Shows one day of the stamp sheet: Initialize sets its texts, icon and stamped state without
 * motion, and Stamp later marks the day and plays the stamp's clip.
 */
namespace Veylorn;

/// <summary>A day's place on the stamp sheet.</summary>
public sealed class LoginBonusItem : Component
{
    [Ui] Sprite _stampBase;
    [Ui] Label _labelDay, _labelNum;
    [Ui] CommonItemIcon _commonItemIcon;
    [Ui] ClipPlayer _stamp;

    public static LoginBonusItem? Create(SceneObject parent) => Resources.Instantiate<LoginBonusItem>("2D/Prefab/LoginBonus/LoginBonusItem", parent);

    public void Initialize(int place, ItemDetail? item, bool isStamped)
    {
        (_labelDay.Text, _labelNum.Text) = ($"第{place + 1}天", item is null ? "" : LoginBonusText.AmountOf(item));
        // A day without an item leaves the icon untouched.
        if (item is not null)
            LoginBonusText.ShowIcon(_commonItemIcon, item);
        ShowStamp(isStamped);
    }

    public void Stamp()
    {
        // This comes first because Initialize may have left the stamp's object inactive, and the
        // clip plays on that object.
        ShowStamp(true);
        _stamp.Play("LoginBonus_Stamp_In");
    }

    void ShowStamp(bool show) => (_stamp.Object.Active, _stampBase.SpriteName) = (show, show ? "mission_buttonPlate_04" : "mission_buttonPlate_03");
}
