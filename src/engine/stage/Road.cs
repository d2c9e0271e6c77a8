using System.Globalization;

namespace Veylorn.Engine;

/// <summary>
/// A script for a <see cref="Stage"/> as a text, one step a line: "tap 同意". Empty lines and those that begin with # say nothing.
/// </summary>
public static class Road
{
    const float Patience = 30;

    static readonly Dictionary<string, Action<Stage, string>> Steps = new()
    {
        ["scene"] = static (stage, name) => stage.WaitUntil(() => Scenes.Current == name, Patience, $"the scene {name}"),
        ["see"] = static (stage, what) => stage.WaitUntil(() => stage.Sees(what), Patience, $"a sight of \"{what}\""),
        ["tap"] = static (stage, what) => stage.Tap(what),
        ["hold"] = static (stage, what) => stage.Hold(what, 1),
        ["type"] = static (stage, text) => stage.Type(text),
        ["back"] = static (stage, _) => stage.Back(),
        ["wait"] = static (stage, seconds) => stage.Run((int)(float.Parse(seconds, CultureInfo.InvariantCulture) * Time.FramesPerSecond)),
    };

    /// <param name="shot">Takes a picture of the screen.</param>
    public static void Play(Stage stage, IEnumerable<string> lines, Action<string> shot)
    {
        foreach (var line in lines.Select(static l => l.Trim()).Where(static l => l is not ("" or ['#', ..])))
        {
            var (word, rest) = line.Split(' ', 2) is [var w, var r] ? (w, r) : (line, "");
            if (word == "shot")
                shot(rest);
            else if (Steps.TryGetValue(word, out var step))
                step(stage, rest);
            else
                throw new StageException($"A road has no step \"{word}\"; there are shot, {string.Join(", ", Steps.Keys)}");
        }
    }
}
