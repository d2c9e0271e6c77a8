/*
 * Caps a number at the maximum from Initialize, so that 120 with a maximum of 99 shows as 99, and
 * colours a second set of labels red there.
 */
namespace Veylorn;

/// <summary>A number that turns red at its maximum and goes no further.</summary>
public sealed class SelectCount : Component
{
    [Ui] Label?[] _numLabels;
    [Ui] Label?[] _changeColorLabels;

    long _numMax;

    protected override void OnCreate() => SetNum(0);

    /// <summary>
    /// Redraws nothing, so SetNum has to follow.
    /// </summary>
    public void Initialize(long numMax) => _numMax = numMax;

    public void SetNum(long num)
    {
        var shown = Math.Min(num, _numMax);
        foreach (var label in _numLabels)
            label?.Text = StringUtil.LongToString(shown);
        foreach (var label in _changeColorLabels)
            label?.Color = shown < _numMax ? Color.White : WkitFontColorTag.TagColorRed;
    }
}
