namespace Veylorn.Server;

/// <summary>
/// An update may take a row of the world away that players have something of, and a later one may bring it back. Until then that lies aside in the
/// save: nobody could use it, and whoever looked its row up would fail. So whatever names a row has a line here. Only what is never looked up but by
/// a row, such as the count of an item, may wait where it is.
/// </summary>
static class MissingRows
{
    static readonly MovablePart[] Parts =
    [
        // The cards come first: others ask which of them are gone.
        MovablePart.List(static at => at.card, IsKnown),
        MovablePart.Parties(static at => at.forms),
        MovablePart.Parties(static at => at.towerForms),
        MovablePart.List(static at => at.searches, IsKnown, HasRoom),
        MovablePart.One(static at => ref at.looseRunes, IsKnown),

        MovablePart.List(static at => at.ownedCard, IsCharacter),
        MovablePart.List(static at => at.home.residents, IsCharacter),
        MovablePart.List(static at => at.home.hearts, IsCharacter),
        MovablePart.List(static at => at.raid.bosses, static (world, aside, boss) => IsCharacter(world, aside, boss.eneid)),
        MovablePart.List(static at => at.newRaid.bosses, static (world, aside, boss) => IsCharacter(world, aside, boss.eneid)),

        MovablePart.List(static at => at.friends, IsPerson),
        MovablePart.List(static at => at.offered, IsPerson),
        MovablePart.One(static at => ref at.bonds.teacher, IsKnown, isReplaced: true),
        MovablePart.List(static at => at.bonds.students, IsKnown, static (player, _) => player.bonds.students.Count < Mentoring.MostStudents),
        MovablePart.List(static at => at.bonds.established, IsPerson),
        MovablePart.List(static at => at.bonds.reset, IsPerson),
        MovablePart.List(static at => at.bonds.thanks, static (world, aside, letter) => IsPerson(world, aside, letter.uid)),
        MovablePart.List(static at => at.bonds.cheers, static (world, aside, letter) => IsPerson(world, aside, letter.uid)),

        MovablePart.Map(static at => at.quest, static (world, id) => world.Quests.ContainsKey(id), static (first, _) => first),
        MovablePart.Map(static at => at.weaponItem, static (world, id) => world.Evolutions.ContainsKey(id), static (first, more) => first + more),
        MovablePart.List(static at => at.present, IsKnown),
        MovablePart.One(static at => ref at.battle, static (world, _, battle) => battle.vortex is not { } fight || world.Vortexes.ContainsKey(fight.Id)),
        MovablePart.One(static at => ref at.cardRun, static (world, _, run) => Array.Exists(world.Decks, deck => deck.deck_id == run.deck)),
    ];

    /// <summary>Puts everything back, and then aside what is still missing, or is by now.</summary>
    public static void Sort(GameWorld world, Player player)
    {
        var aside = player.aside ?? new();
        foreach (var part in player.aside is null ? [] : Parts.Reverse())
            part.PutBack(player, aside);
        foreach (var part in Parts)
            part.SetAside(world, player, aside);
        player.aside = StateNodes.Differ(aside, new()) ? aside : null;
        (player.user.friendCnt, player.user.presentCnt) = (player.friends.Count, player.present.Count);
    }

    static bool IsCharacter(GameWorld world, Player aside, int cid) => world.Characters.ContainsKey(cid);

    static bool IsPerson(GameWorld world, Player aside, int uid) => world.People.ContainsKey(uid);

    static bool IsKnown(GameWorld world, Player aside, Bond bond) => IsPerson(world, aside, bond.uid);

    static bool IsKnown(GameWorld world, Player aside, OwnedCard card) =>
        card.type == 0 ? world.Characters.ContainsKey(card.id) : world.MaterialCards.ContainsKey(card.id);

    static bool IsKnown(GameWorld world, Player aside, Search search) =>
        aside.Card(search.card_idx) is null && Array.Exists(world.SearchAreas, area => area.location == search.location);

    static bool IsKnown(GameWorld world, Player aside, LooseRunes loose) => aside.Card(loose.card) is null && loose.runes.All(world.Runes.ContainsKey);

    static bool HasRoom(Player player, Search search) =>
        !player.searches.Exists(other => other.explorer_id == search.explorer_id || other.card_idx == search.card_idx);

    /// <summary>The other kinds are mere counts.</summary>
    static bool IsKnown(GameWorld world, Player aside, Present present) => present.data switch
    {
        { type: ItemKind.Card, id: var id } => world.Characters.ContainsKey(id),
        { type: ItemKind.LimitBreak, id: var id } => world.MaterialCards.ContainsKey(id),
        { type: ItemKind.HonorPhrase, id: var id } => world.Phrases.ContainsKey(id),
        { type: ItemKind.HonorPlate, id: var id } => world.Plates.ContainsKey(id),
        _ => true,
    };
}
