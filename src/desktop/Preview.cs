using Veylorn.Engine;

namespace Veylorn.Desktop;

/// <summary>Shows one template as it is written, in a window or as a picture.</summary>
static class Preview
{
    public static void Show(string path, string? shot, int width, int height)
    {
        // Whoever writes templates sees each change without a build.
        if (Directory.Exists("content/ui"))
            Templates.Folder = Path.GetFullPath("content");
        GameArt.Install(folder: null);
        using var host = new WindowHost(path, width, height);
        if (Templates.Sketch(path, UiRoot.Create()) is null)
        {
            Console.Error.WriteLine($"There is no template \"{path}\"");
            return;
        }
        if (shot is null)
        {
            host.Run();
            return;
        }
        // Letters and pictures that are painted on first use are there in the second frame.
        for (var i = 0; i < 3; i++)
            host.Step();
        host.Shot(shot);
    }
}
