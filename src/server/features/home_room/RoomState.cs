namespace Veylorn.Server;

/// <summary>What goes on in a player's headquarters.</summary>
public sealed class RoomState
{
    /// <summary>The day for which the residents and the wins hold.</summary>
    public int day;

    /// <summary>Who lives in the main room, who of them waits to be touched, and who won the last battle.</summary>
    public List<int> residents = [], hearts = [], party = [];

    /// <summary>AP spent in won battles, of which the hearts are paid.</summary>
    public int charge;
    public int wins, lastGift;

    /// <summary>The mirror's light, and the quests that it has opened.</summary>
    public int gauge, xwrFails;
    public int[] quests = [];
    public bool isXwr;

    /// <summary>The points of all furniture ever bought.</summary>
    public int growth;
    public int heartsGiven;

    /// <summary>By character, how many of each item.</summary>
    public SortedDictionary<int, SortedDictionary<int, int>> presentsGiven = [];
}

public sealed class PresentRow
{
    public int item_id, grade;
    public long open;
    public string text = "";
    public int[] cid_list = [];
}

public sealed partial class Player
{
    public RoomState home = new();
    public SortedSet<int> openRooms = [];
}

public sealed partial class PreparedAccount
{
    /// <summary>How many of the account's characters live in the main room, if not as many as usual.</summary>
    public int? residents;
}

public sealed partial class GameWorld
{
    public PresentRow[] Presents => field ??= Rows<PresentRow>("beloved_item", "beloved_item_info");
}
