namespace Veylorn;

/// <summary>Points out what is new in the menu, one message at a time.</summary>
public sealed class MenuBalloonManager : Component
{
    /// <param name="_characterId">Who says it; below 1 nobody.</param>
    /// <param name="_closeOnTouch">A touch anywhere ends it; else it stays until the menu is opened.</param>
    public readonly record struct ComboInfo(string _message, int _characterId, bool _closeOnTouch);

    readonly Queue<ComboInfo> _infoList = [];
    SceneObject? _owner, _nullBalloon, _balloonBlock;
    CommonMenuBalloon? _commonBalloon;
    bool _closeOnTouch;

    public bool IsDispCommonBalloon => _commonBalloon;

    public void Initialize(SceneObject owner, SceneObject nullBalloon, SceneObject block)
    {
        (_owner, _nullBalloon, _balloonBlock, _closeOnTouch) = (owner, nullBalloon, block, true);
        _infoList.Clear();
    }

    public void AddBalloonInfo(string? message, int characterId, bool closeOnTouch)
    {
        if (!string.IsNullOrEmpty(message))
            _infoList.Enqueue(new(message, characterId, closeOnTouch));
    }

    /// <summary>Shows the next message.</summary>
    public void BringInBalloon()
    {
        if (!_nullBalloon || !_balloonBlock || _infoList.Count == 0)
            return;
        if (!_commonBalloon)
            _commonBalloon = Resources.Instantiate<CommonMenuBalloon>("2D/Prefab/Common/Ver3/Null_MenuBalloon", _nullBalloon);
        if (!_commonBalloon)
            return;
        var info = _infoList.Dequeue();
        _commonBalloon.Initialize(_owner, info._characterId, info._message);
        _commonBalloon.BringIn();
        _balloonBlock.Active = _closeOnTouch = info._closeOnTouch;
    }

    public void DismissCommonBalloon()
    {
        if (!_commonBalloon)
            return;
        _commonBalloon.Object.Destroy();
        _commonBalloon = null;
        _balloonBlock?.Active = false;
    }

    public void OnTapBalloonBlock()
    {
        if (_closeOnTouch)
            DismissCommonBalloon();
    }
}
