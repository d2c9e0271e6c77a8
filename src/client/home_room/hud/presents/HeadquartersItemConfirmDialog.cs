/*
 * Shows the present's name and its amount with the unit, and hands the yes or no to the callback
 * given to Init.
 */
namespace Veylorn;

/// <summary>The last question before a present is given.</summary>
public sealed class HeadquartersItemConfirmDialog : AnswerWindow<bool>
{
    [Ui] CommonItemIcon _icon;
    [Ui] Label _itemName, _itemNum;

    public void Init(int itemid, int itemnum, Action<bool> callback)
    {
        (_itemName.Text, _itemNum.Text) = (DataManager.item.GetName(itemid), $"{itemnum}{DataManager.item.GetUnit(itemid)}");
        _icon.ShowPresent(itemid);
        BringIn(callback);
    }

    protected override void Ok() => Answer(true, "SE_FIX");
    protected override void Cancel() => Answer(false, "SE_CANCEL");

    protected override void Back()
    {
        // The back button is ignored while the tween plays, so it cannot answer a dialog still in
        // motion.
        if (!IsPlayingTween)
            Cancel();
    }
}
