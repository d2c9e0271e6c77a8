namespace Veylorn.Desktop;

/// <summary>A script opens no browser and posts no notice on the machine that plays it.</summary>
sealed class ScriptPlatform : IPlatform
{
    public bool IsOnline => true;

    public void KeepAwake(bool awake) { }
    public Task<bool> OpenInBrowser(Uri page) => Task.FromResult(true);
    public void Notify(int id, string title, string text, TimeSpan delay) { }
    public void CancelNotice(int id) { }
}
