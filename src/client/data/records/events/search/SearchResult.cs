namespace Veylorn;

/// <summary>One reward of a finished search.</summary>
public sealed class SearchMaterialResult
{
    public int weight, category_id;
    public TreasureKind item_type;
    public int item_id, item_val, rarity, display;
    /// <summary>The reward's grade, 1 to 3.</summary>
    public int color;
}

/// <summary>The experience of a finished search.</summary>
public sealed class SearchResultExpData
{
    public int interval_id, exp;
}

/// <summary>What a friend's help brought, and what the player's own help to others did.</summary>
public sealed class SearchResultFriend
{
    public string helper_text = "", helpee_text = "";
    public SearchItem? helper_item, helpee_item;

    public bool isValid() => getValidNum() > 0;

    public int getValidNum() => Count(helper_text, helper_item) + Count(helpee_text, helpee_item);

    static int Count(string text, SearchItem? item) => !string.IsNullOrEmpty(text) && item?.val > 0 ? 1 : 0;
}
