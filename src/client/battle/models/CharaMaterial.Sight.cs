namespace Veylorn;

// A body comes and goes at once, with a flicker, or by turning translucent.
public sealed partial class CharaMaterial
{
    const float FlickerSeconds = 0.15f;
    const int SolidQueue = 2000;

    struct Sight()
    {
        public bool IsVisible = true, Fades, Flickers, IsLit;
        public float ChangeLeft, FlickerTime, Opacity = 1;
    }

    Sight _sight = new();

    /// <summary>The player must still find the party's hidden ones; hidden enemies are to be missed.</summary>
    float HiddenOpacity => _myBehavior is { _type: eCharaType.ENEMY } ? 0.1f : 0.4f;

    public void SetVisibleForce(bool visible)
    {
        if (BeginChange(visible, 0, fades: false))
            ShowRenderer(visible);
    }

    /// <summary>Flickers for a second first.</summary>
    public void SetVisible(bool visible)
    {
        if (BeginChange(visible, 1, fades: false))
            ShowRenderer(visible);
    }

    /// <summary>A body hidden this way stays translucent.</summary>
    public void SetVisibleTrans(bool visible, float time = 1)
    {
        if (BeginChange(visible, time, fades: true) && (!visible || time <= 0))
            SetOpacity(visible ? 1 : HiddenOpacity);
    }

    /// <summary>Flickers until it is told to stop.</summary>
    public void SetBlink2(bool enable)
    {
        (_sight.Flickers, _sight.FlickerTime) = (enable, 0);
        if (!enable)
            ShowRenderer(_sight.IsVisible);
    }

    bool BeginChange(bool visible, float seconds, bool fades)
    {
        if (visible == _sight.IsVisible)
            return false;
        _sight = _sight with { IsVisible = visible, ChangeLeft = seconds, Fades = fades, FlickerTime = 0, IsLit = false };
        return true;
    }

    void UpdateSight()
    {
        if (!_sight.Flickers && _sight.ChangeLeft <= 0)
            return;
        var fades = _sight is { Fades: true, Flickers: false };
        if (!_sight.Flickers && (_sight.ChangeLeft -= Time.Delta) <= 0)
        {
            ShowRenderer(fades || _sight.IsVisible);
            SetOpacity(fades && !_sight.IsVisible ? HiddenOpacity : 1);
        }
        else if ((_sight.FlickerTime += Time.Delta) > FlickerSeconds)
        {
            _sight.FlickerTime -= FlickerSeconds;
            if (fades)
                SetOpacity((_sight.IsLit = !_sight.IsLit) ? 1 : HiddenOpacity);
            else
                ShowRenderer(_renderer is { Enabled: false });
        }
    }

    void ShowRenderer(bool show) => _renderer?.Enabled = show;

    // The characters' shader takes the outline's opacity for that of the whole body.
    void SetOpacity(float opacity)
    {
        _sight.Opacity = opacity;
        foreach (var renderer in _driven)
            foreach (var material in renderer.Materials)
            {
                material?.Set("_OutlineColor", material.GetColor("_OutlineColor").WithAlpha(opacity));
                material?.Queue = opacity < 1 ? Material.FirstClearQueue : SolidQueue;
            }
    }
}
