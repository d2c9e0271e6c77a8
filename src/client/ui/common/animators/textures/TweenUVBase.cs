/*
 * Blends between two numbers and leaves it to the subclass's value which part of the picture's Uv
 * they move.
 */
namespace Veylorn;

/// <summary>Moves the shown part of a picture.</summary>
public abstract class TweenUVBase : Tween
{
    public float _from, _to = 1;

    Picture? _uiTex;

    public abstract float value { get; set; }

    protected Picture uiTex => _uiTex ??= Get<Picture>()!;

    public override void SetStartToCurrent() => _from = value;
    public override void SetEndToCurrent() => _to = value;

    /// <summary>
    /// From 0.2 to 1, a factor of 0.5 gives 0.6. A factor of 1.3 counts as 1, so nothing
    /// overshoots.
    /// </summary>
    protected override void Apply(float factor, bool isFinished) => value = _from + Math.Clamp(factor, 0, 1) * (_to - _from);
}
