namespace Veylorn;

/// <summary>The row of cells that counts sympathy skills, and flares up when it is full.</summary>
public sealed class KSympathyGauge : Component
{
    [Ui] ClipPlayer _anim;
    [Ui] SceneObject[] _gaugeArray;

    bool _animPlay;
    int _lastGaugeNum;

    public void DispGaugeNum(int num)
    {
        _lastGaugeNum = _animPlay ? num : 0;
        if (_animPlay)
            return;
        for (var i = 0; i < _gaugeArray.Length; i++)
            _gaugeArray[i].Active = i < num;
        _animPlay = num >= _gaugeArray.Length && _anim.Play();
    }

    protected override void OnFrame()
    {
        if (!_animPlay || _anim.IsPlaying())
            return;
        _animPlay = false;
        DispGaugeNum(_lastGaugeNum);
    }
}
