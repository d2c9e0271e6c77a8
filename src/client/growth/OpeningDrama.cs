namespace Veylorn;

/// <summary>The special drama with which a scene introduces itself.</summary>
static class OpeningDrama
{
    /// <summary>Ends with the screen covered, for the scene to lift.</summary>
    public static IEnumerator Play(SceneObject holder, int dramaId, bool isSave)
    {
        SoundManager.GetBgmPlayer().FadeOut(0.3f);
        yield return SequenceManager.Covered();
        var viewer = PanelDrama.Create(holder)!;
        viewer.PlaySpDrama(dramaId, forbiddenSkip: false, isSave, book: false);
        yield return Wait.For(viewer.IsDramaDone);
        yield return SequenceManager.Covered();
        SoundManager.GetBgmPlayer().Stop();
        viewer.ExitEvent();
        viewer.Object.Active = false;
        viewer.Object.Destroy();
    }
}
