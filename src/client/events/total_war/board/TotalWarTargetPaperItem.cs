/*
 * Shows a target as a paper with coloured level digits and hands a tap to the action given at
 * Initialize.
 */
namespace Veylorn;

/// <summary>A wanted poster on a board.</summary>
public sealed class TotalWarTargetPaperItem : TotalWarTargetView
{
    Action _chosen;

    public void Initialize(TotalWarTargetInfo target, Action chosen)
    {
        _chosen = chosen;
        Show(target);
        // Difficulties 0 and 1 are white, 2 is orange, higher ones red.
        var color = target.difficulty switch { < 2 => Color.White, 2 => new(1, 0.6f, 0), _ => new(1, 0, 0) };
        Array.ForEach(_targetLevel, digit => digit.Color = color);
    }

    void Execute() => _chosen();
}
