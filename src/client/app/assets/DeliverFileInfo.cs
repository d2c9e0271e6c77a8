namespace Veylorn;

/// <summary>A file that the server delivers: its folder, there and here, and its name.</summary>
public sealed record DeliverFileInfo(string dir, string path);
