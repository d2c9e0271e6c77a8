using Veylorn.Art;

namespace Veylorn.Server;

/// <summary>What the world's tables say of the looks of a character or card.</summary>
public static class Likeness
{
    /// <summary>The heroes of the third story as the client shows them from a certain quest on. These are pictures only; nobody can own them.</summary>
    public static readonly Dictionary<int, int> SecondForms = new() { [204] = 201, [2207] = 2201, [4206] = 4201, [5208] = 5201, [6209] = 6201 };

    public static CharacterTraits? TraitsOf(this GameWorld world, int id)
    {
        if (SecondForms.TryGetValue(id, out var first))
            return world.TraitsOf(first);
        if (world.Characters.GetValueOrDefault(id) is { } row)
        {
            var weapon = world.Weapons.GetValueOrDefault(row.weaponid);
            return new(row.name, (Job)row.jobtype, (Arm)(weapon?.type ?? (int)Arm.None), row.home, row.rarity, row.is_enemy,
                IsBoss: row.is_enemy && row.hpflag > 0, Weapon: weapon?.model);
        }
        return !world.MaterialCards.TryGetValue(id, out var card) ? null
            : new(card.Row.name, card.List == "chararein" ? (Job)card.Row.jobtype : Job.Any, Arm.None, 0, card.Row.rarity, Thing: card.List switch
            {
                "chararein" => card.Row.rarity switch { <= 2 => "book", <= 4 => "tome", _ => "openBook" },
                "charalb" when card.Row.MadeFor is [_, ..] => "friendsKnot",
                "charalb" => $"knot{Math.Clamp(card.Row.rarity, 1, 5)}",
                "reinforce" => card.Row.rarity switch { <= 2 => "whetstone", 3 => "swordWhetstone", _ => "fineWhetstone" },
                _ => WeaponOn(world, world.Evolutions[id], card.Row.rarity),
            });
    }

    static string WeaponOn(GameWorld world, EvolutionRow card, int rarity) =>
        world.Weapons.GetValueOrDefault(card.evol_dst)?.model is not { } model ? "swords"
        : card.material == 0 ? model
        : model + (rarity <= 2 ? WeaponLooks.Scrap : WeaponLooks.Blank);
}
