/*
 * Adds up frame time and, once the current picture's time is exceeded, moves on, wrapping at the
 * end of the picture list, so the time list needs at least as many entries.
 */
namespace Veylorn;

/// <summary>Shows some pictures in turn, each for its own time.</summary>
public sealed class LoadingAnim : Component
{
    [Ui] Picture _tipsTexture;
    [Ui] Texture[] _tipsTexList;
    [Ui] float[] _tipsTimeList;

    int _tipsTexId;
    float _tipsTexCnt;

    protected override void OnFrame()
    {
        _tipsTexCnt += Time.Delta;
        if (_tipsTexCnt <= _tipsTimeList[_tipsTexId])
            return;
        (_tipsTexId, _tipsTexCnt) = ((_tipsTexId + 1) % _tipsTexList.Length, 0);
        _tipsTexture.Texture = _tipsTexList[_tipsTexId];
    }
}
