namespace Veylorn.Server;

// Cards that are gone leave their places in the parties.
public sealed partial class Parties
{
    /// <summary>Nobody sets out without a leader, so the next member steps forward, or else the player's first card.</summary>
    /// <returns>Null when none of them was in the party.</returns>
    public static Formation? Without(Formation form, List<OwnedCard> gone, Player player)
    {
        bool IsGone(long idx) => gone.Exists(card => card.idx == idx);
        var isHeroGone = gone.Exists(card => card.id == form.hero);
        if (!isHeroGone && !form.Members.Concat(form.Supporters).Any(IsGone))
            return null;

        long[] members = [.. form.main, .. form.sub], supporters = [.. form.supMain, .. form.supSub];
        for (var i = 0; i < members.Length; i++)
            if (IsGone(members[i]))
                members[i] = supporters[i] = -1;
            else if (IsGone(supporters[i]))
                supporters[i] = -1;
        if (members[0] == -1 && Array.FindIndex(members, static idx => idx != -1) is > 0 and var next)
            (members[0], supporters[0], members[next], supporters[next]) = (members[next], supporters[next], -1, -1);
        if (members[0] == -1)
            members[0] = player.card.Find(static card => card is { type: 0, IsUnmet: false })?.idx ?? -1;
        return new()
        {
            main = members[..Formation.MainSlots], sub = members[Formation.MainSlots..],
            supMain = supporters[..Formation.MainSlots], supSub = supporters[Formation.MainSlots..], hero = isHeroGone ? -1 : form.hero,
        };
    }
}
