namespace Veylorn;

/// <summary>One level of an expansion.</summary>
public sealed class ExpansionAbility
{
    /// <summary>A skill, or a heroic skill, as the expansion's kind says.</summary>
    public int skill_id;

    /// <summary>The character that the level brings.</summary>
    public int cid;
    public string text = "";

    /// <summary>What the level costs.</summary>
    public ExpansionNeedMaterial[]? items;

    public int GetCharacterId() => Math.Max(cid, 0);
}

public sealed class ExpansionNeedMaterial
{
    public int item_id;
    public int val;
}
