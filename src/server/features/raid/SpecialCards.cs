namespace Veylorn.Server;

/// <summary>Characters who raise what the new raid's battles bring, named as the client reads them.</summary>
public sealed class SpecialCards
{
    public int[] cards = [];

    /// <summary>In percent, by limit breaks.</summary>
    public int[] sp_pt_rate_list = [];

    /// <summary>The party's check shows the same sum: a helper counts without limit breaks.</summary>
    public static int Raise(Call call, Battle battle, SpecialCards[] rows, int amount)
    {
        var members = battle.party.Select(call.Player.Card).OfType<OwnedCard>().Select(card => (Cid: card.id, Breaks: card.limit_break))
            .Append((Cid: People.LeaderOf(call, battle.helper), Breaks: 0));
        var rate = members.Sum(one => rows.Where(row => row.cards.Contains(one.Cid)).Sum(row => row.sp_pt_rate_list[Math.Min(one.Breaks, row.sp_pt_rate_list.Length - 1)]));
        // Three bells and a bit are four.
        return (amount * (100 + rate) + 99) / 100;
    }
}

/// <summary>An ability that characters have only in a raid's battles.</summary>
public sealed class RaidAbility
{
    public int skill_id;
    public int[] cards = [];
}
