namespace Veylorn;

/// <summary>Says when a strip of banners goes on by itself: never under a finger or the mouse.</summary>
sealed class BannerClock(float seconds)
{
    /// <summary>Who clicks within this time has not seen the change yet.</summary>
    const float Reaction = 0.35f;
    /// <summary>What the mouse leaves stays for a moment.</summary>
    const float Pause = 1;

    float _passed;
    bool _wentByItself;

    /// <summary>The last change was nobody's wish, and is too fresh to have been seen.</summary>
    public bool IsUnseen => _wentByItself && _passed < Reaction;

    /// <summary>Call this each frame in which the strip may go on.</summary>
    public bool IsDue(SceneObject strip)
    {
        _passed += Time.Delta;
        if (_passed < seconds)
            return false;
        if (!Input.IsOver(strip))
            return true;
        _passed = seconds - Pause;
        return false;
    }

    public void Restart(bool byItself = false) => (_passed, _wentByItself) = (0, byItself);
}
