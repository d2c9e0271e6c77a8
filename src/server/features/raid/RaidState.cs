namespace Veylorn.Server;

/// <summary>What a player has of one round of a raid.</summary>
public class RaidState
{
    const int SharingSeconds = 2 * Calendar.Hour, MostListed = 20;

    public int round, lastBoss, lastSharing;
    public List<SharedBoss> bosses = [];

    public SharedBoss Boss(Call call, Result otherwise) => bosses.Find(boss => boss.id == call.Int("bid")) ?? throw new Refusal(otherwise);
    public bool HasOwnBoss(Call call) => bosses.Exists(boss => boss.finder == call.Uid);

    public SharedBoss Add(SharedBoss boss)
    {
        boss.id = ++lastBoss;
        bosses.Add(boss);
        return boss;
    }

    /// <summary>What the player has of another round. The old one's bosses are settled before.</summary>
    public static T Turn<T>(Player player, T state, int round) where T : RaidState, new()
    {
        state.bosses.Clear();
        var next = player.Turn(typeof(T).Name, state.round, state, round, () => new T { round = round });
        next.lastBoss = state.lastBoss;
        return next;
    }

    /// <summary>Every two hours somebody else asks for help with a boss.</summary>
    /// <param name="make">Is told who.</param>
    public void Share(Call call, Func<int, SharedBoss> make)
    {
        var (turn, people) = (call.Now / SharingSeconds, call.World.People.Keys.ToArray());
        if (turn == lastSharing || people.Length == 0 || bosses.Count >= MostListed)
            return;
        lastSharing = turn;
        var boss = Add(make(people[turn % people.Length]));
        boss.Strike(boss.finder, boss.hpMax / 10);
        boss.Join(boss.finder, call.Now);
    }
}

public sealed class OldRaidState : RaidState
{
    /// <summary>Defeats that the player had a share in, bosses of his own that fell, and other quests won since the last find.</summary>
    public int smash, ownDefeats, wins;
    public bool hasHunted;
}

public sealed class NewRaidState : RaidState
{
    public int points, souls, bells, boxPoints, nextSouls;

    /// <summary>By boss quest.</summary>
    public SortedDictionary<int, int> wins = [];
}

public enum RaidBattle { None, Boss, BossQuest, AngerBoss }

public sealed partial class Battle
{
    public RaidBattle raid;
    public int raidBoss, souls;
}

public sealed partial class Player
{
    public OldRaidState raid = new();
    public NewRaidState newRaid = new();
}
