namespace Veylorn.Desktop;

static partial class Gallery
{
    /// <summary>What covers the screen between two scenes: on its way in, while it waits, and on its way out.</summary>
    static readonly Exhibit[] Covers = [.. Enum.GetValues<TransitionType>().Where(static t => t != TransitionType.None).Select(static type =>
        new Exhibit($"cover-{type}", _ =>
        {
            SequenceManager.CreateLoadingTransition();
            SequenceManager.StartTransition(type, SequenceManager.FinishTransition);
        })
        {
            Moments = [5, 10, 18, 36, 44, 52],
        })];
}
