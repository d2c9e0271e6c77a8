/*
 * Turns a long press into a choice: OnPress starts a timer, OnFrame opens the grid once it runs
 * out, OnDragOver keeps selected at the item under the finger, and OnRelease calls the handlers
 * and folds the grid up. The handlers get no argument and read selected. The grid's Active flag
 * doubles as the open state, so a press released before opening calls no handler.
 */
namespace Veylorn;

/// <summary>A button that opens a list while it is held. The finger slides onto a choice and lets go.</summary>
public sealed class ButtonSelecter : Component
{
    const float PRESS_TIME = 0.4f;

    [Ui] Tween _tween;
    [Ui] Grid _gridSelcterItem;

    public readonly List<Action> onClick = [];

    /// <summary>The choice under the finger, from 1; 0 for none.</summary>
    public int selected;

    readonly List<SelecterItem> _itemList = [];
    bool _isPressed;
    float _counter;

    public void AddSelecterItem(string str)
    {
        var item = Resources.Instantiate<SelecterItem>("2D/Prefab/UI/SelecterItem", _gridSelcterItem.Object)!;
        item.Object.Name = $"{_itemList.Count:D3}_SelecterItem";
        _itemList.Add(item);
        // Counted after the item is in the list, so the first gets 1 although its name starts with
        // 000.
        item.Initialize(str, _itemList.Count);
        _gridSelcterItem.Reposition();
    }

    public void SetIndex(int index)
    {
        selected = index;
        _itemList.ForEach(item => item.ShowChosen(item.Index == index));
    }

    protected override void OnEnable() => Gestures.Listen(this, dragMove: OnDragOver);

    void OnDragOver(int finger, System.Numerics.Vector2 at, System.Numerics.Vector2 way)
    {
        if (_isPressed)
            SetIndex(Ui.HitTest(at)?.Get<SelecterItem>()?.Index ?? 0);
    }

    void OnPress() => (_isPressed, _counter) = (true, 0);

    void OnRelease()
    {
        _isPressed = false;
        if (!_gridSelcterItem.Object.Active)
            return;
        // Letting go beside the items still calls the handlers, so they must expect selected to be
        // 0.
        onClick.ForEach(handler => handler());
        _tween.PlayReverse();
    }

    /// <summary>
    /// The grid is hidden when the closing tween ends; hiding it in OnRelease would cut the
    /// movement off.
    /// </summary>
    void OnFinishedTween() => _gridSelcterItem.Object.Active = _tween.Direction == TweenDirection.Forward;

    protected override void OnFrame()
    {
        if (!_isPressed)
            return;
        _counter += Time.Delta;
        if (_counter <= PRESS_TIME || _gridSelcterItem.Object.Active)
            return;
        _gridSelcterItem.Object.Active = true;
        _tween.PlayForward();
        SetIndex(0);
    }
}
