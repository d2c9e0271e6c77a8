using System.Numerics;

namespace Veylorn;

/// <summary>The scenery of a newer world, which can close in on one of its taverns.</summary>
public sealed class PanelLotteryWorldBG : Component
{
    const string BundlePath = "Common";

    [Ui] Picture _baseTextureObject;
    [Ui] PositionTween _tweenBarPos;
    [Ui] Tween _tweenBarScale;

    string _fileName = "";
    bool _isListed;

    /// <summary>A picture that the server doesn't have is not waited for.</summary>
    public bool IsReady => !_isListed || _baseTextureObject.Texture is not null || !AssetBundleManager.Get().IsLoadingObject(typeof(Texture), _fileName);

    public void Initialize(string fileName) => _isListed = _baseTextureObject.LoadTextureFromBundle(BundlePath, _fileName = fileName, Object);

    public void FocusOn(Vector3 point)
    {
        MoveTo(point);
        _tweenBarScale.PlayForward();
    }

    public void ResetFocus()
    {
        MoveTo(Vector3.Zero);
        _tweenBarScale.PlayReverse();
    }

    void MoveTo(Vector3 point)
    {
        (_tweenBarPos.From, _tweenBarPos.To) = (_tweenBarPos.Object.LocalPosition, point);
        _tweenBarPos.Restart();
    }
}
