namespace Veylorn;

// A body comes and goes at once, with a flicker, or by turning translucent.
public sealed partial class CharaMaterial
{
    const float FlickerSeconds = 0.15f;
    const int SolidQueue = 2000;

    struct Sight()
    {
        public bool _isVisible = true, _bTransVisible, _isBlink2;
        public float _visibleTimer, _blink2Timer, _alpha = 1;
        public int _visibleTransCount;
    }

    Sight _sight = new();

    /// <summary>The player must still find the party's hidden ones; hidden enemies are to be missed.</summary>
    float _visibleTransAlpha => _myBehavior is { _type: eCharaType.ENEMY } ? 0.1f : 0.4f;

    public void SetVisibleForce(bool visible)
    {
        if (!BeginChange(visible, 0, fades: false))
            return;
        ShowRenderer(visible);
        // It may have broken off a fade.
        if (visible && _sight._alpha < 1)
            changeInvisibleShader(true);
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
            changeInvisibleShader(visible);
    }

    /// <summary>Flickers until it is told to stop.</summary>
    public void SetBlink2(bool enable)
    {
        (_sight._isBlink2, _sight._blink2Timer) = (enable, 0);
        if (!enable)
            ShowRenderer(_sight._isVisible);
    }

    bool BeginChange(bool visible, float seconds, bool fades)
    {
        if (visible == _sight._isVisible)
            return false;
        _sight = _sight with { _isVisible = visible, _visibleTimer = seconds, _bTransVisible = fades, _blink2Timer = 0, _visibleTransCount = 0 };
        return true;
    }

    void UpdateSight()
    {
        if (!_sight._isBlink2 && _sight._visibleTimer <= 0)
            return;
        var fades = _sight is { _bTransVisible: true, _isBlink2: false };
        if (!_sight._isBlink2)
            _sight._visibleTimer -= Time.Delta;
        if (!_sight._isBlink2 && _sight._visibleTimer <= 0)
        {
            ShowRenderer(fades || _sight._isVisible);
            changeInvisibleShader(!fades || _sight._isVisible);
            return;
        }
        _sight._blink2Timer += Time.Delta;
        if (_sight._blink2Timer <= FlickerSeconds)
            return;
        _sight._blink2Timer -= FlickerSeconds;
        if (fades)
            changeInvisibleShader(++_sight._visibleTransCount % 2 == 1);
        else
            ShowRenderer(_renderer is { Enabled: false });
    }

    void ShowRenderer(bool show) => _renderer?.Enabled = show;

    /// <param name="enable">Solid; else as faint as a hidden body is.</param>
    void changeInvisibleShader(bool enable) => setInvisiblerAlphaAllMaterial(enable ? 1 : _visibleTransAlpha);

    void setInvisiblerAlphaAllMaterial(float alpha)
    {
        _sight._alpha = alpha;
        foreach (var renderer in _invisibleTransData)
            foreach (var material in renderer.Materials)
                if (material is not null)
                    setInvisibleAlpha(material, alpha);
    }

    // The characters' shader takes the outline's opacity for that of the whole body.
    static void setInvisibleAlpha(Material material, float alpha)
    {
        material.Set("_OutlineColor", material.GetColor("_OutlineColor").WithAlpha(alpha));
        material.Queue = alpha < 1 ? Material.FirstClearQueue : SolidQueue;
    }
}
