/*
 * Holds the shop's tabs with their offers, as read by FromJSONDictionary, until clear drops them.
 * While reading, each offer is given the id of its tab, so that it can be traced back without the
 * tab at hand.
 */
namespace Veylorn;

/// <summary>The shop for furniture.</summary>
public sealed partial class daInteriorShop
{
    /// <summary>An offer counts as new for so many seconds.</summary>
    public const int NewTimeLimit = 7 * 86400;

    public HeadquartersInteriorTab[]? interior_shop { get; private set; }

    public void FromJSONDictionary(Dictionary<string, object?> dic)
    {
        // Data without this table leaves the tabs already held in place.
        if (Json.ReadRows<HeadquartersInteriorTab>(dic, "interior_shop") is not { } tabs)
            return;
        // Done before the tabs are published, so offers reached through interior_shop already have
        // their tab_id. Missing lists and null offers are passed over.
        foreach (var tab in tabs)
            foreach (var offer in tab.shop_data ?? [])
                offer?.tab_id = tab.tab_id;
        interior_shop = tabs;
    }

    public void clear() => interior_shop = null;
}

public sealed class HeadquartersInteriorTab
{
    public int tab_id;
    public HeadquartersInteriorShop?[]? shop_data;
}
