namespace Veylorn.Server;

/// <summary>A player's season in both towers.</summary>
public sealed class Climb
{
    public int season, closeTime;
    public long point;

    /// <summary>The highest floor of the season that the player climbed before.</summary>
    public int reachedBefore;

    public Ladder normal = new(), hard = new();

    public Ladder In(bool isHard) => isHard ? hard : normal;
}

/// <summary>The way up one tower. Floors and quests count from 0.</summary>
public sealed class Ladder
{
    public enum Status { NoChallenge, InBattle, Continued }

    public int floor, quest;
    public Status status;
    public bool cleared;

    /// <summary>The furthest battle, which is also the first that has not been paid yet, and the waves beaten in it.</summary>
    public int bestFloor, bestQuest, bestWave, bestWaves;

    public bool HasRecord => (bestFloor, bestQuest, bestWave, bestWaves) != default;

    /// <summary>The characters who have won on this floor.</summary>
    public List<int> used = [];

    public bool HasPaid(int atFloor, int atQuest) => cleared || (atFloor, atQuest).CompareTo((bestFloor, bestQuest)) < 0;

    public void Restart() => (quest, status, used) = (0, Status.NoChallenge, []);
}

public sealed partial class Player
{
    public Climb climb = new();
}

public sealed partial class Profile
{
    public int tower_ticket;
}

public sealed partial class Battle
{
    /// <summary>Only in a tower: whether it is the hard one, and who went in.</summary>
    public bool? isHardTower;
    public int[]? climbers;
}

public sealed partial class PreparedAccount
{
    /// <summary>The characters of each party for the tower.</summary>
    public int[][] tower_parties = [];
}
