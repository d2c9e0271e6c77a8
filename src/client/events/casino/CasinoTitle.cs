namespace Veylorn;

/// <summary>Something that comes in with one clip, stays, and leaves with another.</summary>
public abstract class CasinoTitle(string inClip = "CasinoRaceTitle_Start", string outClip = "CasinoRaceTitle_End") : Component
{
    [Ui] ClipPlayer _anim;

    bool _bIn, _bHide;

    protected bool IsIn => _bIn && !_anim.IsPlaying(inClip);

    public bool isFinish() => _bHide && !_anim.IsPlaying(outClip);
    public void dispStart() => _bIn = _anim.Play(inClip);
    public void hideStart() => _bHide = _anim.Play(outClip);
}
