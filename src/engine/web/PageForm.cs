using AngleSharp.Dom;
using AngleSharp.Html.Dom;

namespace Veylorn.Engine;

/// <summary>What the player fills in lives in the page's document; this changes it and makes the request out of it.</summary>
static class PageForm
{
    /// <summary>Ticks a box or takes the tick away; of choices that exclude each other, the others lose theirs.</summary>
    public static void Tick(IElement choice)
    {
        switch (choice)
        {
            case IHtmlOptionElement option when option.Ancestors<IHtmlSelectElement>().FirstOrDefault() is { } select:
                foreach (var other in select.Options)
                    other.IsSelected = other == option ? !select.IsMultiple || !option.IsSelected : select.IsMultiple && other.IsSelected;
                break;
            case IHtmlInputElement { Type: "radio" } radio:
                foreach (var other in radio.Owner!.QuerySelectorAll<IHtmlInputElement>("input[type=radio]"))
                    if (other.Name == radio.Name && other.Form == radio.Form)
                        other.IsChecked = other == radio;
                break;
            case IHtmlInputElement box:
                box.IsChecked = !box.IsChecked;
                break;
        }
    }

    /// <summary>Empties the form again, if that is what the button is for.</summary>
    public static bool Reset(IElement button)
    {
        if (TypeOf(button) != "reset")
            return false;
        (button.Closest("form") as IHtmlFormElement)?.Reset();
        return true;
    }

    /// <summary>The first button that sends the field's form does so for the Enter key, too.</summary>
    public static IElement? SenderOf(IHtmlInputElement field) => field.Form?.QuerySelectorAll("button, input").FirstOrDefault(Sends);

    static bool Sends(IElement button) => TypeOf(button) is "submit" or "image";

    static string TypeOf(IElement button) => button is IHtmlButtonElement named ? named.Type : (button as IHtmlInputElement)?.Type ?? "";

    /// <summary>Where the form of that button leads, and what is posted there; null for a button that sends none.</summary>
    public static (string Address, HttpContent? Body)? Submit(IElement button)
    {
        if (!Sends(button) || button is not IHtmlElement sender || sender.Closest("form") is not IHtmlFormElement form || form.GetSubmission(sender) is not { } request)
            return null;
        if (request.Method != AngleSharp.Io.HttpMethod.Post)
            return (request.Target.Href, null);
        var body = new StreamContent(request.Body);
        body.Headers.TryAddWithoutValidation("Content-Type", request.MimeType);
        return (request.Target.Href, body);
    }
}
