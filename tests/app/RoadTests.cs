namespace Veylorn.Tests;

/// <summary>What the roads must cover, read from their text; playing them is not done here.</summary>
public sealed class RoadTests
{
    const string ScenesFolder = "scenes/";

    /// <summary>No way leads there; the gallery shows it.</summary>
    const string Closed = "DuelGatePartySelect";

    [Fact]
    public void Every_scene_is_waited_for_and_then_photographed()
    {
        var roads = Directory.GetFiles(Path.Combine(AppContext.BaseDirectory, "roads"), "*.road", SearchOption.AllDirectories);
        var scenes = Templates.Paths.Where(path => path.StartsWith(ScenesFolder, StringComparison.Ordinal)).Select(path => path[ScenesFolder.Length..]);
        Assert.Equal([Closed], scenes.Except(roads.SelectMany(Photographed)));
    }

    /// <summary>A scene and the one that is added to it are named in a row, and share the picture.</summary>
    static IEnumerable<string> Photographed(string road)
    {
        var (shown, previous) = (new List<string>(), "");
        foreach (var (word, text) in File.ReadLines(road).Select(Road.Split))
        {
            if (word == "scene")
                shown = previous == "scene" ? [.. shown, text] : [text];
            else if (word is "shot" or "snap")
                foreach (var scene in shown)
                    yield return scene;
            previous = word;
        }
    }
}
