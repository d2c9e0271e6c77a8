/*
 * Shows one row and tells the parent object which index was tapped. Initialize must come first, as
 * it stores the index, the parent and the method name that OnSelectItem sends. A tap does not mark
 * the row by itself; that takes a call to SetSelected.
 */
namespace Veylorn;

/// <summary>A row of a list of texts.</summary>
public sealed class CommonSelectItem : Component
{
    static readonly Color _selColor = new(0.196f, 0.804f, 0.196f);

    [Ui] Label _labelTxt;
    [Ui] Sprite _hilight;
    [Ui] SceneObject _nullSelArrow;

    int _myIdex;
    SceneObject? _parentObj;
    string _method = "";

    /// <param name="scrollView">The list around it.</param>
    /// <param name="methodName">What the parent is sent on a tap, with the index.</param>
    public void Initialize(ScrollView scrollView, int index, string itemTxt, int listWidth, SceneObject parent, string methodName)
    {
        (_myIdex, _parentObj, _method) = (index, parent, methodName);
        // A list 550 wide gives 520 for touch area, highlight and label alike; the height of the
        // touch area is kept.
        var width = listWidth - 30;
        if (Get<Collider>() is { } touch)
            touch.Size = touch.Size with { X = width };
        _hilight.Width = _labelTxt.Width = width;
        SetItemTxt(itemTxt);
        _nullSelArrow.Active = false;
    }

    public void SetSelected(bool select)
    {
        _nullSelArrow.Active = select;
        _labelTxt.Color = select ? _selColor : Color.White;
    }

    public void SetItemTxt(string txt) => _labelTxt.Text = txt;
    public string GetItemTxt() => _labelTxt.Text;
    public int GetItemIndex() => _myIdex;

    public void OnSelectItem()
    {
        Sfx.Play("SE_TOUCH");
        _parentObj?.Send(_method, _myIdex);
    }
}
