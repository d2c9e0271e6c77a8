/*
 * Walks the live objects under World.Top depth first and writes one line for each that has facts
 * to tell, indented under its nearest written ancestor.
 */
using System.Text;

namespace Veylorn.Engine;

/// <summary>The screen in words, for whoever reads why a script failed.</summary>
static class StagePicture
{
    public static string Draw()
    {
        var text = new StringBuilder();
        foreach (var child in World.Top.Children)
            Draw(text, child, 0);
        return text.Length == 0 ? "(nothing)" : text.ToString();
    }

    static void Draw(StringBuilder text, SceneObject at, int depth)
    {
        if (!at.IsLive)
            return;
        var facts = new List<string>();
        foreach (var component in at.Components)
            if (component.IsLive && Fact(component) is { } fact)
                facts.Add(fact);
        // Depth grows only when a line is written, so a button in a bare node under a panel is
        // indented by 2, not 4.
        if (facts.Count > 0)
            text.Append(' ', depth++ * 2).Append(at.Name).Append(": ").AppendJoin(", ", facts).Append('\n');
        foreach (var child in at.Children)
            Draw(text, child, depth);
    }

    /// <summary>
    /// The order matters: an empty label falls through to the Widget case and stays silent, and a
    /// secret input must be caught before the case that prints its value.
    /// </summary>
    static string? Fact(Component component) => component switch
    {
        Panel panel => $"panel {panel.Depth}",
        Label { Text.Length: > 0 } label => $"\"{label.Text.ReplaceLineEndings("\\n")}\"",
        Button button => button.IsEnabled ? "button" : "disabled button",
        InputField { Secret: true } => "secret input",
        InputField input => $"input \"{input.Value}\"",
        Widget or Collider or Tween or Grid or Table or UiCamera or Camera or UiRoot => null,
        _ => component.GetType().Name,
    };
}
