namespace Veylorn;

/// <summary>One file on its way to the device.</summary>
public sealed class DownloadInfo
{
    public int index;
    public DeliverFileInfo? info;
    public WebClient? www;

    public string getProgressText => www is null ? "" : $"{(int)(www.progress * 100),3}%";
}
