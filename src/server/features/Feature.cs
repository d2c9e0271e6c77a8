using System.Text.Json.Nodes;

namespace Veylorn.Server;

/// <summary>
/// One part of the game as the server plays it. Its folder holds its paths, its part of <see cref="Player"/>, its rows of
/// <see cref="GameWorld"/> and its pages. Every class that derives from this one is found by itself, and keeps no state.
/// </summary>
public abstract class Feature
{
    /// <summary>In the order of their names, so that hooks always run in the same order.</summary>
    public static IReadOnlyList<Feature> All { get; } =
    [
        .. typeof(Feature).Assembly.GetTypes().Where(static type => type.IsSubclassOf(typeof(Feature)) && !type.IsAbstract)
            .OrderBy(static type => type.Name, StringComparer.Ordinal).Select(static type => (Feature)Activator.CreateInstance(type)!),
    ];

    public virtual void Map(Routes routes) { }

    /// <summary>At each login, which the client repeats when the day turns. Keys put into <paramref name="login"/> reach it under "login".</summary>
    public virtual void OnLogin(Call call, Dictionary<string, object?> login, bool isNewDay) { }

    /// <summary>Adds its entries to the node of things that run today, which comes with the login.</summary>
    public virtual void TellGame(Call call, Dictionary<string, object?> game) { }

    /// <summary>Adds its keys to the node of the player's bonuses, which is always sent whole.</summary>
    public virtual void TellNavigation(Call call, Dictionary<string, object?> navigation) { }

    /// <summary>Adds its nodes to the answer that brings the whole player.</summary>
    public virtual void TellAll(Call call) { }

    /// <summary>Adds the nodes that a new day may have changed, to that answer and to the one that brings the whole player.</summary>
    public virtual void TellProgress(Call call) { }

    /// <summary>Adds what may change between two logins to the answer that the client asks for every few minutes.</summary>
    public virtual void TellRefresh(Call call) { }

    /// <summary>After any request that may have changed the player: may act on what happened, and adds the nodes that tell it.</summary>
    public virtual void OnChange(Call call, Player before) { }

    /// <summary>A battle of any mode was won and is paid. Keys put into <paramref name="earns"/> reach the client under "earns".</summary>
    public virtual void OnWin(Call call, Battle battle, Dictionary<string, object?> earns) { }

    /// <summary>The game was closed in the middle of this battle: gives back what its entry took, since nobody can end it any more.</summary>
    public virtual void OnQuit(Call call, Battle battle) { }

    /// <summary>Gives a prepared account what this feature needs to be tried at once.</summary>
    public virtual void Prepare(Call call, PreparedAccount account) { }

    /// <summary>Writes the periods of the calendar into its tables, as of the day of <paramref name="now"/>. The files stay as they are.</summary>
    /// <param name="table">A table of the world by its name, to be changed in place.</param>
    public virtual void Date(GameWorld world, int now, Func<string, JsonNode> table) { }

    /// <summary>The bundles that follow from its rows of the world, as "Folder/name". Those of fixed names stand beside their painters.</summary>
    public virtual IEnumerable<string> Bundles(GameWorld world) => [];

    /// <summary>Templates that follow from its rows, by their "Folder/name".</summary>
    public virtual IEnumerable<(string Path, string Text)> Templates(GameWorld world) => [];
}
