using System.Numerics;
using System.Text;
using Raylib_cs;

namespace Veylorn.Engine;

/// <summary>Hands the window's mouse, keys and text to the game.</summary>
sealed class WindowInput
{
    static readonly (KeyboardKey Key, EditKey Means)[] EditKeys =
    [
        (KeyboardKey.Backspace, EditKey.Backspace), (KeyboardKey.Delete, EditKey.Delete),
        (KeyboardKey.Left, EditKey.Left), (KeyboardKey.Right, EditKey.Right),
        (KeyboardKey.Home, EditKey.Home), (KeyboardKey.End, EditKey.End),
        (KeyboardKey.Enter, EditKey.Submit), (KeyboardKey.KpEnter, EditKey.Submit),
        (KeyboardKey.Escape, EditKey.Cancel),
    ];

    static readonly KeyboardKey[] CommandKeys = [KeyboardKey.LeftControl, KeyboardKey.RightControl, KeyboardKey.LeftSuper, KeyboardKey.RightSuper];

    readonly ButtonEvents _button = new();
    readonly ClickWatch _clicks = new();
    bool _left, _right, _hasMouseCome;
    Vector2 _at;

    /// <summary>Call this before the window is asked for its events, and <see cref="Read"/> afterwards.</summary>
    public void Listen()
    {
        var isInside = (bool)Raylib.IsCursorOnScreen();
        while (_button.Next() is { } isDown)
            _clicks.Hear(isDown, isInside);
    }

    /// <summary>Takes what came since the window was last asked.</summary>
    public void Read()
    {
        ReadMouse();
        foreach (var (key, means) in EditKeys)
            if (Raylib.IsKeyPressedRepeat(key))
                Input.Edit(means);
        // The queue also knows the keys that are up again by now.
        var isCommand = CommandKeys.Any(static key => Raylib.IsKeyDown(key));
        while (Raylib.GetKeyPressed() is > 0 and var pressed)
        {
            isCommand |= CommandKeys.Contains((KeyboardKey)pressed);
            Press((KeyboardKey)pressed, isCommand);
        }
        while (TypeLetter())
        {
        }
    }

    /// <returns>Whether there was one.</returns>
    static bool TypeLetter()
    {
        if (Raylib.GetCharPressed() is not (> 0 and var letter))
            return false;
        Input.Type(new Rune(letter).ToString());
        return true;
    }

    static void Press(KeyboardKey pressed, bool isCommand)
    {
        if (pressed == KeyboardKey.Escape && InputField.Selected is null)
            Input.Back();
        else if (pressed == KeyboardKey.F11)
            Raylib.ToggleBorderlessWindowed();
        else if (pressed == KeyboardKey.V && isCommand)
            Input.Type(Clipboard.Text);
        // Keys and letters wait in two queues. Who types fast presses Enter in the same frame as the last letter.
        else if (pressed is >= KeyboardKey.Space and <= KeyboardKey.Grave or >= KeyboardKey.Kp0 and < KeyboardKey.KpEnter)
            TypeLetter();
        foreach (var (key, means) in EditKeys)
            if (key == pressed)
                Input.Edit(means);
    }

    void ReadMouse()
    {
        // The mouse counts in the window's units from the top, the game in real pixels from the bottom.
        var mouse = Raylib.GetMousePosition() * Raylib.GetRenderHeight() / Math.Max(1, Raylib.GetScreenHeight());
        var at = new Vector2(mouse.X - Screen.Margin.X, Screen.Height + Screen.Margin.Y - mouse.Y);
        // Beside the picture there may be things that nobody sees yet.
        var isInside = at.X >= 0 && at.X < Screen.Width && at.Y >= 0 && at.Y < Screen.Height;
        // A window that opens under the mouse hears of it only when it has left.
        _hasMouseCome |= Raylib.IsCursorOnScreen();
        Input.Mouse = isInside && (Raylib.IsCursorOnScreen() || !_hasMouseCome) ? at : null;
        var (left, right) = (Raylib.IsMouseButtonDown(MouseButton.Left) && (_left || isInside), (bool)Raylib.IsMouseButtonDown(MouseButton.Right));
        if (left != _left)
        {
            if (left)
                Input.Press(0, at);
            else
                Input.Release(0, at);
        }
        else if (left && at != _at)
            Input.Move(0, at);
        for (var missing = _clicks.CountMissing(left); missing > 0 && isInside; missing--)
        {
            Input.Press(0, at);
            Input.Release(0, at);
        }
        if (right != _right)
            Input.SecondButton(right ? FingerPhase.Began : FingerPhase.Ended, at);
        else if (right && at != _at)
            Input.SecondButton(FingerPhase.Moved, at);
        if (Raylib.GetMouseWheelMove() is not 0 and var notches)
            Input.Wheel(notches, at);
        (_left, _right, _at) = (left, right, at);
    }
}
