/*
 * Loads a base picture and its decorations from a bundle, keeps them hidden until asked, and moves
 * and scales the scenery with two tweens. Initialize starts the loads without waiting for them, so
 * IsReady has to be polled to learn when the pictures can be shown.
 */
using System.Numerics;

namespace Veylorn;

/// <summary>The scenery of a newer world, which can close in on one of its taverns.</summary>
public sealed class PanelLotteryWorldBG : Component
{
    const string BundlePath = "Common";

    [Ui] BundledUITexture _baseTextureObject;
    [Ui] List<BundledUITexture> _decorationTextureObjets = [];
    [Ui] PositionTween _tweenBarPos;
    [Ui] Tween _tweenBarScale;

    public bool IsReady => _baseTextureObject.IsReady && _decorationTextureObjets.TrueForAll(static picture => picture.IsReady);

    /// <summary>Nothing shows before <see cref="SetTextureActive"/>.</summary>
    public void Initialize(string fileName)
    {
        SetTextureActive(false);
        // The name applies to the base picture; the decorations load under the names they already
        // hold.
        _baseTextureObject.fileName = fileName;
        StartRoutine(_baseTextureObject.Load(BundlePath));
        _decorationTextureObjets.ForEach(picture => StartRoutine(picture.Load(BundlePath)));
    }

    public void SetTextureActive(bool active)
    {
        _baseTextureObject.uiTexture.Enabled = active;
        _decorationTextureObjets.ForEach(picture => picture.uiTexture.Enabled = active);
    }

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

    /// <summary>
    /// Starts from wherever the scenery is now, so a move that interrupts another one doesn't jump.
    /// </summary>
    void MoveTo(Vector3 point)
    {
        (_tweenBarPos.From, _tweenBarPos.To) = (_tweenBarPos.Object.LocalPosition, point);
        _tweenBarPos.Restart();
    }
}
