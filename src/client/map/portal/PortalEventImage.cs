/*
 * Chooses among the pictures valid at the given time, by chance if there are several, and puts up
 * background, character and message. If none is valid, a new PortalImage goes the same way.
 */
namespace Veylorn;

/// <summary>One of an event's pictures: somebody before a place, with something to say.</summary>
public sealed class PortalEventImage : Component
{
    [Ui] Picture _background, _character;
    [Ui] SceneObject _nullMessage;
    [Ui] Label _message;

    public void BringIn(int time, PortalImage[]? pictures)
    {
        var current = (pictures ?? []).Where(picture => picture.IsTimeValid(time)).ToList();
        SetImageData(current.Count == 0 ? new() : current[current.Count == 1 ? 0 : Rng.Range(0, current.Count)]);
    }

    public void SetImageData(PortalImage picture)
    {
        Show(_background, PortalImage.BgBundlePath, picture.bg_img);
        Show(_character, PortalImage.CharacterBundlePath, picture.chara);
        (_nullMessage.Active, _message.Text) = (picture.GetText() is not null, picture.GetText() ?? "");
    }

    void Show(Picture widget, string folder, string name)
    {
        // Takes off the former picture first, so that an empty name or a missing bundle doesn't
        // leave the last event's standing.
        widget.ShowBuiltIn(null);
        if (name != "" && !widget.LoadTextureFromBundle(folder, name, Object))
            DebugUtils.LogError($"{nameof(PortalEventImage)}::{nameof(SetImageData)} bundle is not found. [{folder}/{name}]");
    }
}
