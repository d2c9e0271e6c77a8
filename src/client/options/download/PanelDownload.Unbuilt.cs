namespace Veylorn;

/// <summary>The page that fetches all data at once.</summary>
[Unbuilt("the page")]
public sealed partial class PanelDownload : Component
{
    /// <summary>It checks or downloads.</summary>
    public bool IsRunning => false;
    public bool IsDialog => false;

    /// <param name="callback">False if the player interrupts, which has stopped it.</param>
    public void CheckCancel(Action<bool> callback) => callback(false);

    /// <param name="stopped">Called once no bundle is on its way any more.</param>
    public void Stop(Action stopped) => stopped();
}
