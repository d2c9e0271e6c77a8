/*
 * Holds one set of alchemy prices and recipes and answers two questions about it: what a rarity
 * costs and what a mix makes. GameWorld reads the lasting set and the event's set from the master
 * tables.
 */
using System.Text.Json;

namespace Veylorn.Server;

/// <summary>Prices and recipes, the lasting ones or those of the event.</summary>
public sealed class AlchemyRules
{
    public sealed record Mix(int weapon_id, int[] material, int disp_time);
    public sealed record Recipe(Mix data);
    public sealed record Special(bool border_quest_check);

    /// <summary>For one card of the rarities 5, 4, 3 and 2.</summary>
    public int[] gold = [];
    public Recipe[] recipe = [];
    public Special? collabo;

    /// <summary>
    /// Rarity 5 reads index 0 and rarity 2 index 3. Other rarities and missing entries give 0,
    /// which for an event means that the lasting price holds.
    /// </summary>
    public int GoldOf(int rarity) => rarity is >= 2 and <= 5 ? gold.ElementAtOrDefault(5 - rarity) : 0;

    /// <summary>
    /// The caller must sort the mix; materials are sorted here. Repeated cards count, recipes whose
    /// disp_time lies ahead are passed over, and the first match wins.
    /// </summary>
    public int? ResultOf(int[] sortedMix, int now) =>
        Array.Find(recipe, one => one.data.disp_time <= now && one.data.material.Order().SequenceEqual(sortedMix))?.data.weapon_id;
}

public sealed record AlchemyCard(int id, int rarity, int material);

public sealed partial class GameWorld
{
    public AlchemyRules AlchemyRules => field ??= Read("weaponcompose")["weapon_compose"].Deserialize<AlchemyRules>(Master) ?? new();
    public IReadOnlyDictionary<int, AlchemyCard> AlchemyCards => field ??= Rows<AlchemyCard>("weaponlist", "evolve").ToDictionary(card => card.id);

    /// <summary>It begins anew whenever it ends.</summary>
    public AlchemyRules? AlchemyEvent => field ??= Rows<AlchemyRules>("weaponcomposeevent", "weapon_compose_event").FirstOrDefault();
}
