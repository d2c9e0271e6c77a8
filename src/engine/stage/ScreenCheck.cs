using System.Numerics;
using System.Text.RegularExpressions;

namespace Veylorn.Engine;

/// <summary>Looks at the screen as a proof-reader would. It needs no window.</summary>
public static partial class ScreenCheck
{
    const int SmallestType = 14;

    /// <summary>Lines of text have air above and below their letters, so boxes may meet by this share of the type's size.</summary>
    const float Air = 0.3f;

    /// <summary>What is fainter is on its way in or out.</summary>
    const float Faint = 0.5f;

    /// <summary>Whether a picture only stands in for one that nobody has drawn.</summary>
    public static Func<Texture, bool> IsStandIn { get; set; } = static _ => false;

    /// <returns>One line for each fault.</returns>
    public static List<string> Run()
    {
        var seen = World.FindAll<Widget>().Where(IsSeen).ToList();
        var labels = seen.OfType<Label>().Where(static label => !string.IsNullOrWhiteSpace(label.Text)).ToList();
        return
        [
            .. seen.Select(widget => FaultOf(widget) is { } fault ? $"{widget.Object}: {fault}" : null).OfType<string>(),
            .. Overlaps(labels),
            .. World.FindAll<Button>().Where(IsOutOfReach).Select(static button => $"{button.Object}: the button lies outside the screen"),
        ];
    }

    static bool IsSeen(Widget widget) =>
        widget is { IsLive: true, FinalAlpha: > Faint, Panel: { } panel } && widget.Object.GetAbove<Unchecked>() is null
        && widget.Object.Scale is { X: not 0, Y: not 0 } && MiddleOf(widget) is var middle && !panel.ClipsOut(middle) && IsOnScreen(widget.Object, middle, 0);

    static Vector3 MiddleOf(Widget widget) => widget.Object.FromLocal(new((widget.Min + widget.Max) / 2, 0));

    static string? FaultOf(Widget widget) => widget switch
    {
        Label { IsCut: true } label => $"\"{label.Text}\" is cut",
        Label { PrintedFontSize: < SmallestType } label when label.PrintedFontSize < label.FontSize => $"\"{label.Text}\" is shrunk to {label.PrintedFontSize} units",
        Label label when label.Lines.Any(RawMark.IsMatch) => $"\"{label.Text}\" shows a raw mark",
        Sprite { SpriteName: not ("" or Sprite.Plain), Image: null } sprite => $"nothing draws the sprite \"{sprite.SpriteName}\"",
        Picture { Texture: { } texture } when IsStandIn(texture) => $"nothing paints the picture \"{texture.Name}\"",
        _ => null,
    };

    static IEnumerable<string> Overlaps(List<Label> labels)
    {
        foreach (var inPanel in labels.GroupBy(static label => label.Panel!))
        {
            var boxes = inPanel.Select(label => (Label: label, Box: LettersOf(label, inPanel.Key))).ToArray();
            for (var i = 0; i < boxes.Length; i++)
                for (var j = 0; j < i; j++)
                    // The same text twice is a shadow or a glow.
                    if (boxes[i].Label.Text != boxes[j].Label.Text && Meet(boxes[i].Box, boxes[j].Box) && !IsCovered(boxes[j].Label, boxes[i].Label))
                        yield return $"{boxes[i].Label.Object}: \"{boxes[i].Label.Text}\" lies over \"{boxes[j].Label.Text}\"";
        }
    }

    static Bounds LettersOf(Label label, Panel panel)
    {
        var (min, max) = label.PrintedBox;
        var air = new Vector2(1, label.PrintedFontSize * Air);
        var place = label.Object.PlaceIn(panel.Object) ?? Matrix4x4.Identity;
        return Bounds.Empty.With(Vector3.Transform(new(min + air, 0), place)).With(Vector3.Transform(new(max - air, 0), place));
    }

    static bool Meet(Bounds a, Bounds b) => a.Min.X < b.Max.X && b.Min.X < a.Max.X && a.Min.Y < b.Max.Y && b.Min.Y < a.Max.Y;

    /// <summary>The upper text has a ground of its own, which hides the lower one.</summary>
    static bool IsCovered(Label one, Label other)
    {
        var (lower, upper) = Rank(one).CompareTo(Rank(other)) < 0 ? (one, other) : (other, one);
        return lower.Panel!.Object.GetAllBelow<Widget>(inactive: false).Exists(ground =>
            ground is Sprite or Picture && ground.FinalAlpha > Faint && ground.Panel == lower.Panel
            && Rank(ground).CompareTo(Rank(lower)) > 0 && Rank(ground).CompareTo(Rank(upper)) < 0 && Holds(ground, MiddleOf(lower)));

        static (int, int) Rank(Widget widget) => (widget.Depth, widget.Order);
        static bool Holds(Widget ground, Vector3 point) => ground.Object.ToLocal(point).AsVector2() is var at && Vector2.Clamp(at, ground.Min, ground.Max) == at;
    }

    /// <summary>One that is wholly outside waits for its turn; one that the edge cuts in half was meant to be seen.</summary>
    static bool IsOutOfReach(Button button)
    {
        if (button.Get<Widget>() is not { FinalAlpha: > Faint } widget || !button.IsLive
            || button.Object.GetAbove<IDraggable>() is not null || button.Object.GetAbove<Unchecked>() || widget.Panel is { WorldClip: not null })
            return false;
        var middle = MiddleOf(widget);
        return !IsOnScreen(button.Object, middle, 0) && IsOnScreen(button.Object, middle, Math.Min(widget.Width, widget.Height) / 2f - 1);
    }

    static bool IsOnScreen(SceneObject node, Vector3 point, float margin) =>
        node.GetAbove<UiRoot>() is not { } root || Vector2.Abs(root.Object.ToLocal(point).AsVector2()) - root.Size / 2 is var beyond && beyond.X <= margin && beyond.Y <= margin;

    [GeneratedRegex(@"\{\d+(:[^}]*)?\}|\[(-|/?c|[0-9A-Fa-f]{6})\]")]
    private static partial Regex RawMark { get; }
}
