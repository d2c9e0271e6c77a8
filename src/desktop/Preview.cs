using Veylorn.Engine;

namespace Veylorn.Desktop;

/// <summary>Shows one template as it is written, in a window or as a picture.</summary>
static class Preview
{
    public static void Show(Arguments arguments)
    {
        var path = arguments["--preview"] ?? throw new ArgumentException("Name a template, as in --preview Common/Panel_Common");
        var (shot, (width, height)) = (arguments.Shot, arguments.Size);
        GameArt.Install(folder: null);
        using var host = new WindowHost(path, width, height);
        var sketch = Templates.Sketch(path, UiRoot.Create()) ?? throw new ArgumentException($"There is no template \"{path}\"");
        // A window begins closed. Alone it is opened, in its screen it is left out.
        if (sketch.Find("_dialogRoot") is { } window && window.GetAbove<Panel>() is { } panel)
            (panel.Object == sketch ? window : panel.Object).Active = panel.Object == sketch;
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
