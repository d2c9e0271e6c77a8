namespace Veylorn.Server;

public sealed partial class GameWorld
{
    /// <summary>Without it nothing is sold that would cost money.</summary>
    public bool HasPracticeStore { get; init; }

    public ProductRow[] Products => field ??= HasPracticeStore ? PlayOr<ProductRow[]>("products", []) : [];
    public PlanRow[] Plans => field ??= PlayOr<PlanRow[]>("plans", []);
    public GoodsRow[] Goods => field ??= PlayOr<GoodsRow[]>("goods", []);
    public PointKindRow[] PointKinds => field ??= PlayOr<PointKindRow[]>("exchange", []);
    public DestinyTabRow[] DestinyTabs => field ??= Rows<DestinyTabRow>("destinyshop", "destiny_shop");
}

/// <summary>A pack of stones in the store. Its other items go to the presents.</summary>
public sealed class ProductRow
{
    public string id = "", title = "", bonus = "";
    public int stones, color, per_day;
    public ItemRef[] items = [];

    /// <summary>Sold once to each player, in the first week.</summary>
    public bool once;
}

/// <summary>A royal plan, or the VIP pass.</summary>
public sealed class PlanRow
{
    public const int Pass = 3, TrialOffset = 100;

    public int kind, days = 30, trial_days;
    public string title = "", text = "", img = "";
    public int[] color = [];
    public ItemRef daily = new();
    public ItemRef[] join = [], renewal = [];

    public string ProductId => $"plan_{kind}";
    public string TrialId => $"plan_{kind}_trial";
}

/// <summary>An offer on a shop's page.</summary>
public sealed class GoodsRow
{
    /// <summary>The page that lists it.</summary>
    public string shop = "";

    /// <summary>The item that pays for it; in the exchange, the kind of points.</summary>
    public int pay;

    /// <summary>The stock of one round; 0 for any number.</summary>
    public int limit;
    public int id, price;
    public ItemRef item = new();
}

public sealed class PointKindRow
{
    public int point_type, for_win;
    public string name = "", point_name = "", point_unit = "", icon_bndl = "";
}

public sealed class DestinyTabRow
{
    public int tab_id;
    public DestinyOfferRow[] shop_data = [];
}

public sealed class DestinyOfferRow
{
    public int pid, id, price;
    public int[] hadskill = [];
}
