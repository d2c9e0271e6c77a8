using System.Text.Json.Nodes;

namespace Veylorn.Server;

/// <summary>
/// Whoever stands on the left of the stage looks to the right, at the others. That is a picture of its own, as each mood is
/// one; scripts needn't care.
/// </summary>
static class Staging
{
    /// <summary>What the pictures that look to the right have more in their number: they follow after all moods.</summary>
    const int ToTheRight = 500000;

    public static JsonObject Face(JsonObject drama)
    {
        var cast = drama["charaList"]!.AsArray();
        var roles = cast.Select(entry => ((string)entry!).Split(',')).ToDictionary(fields => fields[1]);
        foreach (var (part, lines) in drama)
            if (part != "charaList" && lines is JsonArray scene)
                Turn(scene);
        return drama;

        void Turn(JsonArray lines)
        {
            for (var i = 0; i < lines.Count; i++)
                if (lines[i] is JsonArray scene)
                    Turn(scene);
                else if (((string)lines[i]!).Split(',') is [_, var id, _, "L", ..] fields && roles.TryGetValue(id, out var role))
                {
                    var turned = $"{int.Parse(id) + ToTheRight}";
                    if (roles.TryAdd(turned, []))
                        cast.Add($"{role[0]},{turned},{(role[2] == "0" ? $"0_{id}" : role[2])}");
                    fields[1] = turned;
                    lines[i] = string.Join(',', fields);
                }
        }
    }
}
