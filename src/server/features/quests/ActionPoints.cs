namespace Veylorn.Server;

/// <summary>AP come back with time: the player's state only says when they are full again.</summary>
public sealed partial class ActionPoints : Feature
{
    public override void Map(Routes routes)
    {
        routes.Changes("/user/recover_ap", Recover);
        routes.Changes("/user/continue", Continue);
    }

    public override void OnQuit(Call call, Battle battle)
    {
        call.Player.user.soulStone += battle.continues - battle.revivalFruits;
        if (battle.revivalFruits > 0)
            Rewards.GiveItem(call, ItemId.RevivalFruit, battle.revivalFruits);
    }

    public static int Missing(GameWorld world, Player player, int now)
    {
        var seconds = player.user.stmRefillTime - now;
        return seconds <= 0 ? 0 : (seconds + world.Constants.stamina_recover - 1) / world.Constants.stamina_recover;
    }

    public static void Spend(Call call, int points)
    {
        var user = call.Player.user;
        call.Require(Have(call) >= points, Result.NotEnoughStamina);
        var over = Math.Min(user.staminaOver, points);
        user.staminaOver -= over;
        user.stmRefillTime = Math.Max(user.stmRefillTime, call.Now) + (points - over) * call.World.Constants.stamina_recover;
        TotalWar.CountAp(call, points);
    }

    /// <summary>Gives back what an entry took. AP that have come with time since then don't pile up on top.</summary>
    public static void Return(Call call, Battle battle)
    {
        var (user, points) = (call.Player.user, battle.StaminaSpent());
        var over = Math.Min(battle.spareStamina, points);
        user.staminaOver += over;
        user.stmRefillTime = Math.Max(call.Now, user.stmRefillTime - (points - over) * call.World.Constants.stamina_recover);
    }

    /// <summary>Goes on with a lost battle, for a stone or a fruit of revival.</summary>
    public static void Continue(Call call)
    {
        call.Require(call.Player.battle is not null, Result.BattleAlreadyUsedData);
        call.Require(call.World.Quests.GetValueOrDefault(call.Player.battle!.quest) is not { disable_continue: true }, Result.ItemCannotUse);
        switch (call.Int("type"))
        {
            case 0:
                Rewards.PayStones(call, 1);
                break;
            case 1:
                Rewards.PayItem(call, ItemId.RevivalFruit, 1);
                call.Player.battle!.revivalFruits++;
                break;
            default:
                throw new Refusal(Result.ItemCannotUse);
        }
        call.Player.battle!.continues++;
    }
}

public sealed partial class Battle
{
    /// <summary>The AP beyond the maximum that the player had at the entry, which are spent first.</summary>
    public int spareStamina;
}
