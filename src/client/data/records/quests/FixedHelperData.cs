namespace Veylorn;

/// <summary>A character that a quest lends the player: a fixed helper, a special guest or a member of a fixed party.</summary>
public sealed class FixedHelperData
{
    public int cid;
    public int lv;
    public int hp;
    public int atk;
    public FixedBuddyData? buddy_data;
    /// <summary>For each skill of the character, whether it may be used here.</summary>
    public bool[]? skillflag;
    public bool is_heroic;
    /// <summary>What the guest says in the cut-in.</summary>
    public string? helper_comment;
    /// <summary>Choosing the guest plays the cut-in first.</summary>
    public bool enable_act;
    public int lb;
    public int weaponid;
    public int sup_cid;
    public string? comment;

    public bool IsEnableAbility() => true;

    /// <summary>A fixed helper fights without limit breaks, weapon and supporter, whatever the table says of them.</summary>
    public FixedHelperData WithoutGear()
    {
        var copy = (FixedHelperData)MemberwiseClone();
        copy.lb = copy.weaponid = copy.sup_cid = 0;
        copy.comment = null;
        return copy;
    }
}

/// <summary>Fixed values of a helper's buddy; both must be above 0 to count.</summary>
public sealed class FixedBuddyData
{
    public int hp;
    public int atk;
}
