namespace Veylorn;

/// <summary>Something that lies over a screen. While it is open, what lies under it doesn't hear the back key.</summary>
public interface IWindow
{
    bool IsOpen();
}
