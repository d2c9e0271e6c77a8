using Raylib_cs;

namespace Veylorn.Engine;

/// <summary>The text that programs hand each other; empty when it is no text. Without a window it stays in the game.</summary>
public static class Clipboard
{
    static string _own = "";

    public static string Text
    {
        get => Raylib.IsWindowReady() ? Raylib.GetClipboardText_() ?? "" : _own;
        set
        {
            if (Raylib.IsWindowReady())
                Raylib.SetClipboardText(value);
            else
                _own = value;
        }
    }
}
