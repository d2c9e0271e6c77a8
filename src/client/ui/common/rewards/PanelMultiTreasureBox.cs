/*
 * Takes one box through timed steps: it waits a second, opens, lets its rewards fly out, holds
 * them and lifts them away. OnFrame adds up the time of the present step, and SetSequence sets it
 * back to zero, so each limit counts from the start of its own step. Boxes created together keep
 * the same times and so finish together. When the rise is over, OnFinishedUp tells the owner,
 * which waits for that message before it makes the list.
 */
using System.Numerics;

namespace Veylorn;

/// <summary>One of up to three boxes side by side. Its rewards fan out above it and then rise away.</summary>
public sealed class PanelMultiTreasureBox : Component
{
    public enum Sequense { None, Start, Open, CreateItems, Wait, Up, End, Max }

    /// <summary>
    /// FlySeconds has to stay below the two seconds of the Wait step, or the rewards would start to
    /// rise while still on their way to their places.
    /// </summary>
    const float WideFan = 400, NarrowFan = 150, RiseHeight = 480, RiseSeconds = 0.5f, FlySeconds = 1;

    [Ui] SceneObject _nullTreasureItem, _nullBox;
    [Ui] ClipPlayer _animation;

    string _animName = "";
    bool _isSound;
    SceneObject? _ownerObject;
    IReadOnlyList<ItemDetail> _itemList = [];
    readonly List<TreasureItemListItem> _treasureItemListItems = [];
    int _itemNum, _boxNum;
    Sequense _seq;
    float _sequenseTime;

    protected override void OnCreate() => _nullBox.Active = false;

    /// <param name="boxNum">How many boxes there are.</param>
    /// <param name="isSound">One of them opens with a sound.</param>
    public void Initialize(SceneObject owner, IReadOnlyList<ItemDetail> itemList, int boxNum, bool isSound)
    {
        (_ownerObject, _itemList, _boxNum, _isSound) = (owner, itemList, boxNum, isSound);
        // An empty list leaves the step at None: the box stays hidden and sends no end message.
        if (itemList is not [var first, ..])
            return;
        // The first reward decides for the whole box, as the caller groups them by rank. Rank 3
        // gives "TreasurBox02"; the clamp keeps other values within the three clips.
        _animName = $"TreasurBox{Math.Clamp((int)first.treasure - 1, 0, 2):D2}";
        _itemNum = itemList.Count;
        SetSequence(Sequense.Start);
    }

    public void SetSequence(Sequense seq) => (_seq, _sequenseTime) = (seq, 0);

    /// <summary>All boxes open by themselves.</summary>
    public void SetTreasureBox(bool isOpen) { }

    protected override void OnFrame()
    {
        _sequenseTime += Time.Delta;
        switch (_seq)
        {
            case Sequense.Start when _sequenseTime > 1:
                SetSequence(Sequense.Open);
                break;
            case Sequense.Open:
                Open();
                SetSequence(Sequense.CreateItems);
                break;
            // Gives the opening clip half a second before the rewards come out.
            case Sequense.CreateItems when _sequenseTime > 0.5f:
                for (var i = 0; i < _itemNum; i++)
                    CreateItem(i);
                SetSequence(Sequense.Wait);
                break;
            case Sequense.Wait when _sequenseTime > 2:
                SetSequence(Sequense.Up);
                break;
            case Sequense.Up:
                var from = _nullTreasureItem.LocalPosition;
                // Moves the common parent, so that all rewards rise together and keep their fan.
                _nullTreasureItem.Move(from, from + new Vector3(0, RiseHeight, 0), RiseSeconds, 0, Curve.BounceIn, OnFinishedUp);
                // Leaves Up in the same frame, or the next one would start a second move. The
                // owner hears of the end only from OnFinishedUp.
                SetSequence(Sequense.End);
                break;
        }
    }

    void Open()
    {
        _nullBox.Active = true;
        _animation.Play(_animName);
        if (!_isSound)
            return;
        Sfx.Play("SE_TAKARA_OPEN");
        Sfx.Play("SE_HOUSHU_OPEN_01");
    }

    void CreateItem(int index)
    {
        if (Resources.Instantiate<TreasureItemListItem>("2D/Prefab/Common/TreasureItemListItem", _nullTreasureItem) is not { } cell)
            return;
        cell.Initialize(Object, _itemList[index], reverse: true);
        // Gives each reward a depth of its own, so that overlapping icons have a fixed order.
        cell.SetDepth(index + 10);
        _treasureItemListItems.Add(cell);
        cell.Object.Move(Vector3.Zero, PlaceOf(index), FlySeconds, 0, Curve.InOut, cell.OnTreasureBoxFinished);
        cell.Object.Grow(new(0, 0, 0), FlySeconds, 0, Curve.InOut);
    }

    /// <summary>On an arc above the box; a single box has the room for a wide and flat one.</summary>
    Vector3 PlaceOf(int index)
    {
        // The places are centred on 0, and x reaches at most radius * (n - 1) / n, so the root is
        // never taken of a negative number. Three rewards in a single box get x = -267, 0 and 267,
        // and y = 149, 200 and 149 after halving.
        var radius = _boxNum == 1 ? WideFan : NarrowFan;
        var x = (index - (_itemNum - 1) * 0.5f) * 2 * radius / _itemNum;
        var y = MathF.Sqrt(radius * radius - x * x);
        return new(x, _boxNum == 1 ? y / 2 : y, 0);
    }

    void OnFinishedUp()
    {
        SetSequence(Sequense.End);
        // The message is sent by method name, so the owner's object must carry a
        // PanelMultiTreasure.
        _ownerObject?.Send(nameof(PanelMultiTreasure.OnTreasureBoxEnd));
    }
}
