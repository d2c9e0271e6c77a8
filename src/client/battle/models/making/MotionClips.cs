using System.Collections.Concurrent;
using System.Text.RegularExpressions;

namespace Veylorn;

/// <summary>
/// The game's own motions, in content/clips/Motion. Only those of the right side are written down; the left one mirrors
/// them. What a kind of body such as "human_bow" has no clip of its own for, it does as "human" does.
/// </summary>
static partial class MotionClips
{
    const string Anybody = "human";

    /// <summary>Creatures have no arms and legs to move as people do; they learn from each other first.</summary>
    static readonly Dictionary<string, string> Kin = new() { ["dragon"] = "giant", ["giant"] = "beast", ["float"] = "beast" };

    static readonly ConcurrentDictionary<string, Clip> Mirrored = [];

    /// <param name="path">As in "Motion/human_bow_l/l_wait"; null for anything else.</param>
    public static Clip? Find(string path)
    {
        if (Path().Match(path) is not { Success: true } match)
            return null;
        var name = match.Groups["name"].Value;
        var file = BodiesLike(match.Groups["body"].Value).Select(body => $"Motion/{body}_r/r_{name}").FirstOrDefault(Templates.HasClip);
        if (file is null || Templates.Clip(file) is not { } right)
            return null;
        if (match.Groups["side"].Value is "r" or "R")
            return right;
        return Mirrored.GetOrAdd(file, _ => right.Mirrored("l_" + name));
    }

    static IEnumerable<string> BodiesLike(string body)
    {
        for (; body.Length > 0; body = body[..Math.Max(0, body.LastIndexOf('_'))])
        {
            yield return body;
            if (Kin.TryGetValue(body, out var kin))
                body = kin + "_";
        }
        yield return Anybody;
    }

    [GeneratedRegex("^Motion/(?<body>.+)_(?<side>[lr])/[lr]_(?<name>.+)$", RegexOptions.IgnoreCase)]
    private static partial Regex Path();
}
