namespace Veylorn;

/// <summary>One offer of the interior shop.</summary>
public sealed partial class HeadquartersInteriorShop
{
    /// <summary>By this a purchase names the offer.</summary>
    public int pid;
    public int id, group_id, variation_id;
    /// <summary>Server times; -1 for open.</summary>
    public int start = -1, end = -1;
    public int growth_pt;
    public int price;

    /// <summary>The kind of condition, with what it asks for.</summary>
    public string condition = "none";
    public int condition_param1, condition_param2;

    /// <summary>The tab on which it stands.</summary>
    public int tab_id;
}
