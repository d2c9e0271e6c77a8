/*
 * Publishes the furniture catalogue to the client, sells pieces for room coins and tells the
 * player what is owned and how the rooms stand. Map ties the requests to Tell and Buy here and to
 * Save and Reset in the class's layout half. Date writes the catalogue and the shop into the
 * client's tables, and Buy later checks a purchase against the same rows and the same SaleOf.
 * Player.furniture holds only what was bought, so ownership has to be read through Owned, which
 * adds what everybody is given.
 */
using System.Text.Json;
using System.Text.Json.Nodes;

namespace Veylorn.Server;

/// <summary>The furniture: what there is, what the player has bought of it, and how it stands in the four rooms.</summary>
public sealed partial class Interior : Feature
{
    /// <summary>
    /// Only told to the client as the maximum; what Buy enforces is the limit of the single piece.
    /// </summary>
    const int MostPieces = 999;

    public override void Map(Routes routes)
    {
        routes.Reads("/interior/get_interior_allocation", Tell);
        routes.Changes("/interior/set_interior_allocation", Save);
        routes.Changes("/interior/reset_interior_allocation", Reset);
        routes.Changes("/interior_shop/buy", Buy);
    }

    public override void TellAll(Call call) => Tell(call);

    public override IEnumerable<(string Path, string Text)> Templates(GameWorld world) =>
        world.Furniture.Templates().Select(static template => ("Headquarters/" + template.Name, template.Text));

    /// <summary>
    /// The sale times are worked out from now, so the shop table is right only for the time it was
    /// made for.
    /// </summary>
    public override void Date(GameWorld world, int now, Func<string, JsonNode> table)
    {
        var rows = world.Furniture.Pieces.Values;
        // The first row of a group speaks for it, so its kind becomes the type of the whole group.
        table("interior")["interior_group"] = Node(rows.DistinctBy(static row => row.Group).Select(static row => new { id = row.Group, name = row.GroupName, type = row.Kind }));
        // The flag is 1 for a floor or table piece of one cell that carries nothing, 2 for a piece
        // that carries others, and 0 otherwise. The two conditions exclude each other, so it is
        // never 3.
        table("interior")["interior"] = Node(rows.Select(static row => new
        {
            id = row.Id, group_id = row.Group, variation_id = row.Variation, name = row.Name, text = row.Text, width = row.Width, height = row.Depth,
            limit = row.Limit, growth_pt = row.Growth, rarity = row.Rarity, elevation = row.Carries,
            flag = (row is { Width: 1, Depth: 1, Carries: 0, Kind: FurnitureKind.Floor or FurnitureKind.Table } ? 1 : 0) | (row.Carries > 0 ? 2 : 0),
        }));
        // One tab for each kind that has rows, numbered one above the enum: Floor is 0 and gets
        // tab 1, Rug is 9 as a place but 6 as a kind and gets tab 7.
        table("interiorshop")["interior_shop"] = Node(rows.GroupBy(static row => row.Kind).Select(tab => new
        {
            tab_id = (int)tab.Key + 1,
            shop_data = tab.Select(row => new
            {
                pid = row.Id, id = row.Id, group_id = row.Group, variation_id = row.Variation, start = SaleOf(row, now).Start, end = SaleOf(row, now).End,
                growth_pt = row.Growth, price = row.Price, condition = row.Condition, condition_param1 = row.Goal, condition_param2 = row.Times,
            }),
        }));

        static JsonNode? Node<T>(T rows) => JsonSerializer.SerializeToNode(rows, Answer.Json);
    }

    public override void Prepare(Call call, PreparedAccount account)
    {
        // A veteran also gets one of each first variation, except those that everybody is given
        // anyway. The count is set to 1, not raised by 1.
        Rewards.GiveItem(call, ItemId.RoomCoin, account.is_veteran ? 5000 : 300);
        if (account.is_veteran)
            foreach (var row in call.World.Furniture.Pieces.Values.Where(static row => row is { Variation: 1, Given: 0 }))
                call.Player.furniture[row.Id] = 1;
    }

    /// <summary>What the player owns, and all layouts.</summary>
    public static void Tell(Call call)
    {
        TellOwned(call);
        call.Answer.Add(NodeType.Layouts, Proc.Replace, LayoutsOf(call).Select(room => Record(call, room.Key, room.Value)).ToArray());
    }

    /// <summary>The client takes this node only whole, the furniture together with the characters' goods.</summary>
    public static void TellOwned(Call call) => call.Answer.Add(NodeType.Furniture, Proc.Replace, new
    {
        max = MostPieces,
        list = call.World.Furniture.Pieces.Values.Select(row => new { id = row.Id, group_id = row.Group, variation_id = row.Variation, val = Owned(call.Player, row) })
            .Where(static piece => piece.val > 0).ToArray(),
        call.Player.goods,
    });

    /// <summary>
    /// With 1 given and 2 bought this is 3, though Player.furniture says 2. The shop limit, the
    /// list for the client and the check of a layout all use this sum.
    /// </summary>
    static int Owned(Player player, FurnitureRow row) => row.Given + player.furniture.GetValueOrDefault(row.Id);

    /// <summary>-1 for no bound.</summary>
    static (int Start, int End) SaleOf(FurnitureRow row, int now) =>
        row.IsTimed && Calendar.RoundOf(now, days: 14, offset: row.Group % 2 * 7) is var round ? (round.Start, round.At(7))
        : (row.IsNovelty ? Calendar.RoundOf(now, days: 28, offset: row.Group % 4 * 7).Start : -1, -1);

    /// <summary>
    /// Sells count pieces of one row. The checks come before the payment, and the new count is
    /// stored before TellOwned reads it for the answer.
    /// </summary>
    static void Buy(Call call)
    {
        var row = call.World.Furniture.Pieces.GetValueOrDefault(call.Int("pid")) ?? throw new Refusal(Result.InteriorOfferNotExist);
        // Only the end of the sale matters below. A timed piece in its off week has an end that
        // has passed, and -1 means that there is none.
        var (count, end) = (call.Int("buy_cnt"), SaleOf(row, call.Now).End);
        call.Require(!call.Player.IsInTutorial, Result.InteriorShopNotOpen);
        // The client repeats the id and the price that it showed; if they no longer match the
        // catalogue, the offer counts as gone.
        call.Require(call.Int("id") == row.Id && call.Int("price") == row.Price && (end < 0 || call.Now <= end), Result.InteriorOfferNotExist);
        // Must hold before the limit is looked at: a negative count would pass that check and turn
        // the price negative.
        call.Require(count >= 1, Result.WrongFormat);
        // What is given counts towards the limit: with limit 4, 1 given and 1 bought, 2 more may
        // be had. Subtracting on this side keeps a huge count from overflowing a sum.
        call.Require(count <= row.Limit - Owned(call.Player, row), Result.InteriorOverflow);
        call.Require(IsConditionMet(call, row), Result.InteriorConditionUnreached);
        // The cast comes before the multiplication, so the total is computed in 64 bits.
        Rewards.PayItem(call, ItemId.RoomCoin, (long)row.Price * count);
        // Adds to the bought part alone; storing Owned here would count the given pieces twice.
        call.Player.furniture[row.Id] = call.Player.furniture.GetValueOrDefault(row.Id) + count;
        TellOwned(call);
        Room.Grow(call, row.Growth * count);
    }

    /// <summary>
    /// Goal is usually the number to reach, but for hq_present it says which present and Times how
    /// many, for quest_clear it is the quest and for card_lvmax the character. A condition without
    /// a case here is never met, so a new one in the catalogue needs its own line.
    /// </summary>
    static bool IsConditionMet(Call call, FurnitureRow row) => row.Condition switch
    {
        "none" => true,
        "card_cnt" => call.Player.ownedCard.Count >= row.Goal,
        "hq_rank" => Room.RankOf(call) >= row.Goal,
        "hq_present" => call.Player.home.presentsGiven.Values.Sum(given => given.GetValueOrDefault(row.Goal)) >= row.Times,
        "hq_heart" => call.Player.home.heartsGiven >= row.Goal,
        "universe_quest_cnt" => call.Player.anomalyWins.Values.Sum() >= row.Goal,
        "quest_clear" => call.Player.finished.Contains(row.Goal),
        "group_expansion_max" => call.Player.colourLevels.Keys.Count(source => Biographies.IsComplete(call.World, call.Player, source)) >= row.Goal,
        "card_lvmax" => call.World.Characters[row.Goal] is var chara && Books.HighestLevel(call.Player, row.Goal) >= Growth.HighestLevel(chara, chara.limit_break),
        "sortie_score" => Sorties.BestDamage(call) >= row.Goal,
        "tower" => Tower.FloorsWon(call, isHard: false) >= row.Goal,
        "ex_tower" => Tower.FloorsWon(call, isHard: true) >= row.Goal,
        _ => false,
    };
}

public sealed class SavedLayout
{
    public RoomLayout data = new();
    /// <summary>
    /// Set from the call's time when a layout is kept; 0 for the first layout that LayoutsOf fills
    /// in.
    /// </summary>
    public int timestamp;
}

public sealed partial class GameWorld
{
    /// <summary>
    /// Built at the first access and kept, so later changes in the folder don't show in this world.
    /// </summary>
    public FurnitureCatalogue Furniture => field ??= new(Path.Combine(_folder, "play", "furniture"));

    /// <summary>The main room as a new player finds it.</summary>
    public RoomLayout? FirstLayout => field ??= PlayOr<RoomLayout?>("furniture/first-layout", null);
}

public sealed partial class Player
{
    /// <summary>How many of each piece were bought.</summary>
    public SortedDictionary<int, int> furniture = [];

    /// <summary>By room.</summary>
    public SortedDictionary<int, SavedLayout> layouts = [];
}
