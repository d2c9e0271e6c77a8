namespace Veylorn.Server;

/// <summary>What the player is given or told without having asked. The map's notices announce each.</summary>
public sealed class Surprises : Feature
{
    const int ThanksEveryDays = 7, MiraQuest = 710103, ReportQuest = 513631;

    public override void OnLogin(Call call, Dictionary<string, object?> login, bool isNewDay)
    {
        var days = call.Player.loginDays;
        if (!isNewDay || days % ThanksEveryDays != 0 || call.World.Surprises.weekly is not { } thanks)
            return;
        Rewards.Send(call.Player, thanks, "累計登入獎勵");
        // The client cuts the text at these very words, and writes what follows them on a banner.
        var text = $"累計登入{days}天！\n「{GoodsPage.NameOf(call.World, thanks)}」ゲット！\nあと連続{ThanksEveryDays}日！、";
        login["old_login_bonus"] = new { text, continuous_total = days };
    }

    public override void OnWin(Call call, Battle battle, Dictionary<string, object?> earns)
    {
        if (call.Player.finished.Contains(battle.quest) && call.World.Offers.FirstOrDefault(offer => offer.after == battle.quest) is { } arrived)
            earns["arrive_gacha_campaign"] = new { text = $"商店進了「{arrived.title}」。\n{arrived.text}" };
        if (call.World.Quests.GetValueOrDefault(battle.quest)?.area_id != EventAreas.FestivalArea || call.World.Surprises.souvenirs is not { Length: > 0 } souvenirs)
            return;
        var found = souvenirs[call.Random.Next(souvenirs.Length)];
        Rewards.Give(call.World, call.Player, found);
        call.Answer["random_reward"] = new { text = "祭典的伴手禮", found.type, found.id, found.val };
    }

    public override void OnChange(Call call, Player before)
    {
        var (player, world) = (call.Player, call.World);
        if (player.finished.Count == before.finished.Count)
            return;
        player.user.is_mira_episode_enable |= IsJustFinished(MiraQuest);
        player.user.is_mira_help_enable |= IsJustFinished(ReportQuest);
        if (Books.ChainsOf(world, player) > Books.ChainsOf(world, before) && world.Surprises.chain is { } present)
        {
            Rewards.Send(player, present, "連鎖故事完成獎勵");
            call.Answer["campaign_present"] = present;
        }

        bool IsJustFinished(int quest) => player.finished.Contains(quest) && !before.finished.Contains(quest);
    }
}

public sealed class SurpriseRows
{
    /// <summary>For every seventh day with a login, and for a chain story that was told to its end.</summary>
    public ItemRef? weekly, chain;

    /// <summary>Each win at the festival brings one of them.</summary>
    public ItemRef[] souvenirs = [];
}

public sealed partial class Profile
{
    public bool is_mira_episode_enable, is_mira_help_enable;
}

public sealed partial class GameWorld
{
    public SurpriseRows Surprises => field ??= PlayOr("surprises", new SurpriseRows());
}
