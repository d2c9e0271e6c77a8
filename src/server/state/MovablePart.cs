namespace Veylorn.Server;

/// <summary>One part of a player that can lie aside. What does is kept in a second player, in the same place.</summary>
/// <param name="SetAside">From the player to that one.</param>
/// <param name="PutBack">To the player from that one.</param>
sealed record MovablePart(Action<GameWorld, Player, Player> SetAside, Action<Player, Player> PutBack)
{
    public delegate ref T? Place<T>(Player player);

    /// <param name="isKnown">Is also told what already lies aside.</param>
    /// <param name="fits">Whether there is room for it again; else it waits on.</param>
    public static MovablePart List<T>(Func<Player, ICollection<T>> of, Func<GameWorld, Player, T, bool> isKnown, Func<Player, T, bool>? fits = null)
    {
        return new((world, player, aside) => Move(of(player), of(aside), entry => !isKnown(world, aside, entry)),
            (player, aside) => Move(of(aside), of(player), entry => fits is null || fits(player, entry)));

        static void Move(ICollection<T> from, ICollection<T> to, Func<T, bool> which)
        {
            foreach (var entry in from.ToArray())
                if (which(entry) && from.Remove(entry) && !to.Contains(entry))
                    to.Add(entry);
        }
    }

    /// <param name="join">What was there first with what has come since.</param>
    public static MovablePart Map<T>(Func<Player, SortedDictionary<int, T>> of, Func<GameWorld, int, bool> isKnown, Func<T, T, T> join)
    {
        return new((world, player, aside) => Move(of(player), of(aside), id => !isKnown(world, id)),
            (player, aside) => Move(of(aside), of(player), static _ => true));

        void Move(SortedDictionary<int, T> from, SortedDictionary<int, T> to, Func<int, bool> which)
        {
            foreach (var id in from.Keys.Where(which).ToArray())
                if (from.Remove(id, out var entry))
                    to[id] = to.TryGetValue(id, out var other) ? join(entry, other) : entry;
        }
    }

    /// <summary>For what there is only one of: it waits on while the player has another.</summary>
    /// <param name="isReplaced">It is given up for the other instead.</param>
    public static MovablePart One<T>(Place<T> of, Func<GameWorld, Player, T, bool> isKnown, bool isReplaced = false) where T : class => new((world, player, aside) =>
    {
        if (of(player) is { } one && !isKnown(world, aside, one))
            (of(aside), of(player)) = (of(aside) ?? one, null);
    }, (player, aside) =>
    {
        if (of(player) is null || isReplaced)
            (of(player), of(aside)) = (of(player) ?? of(aside), null);
    });

    /// <summary>Whoever has left a party as it was without the missing cards has it back as it was with them.</summary>
    public static MovablePart Parties(Func<Player, List<Formation>> of) => new((_, player, aside) =>
    {
        foreach (var (i, form) in of(player).ToArray().Index())
            if (Server.Parties.Without(form, aside.card, player) is { } rest)
            {
                Server.Parties.Put(of(aside), i, form);
                of(player)[i] = rest;
            }
    }, (player, aside) =>
    {
        foreach (var (i, form) in of(aside).Index())
            if (Server.Parties.Without(form, aside.card, player) is { } rest && i < of(player).Count && !StateNodes.Differ(rest, of(player)[i])
                // The missing ones' supporters were free to be sold.
                && form.Supporters.All(idx => (player.Card(idx) ?? aside.Card(idx)) is not null))
                of(player)[i] = form;
        of(aside).Clear();
    });
}
