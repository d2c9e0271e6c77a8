namespace Veylorn.Server;

/// <summary>The requests of the total war ("play/total_war"): any of its foes can be wanted at any difficulty.</summary>
public sealed class TotalWarRow
{
    public sealed class Foe
    {
        /// <summary>The character is the one on the poster.</summary>
        public int set, cid, bg;
        public string text = "";

        public string Picture => $"TotalWar_RequestChara_{cid}";
    }

    public sealed class Difficulty
    {
        /// <summary>The strength is in percent of the enemies' own; a win pays like a quest that costs the effort in AP.</summary>
        public int level, stars, strength, effort;

        /// <summary>One for each poster of the board; materials, since the poster shows their card's icon.</summary>
        public ItemRef[] rewards = [];

        /// <summary>What the rare chest holds, and its chance in percent.</summary>
        public Drop rare = new();
    }

    public Foe[] foes = [];
    public Difficulty[] difficulties = [];

    /// <summary>For a win on each day of the week.</summary>
    public ItemRef special = new();
}

public sealed partial class GameWorld
{
    public TotalWarRow TotalWar => field ??= PlayOr<TotalWarRow>("total_war", new());
}

/// <summary>A player's week of the total war.</summary>
public sealed class WarWeek
{
    public int round;
    public bool hasHadRequest;

    /// <summary>The days from the first on, each with a win.</summary>
    public int streak;

    public WarDay today = new();
}

public sealed record WarDay
{
    /// <summary>Which of the week's it is, from 0.</summary>
    public int day;

    /// <summary>AP towards the next request; requests that have come, that are not yet won, and that were won for rings.</summary>
    public int spent, come, waiting, ringWins;

    /// <summary>The foe of each poster, board by board; none without an accepted request.</summary>
    public int[]? board;
    public bool isForRings, areRingsPaid;
}

public sealed partial class Player
{
    public WarWeek war = new();
}

public sealed partial class Battle
{
    /// <summary>Only in the total war: the poster's id, from 1.</summary>
    public int? warTarget;

    /// <summary>The week before the AP of the entry counted for it.</summary>
    public WarWeek? warBefore;
}
