namespace Veylorn.Server;

/// <summary>What a party can take along besides its members: a hero, and the passive skills of characters that the player owns.</summary>
public sealed class Heroes : Feature
{
    /// <summary>The one who is left out shows what a hero looks like before his release.</summary>
    const int VeteransHeroes = 2;

    public override void TellAll(Call call) => TellPassives(call, Passives(call.World, call.Player));

    public override void OnChange(Call call, Player before)
    {
        if (Passives(call.World, call.Player) is var now && !now.SequenceEqual(Passives(call.World, before)))
            TellPassives(call, now);
    }

    public override void Prepare(Call call, PreparedAccount account)
    {
        if (!account.is_veteran)
            return;
        call.Player.user.is_gunki_enable = true;
        foreach (var (cid, entry) in call.World.HeroEntries.Take(VeteransHeroes))
            foreach (var card in call.Player.card.Where(card => card.type == 0 && card.id == cid))
                card.expansion = [new(entry, 0)];
    }

    /// <summary>Without a list the client forgets the last one, and hides the button for it; an empty one would keep that.</summary>
    static void TellPassives(Call call, Passive[] passives) =>
        call.Answer.Add(NodeType.UnionPassives, Proc.Replace, new { card_list = passives.Length > 0 ? passives : null });

    /// <summary>Each at the most limit breaks that a card of its character has.</summary>
    static Passive[] Passives(GameWorld world, Player player) =>
    [
        .. player.card.Where(card => card.type == 0 && world.PassiveHolders.Contains(card.id)).GroupBy(card => card.id)
            .Select(cards => new Passive(cards.Key, cards.Max(card => card.limit_break))),
    ];
}

sealed record Passive(int cid, int lb);

/// <summary>One of a character's expansions, and the level to which it is released.</summary>
public sealed record ReleasedEntry(int id, int lv_idx);

public sealed partial class OwnedCard
{
    public ReleasedEntry[]? expansion;
}

public sealed partial class Profile
{
    public bool is_gunki_enable;
}

public sealed partial class GameWorld
{
    const int HeroSkillType = 1;

    public HashSet<int> PassiveHolders => field ??= [.. Rows<Passive>("passivelist", "passive_info").Select(row => row.cid)];

    /// <summary>The characters who can become heroes, each with the entry that makes him one.</summary>
    public (int Cid, int Entry)[] HeroEntries => field ??=
    [
        .. from row in Read("charainfo")["charainfo"]!.AsArray()
           from entry in row["expansion"]?.AsArray() ?? []
           where (int?)entry["skill_type"] == HeroSkillType
           select ((int)row["cid"]!, (int)entry["id"]!),
    ];
}
