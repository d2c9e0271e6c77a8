namespace Veylorn;

/// <summary>A file that the server delivers: its folder, there and here, and its name.</summary>
public sealed class DeliverFileInfo
{
    public string dir = "";
    public string path = "";
    bool _needToDownload;

    public bool isMarked => _needToDownload;

    public void Mark() => _needToDownload = true;
}
