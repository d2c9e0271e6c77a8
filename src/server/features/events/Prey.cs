namespace Veylorn.Server;

/// <summary>The enemies that fall into a mop-up's battles and flee with its points. Each town has its own kind of points.</summary>
public static class Prey
{
    const int Common = 3, RareOneIn = 4, CommonPoints = 2, RarePoints = 10;

    /// <summary>As the client reads it.</summary>
    public sealed record Pack(int target_point_id, int normal, int rare);

    public static object Describe(CoverRow race, PointKindRow kind) => new
    {
        name = kind.point_name, icon = kind.icon_bndl,
        target_enemy_id = race.target, target_point_val = CommonPoints, rare_target_enemy_id = race.rare_target, rare_target_point_val = RarePoints,
    };

    public static Pack? Release(Call call, Battle battle, QuestRow quest, Random lot) =>
        battle.prey = Covers.RaceOf(call, battle) is { is_mop_up: true } ? new(quest.place_id, Common, lot.Next(RareOneIn) == 0 ? 1 : 0) : null;

    /// <summary>The client says how many it has caught; more than were released don't count.</summary>
    public static void Pay(Call call, Battle battle, int percent)
    {
        if (battle.prey is not { } pack)
            return;
        var (common, rare) = (Math.Clamp(call.Int("mtn"), 0, pack.normal), Math.Clamp(call.Int("mtr"), 0, pack.rare));
        var (forCommon, forRare) = (common * CommonPoints * percent / 100, rare * RarePoints * percent / 100);
        Exchange.Add(call.Player, pack.target_point_id, forCommon + forRare);
        call.Answer["target_treasure"] = new { point_id = pack.target_point_id, normal = new { cnt = common, val = forCommon }, rare = new { cnt = rare, val = forRare } };
    }
}

public sealed partial class Battle
{
    public Prey.Pack? prey;
}
