namespace Veylorn;

/// <summary>The scroll view around a recycling grid. Its bars measure the whole list, not the few cells that exist.</summary>
public sealed class WkitScrollViewEndless : ScrollView
{
    protected override void OnStart()
    {
        SetScrollBarColliderSize(HorizontalBar);
        SetScrollBarColliderSize(VerticalBar);
        base.OnStart();
    }

    /// <summary>The thumb can be touched wherever it is seen.</summary>
    static void SetScrollBarColliderSize(ScrollBar? bar)
    {
        if (bar?.Foreground is { } thumb && thumb)
            thumb.AutoResizeCollider = true;
    }
}
