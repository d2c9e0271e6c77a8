namespace Veylorn;

/// <summary>One offer of the interior shop.</summary>
[Unbuilt("all but the purchase condition")]
public sealed partial class HeadquartersInteriorShop
{
    /// <summary>The kind of condition, with what it asks for.</summary>
    public string condition = "none";
    public int condition_param1, condition_param2;
}
