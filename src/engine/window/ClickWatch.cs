namespace Veylorn.Engine;

/// <summary>Finds the clicks that began and ended between two looks at the button.</summary>
public sealed class ClickWatch
{
    int _heard, _seen;
    bool _began, _isOld, _wasDown;

    /// <summary>The button went down or up, in the window or elsewhere.</summary>
    public void Hear(bool isDown, bool isInside)
    {
        if (!isDown && _began)
            _heard++;
        (_began, _isOld) = (isDown && isInside, false);
    }

    /// <summary>Call this at each look.</summary>
    /// <returns>How many clicks nobody saw. Hearing and seeing may be a look apart, so they are counted once the button rests.</returns>
    public int CountMissing(bool isDown)
    {
        var rests = !isDown && !_wasDown;
        if (isDown && !_wasDown)
            _seen++;
        _wasDown = isDown;
        if (!rests || _began && !_isOld)
        {
            _isOld = rests;
            return 0;
        }
        // A press that is still not seen by now was somebody else's, as when a window is moved.
        var missing = Math.Max(0, _heard - _seen);
        (_heard, _seen, _began) = (0, 0, false);
        return missing;
    }
}
