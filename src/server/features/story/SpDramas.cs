using System.Text.Json.Nodes;

namespace Veylorn.Server;

/// <summary>Dramas that belong to an occasion instead of a quest.</summary>
public sealed class SpDramas : Feature
{
    public override void Map(Routes routes)
    {
        routes.Changes("/spdrama/get_drama", call => call.Player.spDramas.Add(Tell(call)));
        routes.Reads("/spdrama/get_book_drama", call => Tell(call));
    }

    /// <returns>The drama's id.</returns>
    static int Tell(Call call)
    {
        var row = call.World.SpDramas.GetValueOrDefault(call.Int("dramaid")) ?? throw new Refusal(Result.DramaNotExist);
        (call.Answer["drama"], call.Answer["title"], call.Answer["hero"]) = (call.World.SpDrama(row), row.title, row.hero);
        return row.drama_id;
    }
}

public sealed class SpDramaRow
{
    public int drama_id, hero = -1;
    public string title = "";
}

public sealed partial class GameWorld
{
    public IReadOnlyDictionary<int, SpDramaRow> SpDramas => field ??= Rows<SpDramaRow>("spdrama", "sp_drama_list").ToDictionary(row => row.drama_id);

    public JsonObject SpDrama(SpDramaRow row) => ReadDrama($"sp-{row.drama_id}");
}

public sealed partial class Player
{
    /// <summary>The special dramas that the player has been shown; they are open in the book.</summary>
    public SortedSet<int> spDramas = [];
}
