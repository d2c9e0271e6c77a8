namespace Veylorn.Engine;

/// <summary>Finds the clicks that began and ended between two looks at the button.</summary>
public sealed class ClickWatch
{
    bool _began, _ended, _isOld;

    /// <summary>The button went down or up, in the window or elsewhere.</summary>
    public void Hear(bool isDown, bool isInside)
    {
        if (isDown)
            (_began, _ended, _isOld) = (isInside, false, false);
        else
            _ended = _began;
    }

    /// <summary>Call this at each look.</summary>
    /// <param name="wasSeen">The button is down, or was at the last look: whoever looks knows of this click.</param>
    public bool IsMissing(bool wasSeen)
    {
        var isMissing = _ended && !wasSeen;
        // The release may be heard one look after the press. Later than that somebody else has the mouse, as when a window is moved.
        if (wasSeen || isMissing || _isOld)
            _began = _ended = false;
        _isOld = _began;
        return isMissing;
    }
}
