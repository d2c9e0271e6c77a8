namespace Veylorn;

/// <summary>A paid product as the server lists it.</summary>
public sealed class shopStoneInfo : StoneProduct
{
    public enum ItemType { StoneOnly = 0, Default = 0, WithItem, WithArcana, Max }

    /// <summary>The product id of the platform's store.</summary>
    public string id = "";
    public int price;
}

/// <summary>The paid products and until when their list is current.</summary>
public sealed class purchaseItem
{
    public shopStoneInfo[]? list;
    public int validtime, crnt_month_amount;

    /// <summary>The ids for which the store tells prices; trials have none there.</summary>
    public string[] GetItems() => [.. (list ?? []).Where(product => !product.IsTrial()).Select(product => product.id)];
}
