/*
 * Places a chain's number, then lifts and fades it each frame until its time is up and the object
 * destroys itself.
 */
using System.Numerics;

namespace Veylorn;

/// <summary>The length of a chain, rising faster and faster as it fades.</summary>
public sealed class ChainInfo : Component
{
    [Ui] Sprite _numSprite, _logoSprite;

    float _dispTime = 1, _posY, _counter;

    public void SetInfo(Vector3 at, int chainNum)
    {
        var isKnown = chainNum is >= 2 and <= 8;
        DebugUtils.Assert(isKnown, $"ChainInfo.SetInfo => chainNum = {chainNum}");
        if (isKnown)
            (Object.LocalPosition, _numSprite.SpriteName, _posY, _counter) = (at, $"btl_gui_num1_{chainNum}", 0, _dispTime);
    }

    protected override void OnFrame()
    {
        if (Hud.IsPaused || _counter <= 0)
            return;
        // _posY is a step that grows: frames of 0.02 s lift it by 0.1, then 0.2, then 0.3.
        Object.LocalY += _posY += Time.Delta * 5;
        // Alpha runs from 1.2 towards 0.2, so it drops below 1 only after 0.2 s.
        _numSprite.Color = _logoSprite.Color = _logoSprite.Color.WithAlpha((_counter + 0.2f) / _dispTime);
        _counter -= Time.Delta;
        if (_counter <= 0)
            Object.Destroy();
    }
}
