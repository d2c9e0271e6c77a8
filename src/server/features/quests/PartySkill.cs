namespace Veylorn.Server;

/// <summary>The party learns its special skill with the last quest of the prologue.</summary>
public sealed class PartySkill : Feature
{
    const int TaughtBy = 210110;

    public override void OnWin(Call call, Battle battle, Dictionary<string, object?> earns) => Teach(call.Player);
    public override void Prepare(Call call, PreparedAccount account) => Teach(call.Player);

    static void Teach(Player player)
    {
        if (player.finished.Contains(TaughtBy))
            player.user.veylorn_power = Math.Max(1, player.user.veylorn_power);
    }
}

public sealed partial class Profile
{
    /// <summary>The level of the party's special skill; 0 until it is learnt.</summary>
    public int veylorn_power;
}
