/*
 * Sets the range and the starting number of the base dialog, and passes the chosen number on at OK
 * or cancel. Answering does not close it: the owner calls Dismiss, which plays the scale tween
 * backwards, and the end of that tween destroys the object.
 */
namespace Veylorn;

/// <summary>Asks how many of a present to give, and answers once.</summary>
public sealed class HeadquartersPanelNumSelectDialog : PanelNumSelectDialog
{
    [Ui] CommonItemIcon _icon;

    Action<bool, long>? _callback;

    /// <param name="tween">Else it is there at once, as when the player comes back to it.</param>
    public void CreateDialog(int itemId, long selected, long min, long max, bool tween, Action<bool, long> callback)
    {
        _beginNum = selected;
        _selectedNum = selected;
        _minNum = min;
        _maxNum = max;
        _includeEnable = true;
        _callback = callback;
        (_itemName!.Text, _itemNumLabel!.Text) = (DataManager.item.GetName(itemId), $"{HeadquartersItem.HeldOf(itemId)}");
        _icon.ShowPresent(itemId, CommonItemIcon.Size.Size_M);
        SetSelectedNum(selected);
        if (!tween)
            _dialogTweenScale.Rest(atEnd: true);
    }

    public override void OnTouchOK() => Answer(true, "SE_FIX");
    public override void OnTouchCancel() => Answer(false, "SE_CANCEL");

    public void Dismiss()
    {
        SetEnableButtons(false);
        _dialogTweenScale.PlayReverse();
    }

    void OnFinishTweenScale()
    {
        // The end of the opening tween must not destroy the dialog, so only the reverse one
        // counts.
        if (_dialogTweenScale.Direction == TweenDirection.Reverse)
            Object.Destroy();
    }

    void Answer(bool ok, string cue)
    {
        // OK and cancel share this flag, so the first touch wins and the callback hears one
        // answer.
        if (_decided)
            return;
        _decided = true;
        Sfx.Play(cue);
        // The number goes along on a cancel too, so the callback must look at ok first.
        _callback?.Invoke(ok, _selectedNum);
    }
}
