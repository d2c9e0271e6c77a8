/*
 * Shows one strength with its name plate, figures and up to three bars. The Type chooses which
 * group of figures is visible and which label SetValueMax writes, so it is set before the maximum.
 * The bars share one way of sizing: value times the width of one point. Labels, roots and bars are
 * optional, so a compact layout can leave them out.
 */
namespace Veylorn;

/// <summary>One of a weapon's three strengths: what it raises, its figures and, where there is room, a gauge.</summary>
public sealed class WeaponStrength : Component
{
    /// <summary>Both figures, or the maximum alone.</summary>
    public enum ParamType { NORMAL, MAX }

    /// <summary>
    /// Added to a full bar's width by Correct. With a maximum of 100 and 2 units a point, one point
    /// becomes (200 - 4) / 100 = 1.96, so a full bar is 196 in a groove of 200.
    /// </summary>
    public const int GaugeWidthCorrect = -4;

    [Ui] Label _categoryName;
    [Ui] Sprite _categoryNameArea;
    [Ui(Optional = true)] Label? _categoryDetail, _currentValLabel, _maxValLabel, _maxOnlyLabel;
    [Ui(Optional = true)] Sprite? _gaugeBase, _gaugeStrength, _gaugeGrowth;
    [Ui(Optional = true)] SceneObject? _paramsRoot, _maxParamsRoot;

    ParamType type;

    public ParamType Type
    {
        get => type;
        set
        {
            type = value;
            // The roots are switched only when both exist; the type is stored either way and still
            // steers SetValueMax.
            if (_paramsRoot && _maxParamsRoot)
                (_paramsRoot.Active, _maxParamsRoot.Active) = (type == ParamType.NORMAL, type == ParamType.MAX);
        }
    }

    /// <summary>The width of one point with which a full bar ends just inside its groove.</summary>
    public static float Correct(float gaugeSize, int max) => max == 0 ? gaugeSize : (max * gaugeSize + GaugeWidthCorrect) / max;

    public void SetCategory(int weaponParamId, WeaponInfo.ParamDisp paramDisp) => WeaponInfo.SetWeaponPlateColor(_categoryNameArea, _categoryName, weaponParamId, paramDisp);
    public void SetCategoryDetail(string text) => _categoryDetail?.Text = text;
    public void SetValueCurrent(int value) => _currentValLabel?.Text = StringUtil.IntToString(value);

    /// <summary>
    /// A negative value prints no figure, which blanks the label unless a slash is asked for.
    /// </summary>
    public void SetValueMax(int value, bool isSlash) =>
        (type == ParamType.NORMAL ? _maxValLabel : _maxOnlyLabel)?.Text = (isSlash ? "/" : "") + (value < 0 ? "" : StringUtil.IntToString(value));

    public void SetGauge(int currentValue, int maxValue, float gaugeSize)
    {
        SetGaugeBase(maxValue, gaugeSize);
        // The groove takes the plain size and the strength bar the corrected one. Callers of
        // SetGaugeCurrent and SetGaugeGrowth get no correction there and must pass the size they
        // want.
        SetGaugeCurrent(currentValue, Correct(gaugeSize, maxValue));
    }

    public void SetGaugeBase(int maxValue, float gaugeSize) => SetGaugeMark(_gaugeBase, maxValue, gaugeSize);
    public void SetGaugeCurrent(int currentValue, float gaugeSize) => SetGaugeMark(_gaugeStrength, currentValue, gaugeSize);
    public void SetGaugeGrowth(int grownValue, float gaugeSize) => SetGaugeMark(_gaugeGrowth, grownValue, gaugeSize);
    public void SetGaugeCurrentColor(Color topColor, Color bottomColor) => _gaugeStrength?.Gradient = (topColor, bottomColor);

    /// <summary>
    /// At zero or below the bar is hidden and keeps its old width; otherwise the width is cut to a
    /// whole number, so 3 points of 0.5 give 1.
    /// </summary>
    static void SetGaugeMark(Sprite? bar, int value, float gaugeSize)
    {
        if (value > 0)
            bar?.Width = (int)(value * gaugeSize);
        bar?.Object.Active = value > 0;
    }
}
