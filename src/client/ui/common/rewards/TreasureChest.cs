namespace Veylorn;

/// <summary>The chest of a treasure box. Clips choose which one it is, and open it.</summary>
public sealed class TreasureChest : Component
{
    [Ui] Sprite _inside, _body, _lid;

    /// <summary>1 to 3 for bronze, silver and gold, 4 to 6 for the same of the vortex event.</summary>
    public int kind
    {
        get;
        set
        {
            field = value;
            (_inside.SpriteName, _body.SpriteName, _lid.SpriteName) = ($"Result_Chest{value:D2}_Inside", $"Result_Chest{value:D2}_Body", $"Result_Chest{value:D2}_Lid");
        }
    }

    public bool isOpen
    {
        get;
        set => (field, _inside.Object.Active, _lid.Object.Active) = (value, value, !value);
    }
}
