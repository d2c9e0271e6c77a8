/*
 * Shows one level alone or a pair of levels before and after; each SetLv switches on its own group
 * and hides the other.
 */
namespace Veylorn;

/// <summary>A level, or the way from one level to the next.</summary>
public sealed class CommonLvToLv : Component
{
    /// <summary>
    /// A template may lack either group, since missing parts are skipped.
    /// </summary>
    [Ui(Optional = true)] SceneObject? _nullSingle, _nullDouble;
    [Ui(Optional = true)] Label? _singleLv, _doubleBeforeLv, _doubleAfterLv;

    public void SetLv(int level)
    {
        Show(isSingle: true);
        _singleLv?.Text = $"{level}";
    }

    public void SetLv(int before, int after)
    {
        Show(isSingle: false);
        _doubleBeforeLv?.Text = $"{before}";
        _doubleAfterLv?.Text = $"{after}";
    }

    void Show(bool isSingle)
    {
        _nullSingle?.Active = isSingle;
        _nullDouble?.Active = !isSingle;
    }
}
