/*
 * Shows a present with its name and count, and passes its id to the callback when pushed. The
 * count is read only when UpdateItemNum runs, so that has to be called again after a present is
 * given.
 */
namespace Veylorn;

/// <summary>One present of the row, with how many are held.</summary>
public sealed class HeadquartersItem : Component
{
    static readonly Color NoneHeld = new(0.5f, 0.5f, 0.5f);

    [Ui] CommonItemIcon _icon;
    [Ui] Label _textNumber, _textName;
    [Ui] Button _button;
    [Ui] SceneObject _goBoom;

    Action<int>? _callback;

    public int ItemId { get; private set; }

    /// <summary>
    /// Without a player, nothing is held.
    /// </summary>
    public static long HeldOf(int itemId) => DataManager.user.player?.GetItemNum(itemId) ?? 0;

    public void Init(BelovedItemInfo info, Action<int> callback)
    {
        (ItemId, _callback, _textName.Text, _goBoom.Active) = (info.item_id, callback, DataManager.item.GetName(info.item_id), info.boom && info.IsEnable());
        _icon.ShowPresent(ItemId, CommonItemIcon.Size.Size_M);
        UpdateItemNum();
    }

    public void UpdateItemNum()
    {
        var (held, cap) = (HeldOf(ItemId), DataManager.config.BelovedItemNumMax);
        // If the cap were 99, 98 held would read ×98, while 99 or 120 would both read as a red 99.
        _textNumber.Text = held < cap ? $"×{held}" : "×" + CountText.Red(cap);
        _button.IsEnabled = held > 0;
        _icon.SetColor(held > 0 ? Color.White : NoneHeld);
    }

    void OnPushButton() => _callback?.Invoke(ItemId);
}
