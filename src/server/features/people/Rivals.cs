namespace Veylorn.Server;

/// <summary>The server's people in a ranking. Their scores follow from who they are and the round, so nothing is stored.</summary>
public static class Rivals
{
    public sealed record Entry(string Name, int Score, bool IsPlayer = false);

    /// <param name="score">Gets the person's luck in this round, from 0 to 1.</param>
    public static Entry[] Scores(GameWorld world, int round, Func<PersonRow, double, int> score) =>
        [.. world.People.Values.Select(person => new Entry(person.name, score(person, new Random(unchecked(person.uid * 7919 * (round + 1))).NextDouble())))];

    /// <summary>The player comes first, and so wins a tie.</summary>
    public static IEnumerable<Entry> With(Call call, Entry[] rivals, int? ownScore) => ownScore is { } own ? rivals.Prepend(new(call.Player.user.name, own, true)) : rivals;

    public static string Table(IEnumerable<Entry> standing, string heading, Func<int, string> write) =>
        $"<table><tr><th>名次</th><th>玩家</th><th>{heading}</th></tr>" + string.Concat(standing.Select((one, i) =>
            $"<tr><td align=\"center\">{i + 1}</td><td>{(one.IsPlayer ? $"<b>{Html.Text(one.Name)}（你）</b>" : Html.Text(one.Name))}</td>"
            + $"<td align=\"right\">{write(one.Score)}</td></tr>")) + "</table>";
}
