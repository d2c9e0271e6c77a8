namespace Veylorn.Engine;

/// <summary>The pieces that a page is made of. A template supplies them; what stands on a page are copies.</summary>
public sealed class PageLook : Component
{
    [Ui] public Label Title, Heading, Subheading, Text, Small, Link, Bullet;
    [Ui] public Sprite Rule, Ground, Cell, HeadCell;

    /// <summary>Lies behind the cells of a table's row.</summary>
    [Ui] public Sprite Row;

    [Ui] public Picture Picture;

    /// <summary>Wider captions widen it.</summary>
    [Ui] public Button Button;

    /// <summary>For what the page is there for.</summary>
    [Ui] public Button MainButton;

    [Ui] public InputField Input;

    /// <summary>A box to tick; the object "Tick" in it is seen when it is ticked.</summary>
    [Ui] public Button Choice;
}
