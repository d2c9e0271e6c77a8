/*
 * Offers FirstQuest to a player who has finished LastQuest, if the world has it; the check at
 * login also catches those who finished LastQuest before the world had it.
 */
namespace Veylorn.Server;

/// <summary>The second world opens when the first story has been told.</summary>
public sealed class FarSea : Feature
{
    const int LastQuest = 210202, FirstQuest = 516001;

    public override void OnWin(Call call, Battle battle, Dictionary<string, object?> earns) => Open(call);
    public override void OnLogin(Call call, Dictionary<string, object?> login, bool isNewDay) => Open(call);

    static void Open(Call call)
    {
        if (call.Player.finished.Contains(LastQuest) && call.World.Quests.ContainsKey(FirstQuest))
            Quests.Offer(call.World, call.Player, FirstQuest);
    }
}
