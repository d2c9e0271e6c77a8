/*
 * Puts copies of the look's pieces on the page for the controls in its document, and ties them
 * back to their elements. Typing is written straight into the element, where PageForm finds it
 * when it makes a request. Clicks, and Enter in a field with a sender, go to follow with the
 * document's element, not the copy.
 */
using System.Numerics;
using AngleSharp.Dom;
using AngleSharp.Html.Dom;

namespace Veylorn.Engine;

/// <summary>Buttons, boxes to tick and fields to fill in.</summary>
sealed partial class PageWriter
{
    /// <summary>A picture in a button stands before its caption.</summary>
    const float SignSize = 36, SignGap = 6, ButtonPadding = 20;

    /// <summary>
    /// The order of the cases matters: the last input case takes every type not named above it as a
    /// line of text.
    /// </summary>
    void WriteControl(IElement element, Column at)
    {
        switch (element)
        {
            // These get no piece on the page.
            case IHtmlInputElement { Type: "hidden" or "password" or "file" }:
                break;
            case IHtmlInputElement { Type: "submit" or "button" or "image" or "reset" } button:
                AddButton(button, button.Value is { Length: > 0 } caption ? caption : "送出", at);
                break;
            case IHtmlButtonElement button:
                AddButton(button, button.TextContent, at);
                break;
            case IHtmlInputElement { Type: "checkbox" or "radio" } box:
                AddChoice(box, "", box.IsChecked, at);
                break;
            case IHtmlOptionElement option:
                AddChoice(option, option.Text, option.IsSelected, at);
                break;
            case IHtmlInputElement input:
                var field = AddField(input.Value, input.Placeholder, input.MaxLength, value => input.Value = value, at);
                // Only the form's first sender counts. If it is disabled now, Enter is not tied to
                // any other.
                if (PageForm.SenderOf(input) is { } sender && !IsDisabled(sender))
                    field.Enters.Add(() => follow(sender));
                break;
            case IHtmlTextAreaElement area:
                MakeTall(AddField(area.Value, area.Placeholder, area.MaxLength, value => area.Value = value, at), area.Rows);
                break;
        }
    }

    /// <summary>Gives a field room for several lines.</summary>
    static void MakeTall(InputField field, int lines)
    {
        var (ground, label) = (field.Get<Widget>()!, field.Label!);
        // The margin above and below the text, taken before the label grows. With a ground of 40
        // and a label of 24 it is 8, so three rows make a label of 72 and a ground of 88.
        var edge = (ground.Height - label.Height) / 2;
        field.Multiline = true;
        label.Pivot = Pivot.TopLeft;
        label.Object.LocalY = -edge;
        label.SetSize(label.Width, label.Height * Math.Clamp(lines, 2, 10));
        ground.SetSize(ground.Width, label.Height + 2 * edge);
    }

    void AddButton(IElement element, string caption, Column at)
    {
        var button = Add(element.ClassList.Contains("main") ? look.MainButton : look.Button, at);
        var (ground, label) = (button.Get<Widget>()!, button.Object.GetBelow<Label>()!);
        label.Text = caption.Trim();
        // A picture that was not loaded is left out, and the caption then stands alone.
        var sign = element.QuerySelector("img") is IHtmlImageElement { Source: { } source } && page.Pictures.TryGetValue(source, out var texture) ? texture : null;
        var room = sign is null ? 0 : SignSize + SignGap;
        // Wide enough for sign, caption and padding, but never wider than the column: a caption of
        // 100 with a sign asks for 100 + 42 + 40 = 182.
        ground.SetSize((int)Math.Min(at.Width, Math.Max(ground.Width, label.Width + room + 2 * ButtonPadding)), ground.Height);
        var middle = (ground.Min + ground.Max) / 2;
        // Centres sign and caption as a pair. For a caption of 100, centred on its pivot, the sign
        // runs from 71 to 35 left of the middle, and the caption from 29 left to 71 right.
        label.Object.LocalPosition = new(middle + new Vector2(room / 2, 0), 0);
        if (sign is not null)
        {
            var picture = look.Picture.Object.Clone(button.Object).Get<Picture>()!;
            picture.Texture = sign;
            picture.SetSize((int)SignSize, (int)SignSize);
            picture.Object.LocalPosition = new(middle.X - (label.Width + room) / 2, middle.Y + SignSize / 2, 0);
        }
        button.IsEnabled = !IsDisabled(element);
        button.Clicks.Add(() => follow(element));
    }

    void AddChoice(IElement element, string text, bool isOn, Column at)
    {
        var choice = Add(look.Choice, at);
        // Shows the state at the time of writing; the click below leaves the tick alone and only
        // passes the element on.
        choice.Object.Find("Tick")!.Active = isOn;
        var (ground, label) = (choice.Get<Widget>()!, choice.Object.Find("Caption")!.Get<Label>()!);
        label.Text = text.Trim();
        // The ground reaches to the caption's end, so the text must be set first.
        Stretch(ground, label.Object.LocalPosition.X + label.Width);
        choice.IsEnabled = !IsDisabled(element);
        choice.Clicks.Add(() => follow(element));
    }

    /// <summary>
    /// The attribute counts by being there, whatever its value.
    /// </summary>
    static bool IsDisabled(IElement element) => element.HasAttribute("disabled");

    InputField AddField(string? value, string? hint, int limit, Action<string> changed, Column at)
    {
        var field = Add(look.Input, at);
        (field.Hint, field.CharacterLimit, field.Value) = (hint ?? "", Math.Clamp(limit, 0, 1000), value ?? "");
        // Added after the first value is set, so that filling the field does not count as a change
        // by the player.
        field.Changes.Add(() => changed(field.Value));
        return field;
    }
}
