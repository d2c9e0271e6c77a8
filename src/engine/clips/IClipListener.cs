namespace Veylorn.Engine;

/// <summary>A component that takes all events of its object's clips itself, in place of a method for each.</summary>
public interface IClipListener
{
    void OnClipEvent(ClipEvent happening);
}
