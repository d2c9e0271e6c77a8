namespace Veylorn;

/// <summary>Tweens that are to keep in step.</summary>
public sealed class TweenCtrl
{
    readonly List<Tween> _twList = [];

    public void SearchTween(SceneObject root) => _twList.AddRange(root.GetAllBelow<Tween>().Except(_twList).ToList());

    /// <summary>Those that pass begin anew, forwards.</summary>
    public void ResetFactor(Predicate<Tween> filter) => _twList.FindAll(filter).ForEach(static tween => tween.Restart());
}
