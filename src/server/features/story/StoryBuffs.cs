namespace Veylorn.Server;

/// <summary>The lasting rewards for chapters of the third story.</summary>
public sealed class StoryBuffs : Feature
{
    public const int ExpPercent = 1, ActionPoints = 2, Friends = 3;

    public override void Map(Routes routes) => routes.Changes("/buff/reward", Receive);

    /// <summary>After the quests, from which the client counts what waits.</summary>
    public override void TellAll(Call call) => call.Answer.Add(NodeType.StoryBuffs, Proc.Replace, new { recv = call.Player.storyBuffs });

    /// <summary>All that the player has received of one kind.</summary>
    public static int Sum(GameWorld world, Player player, int kind) =>
        world.StoryBuffs.Where(buff => buff.id == kind).Sum(buff => buff.val * buff.quest_id_ary.Count(player.storyBuffs.Contains));

    public static int RaiseExp(Call call, int exp) => exp + exp * Sum(call.World, call.Player, ExpPercent) / 100;

    /// <summary>Who took them all before that was noted has been paid, too.</summary>
    public override void OnLogin(Call call, Dictionary<string, object?> login, bool isNewDay) => call.Player.hadAllStoryBuffs |= HasAll(call);

    public void Receive(Call call)
    {
        var quest = call.Int("quest_id");
        call.Require(call.World.StoryBuffs.Any(buff => buff.quest_id_ary.Contains(quest)), Result.BuffNotTargetQuest);
        call.Require(call.Player.finished.Contains(quest), Result.BuffQuestNotFinished);
        call.Require(call.Player.storyBuffs.Add(quest), Result.MissionAlreadyCompleted);
        if (HasAll(call) && !call.Player.hadAllStoryBuffs)
        {
            call.Player.hadAllStoryBuffs = true;
            Rewards.Send(call.Player, new() { type = ItemKind.Stone, val = 1 }, "章節通關的全達成報酬");
        }
        Growth.SetLimits(call.World, call.Player);
        call.Player.user.buff = [.. new[] { ExpPercent, ActionPoints, Friends }.Select(kind => new BuffSum(kind, Sum(call.World, call.Player, kind)))];
        TellAll(call);
    }

    static bool HasAll(Call call) => call.World.StoryBuffs.Length > 0 && call.World.StoryBuffs.SelectMany(buff => buff.quest_id_ary).All(call.Player.storyBuffs.Contains);
}

public sealed class StoryBuffRow
{
    public int id, val;
    public int[] quest_id_ary = [];
}

public sealed record BuffSum(int id, int val);

public sealed partial class Profile
{
    /// <summary>For the player's own sheet; the limits already include them.</summary>
    public BuffSum[]? buff;
}

public sealed partial class GameWorld
{
    public StoryBuffRow[] StoryBuffs => field ??= Rows<StoryBuffRow>("buffinfo", "buff");
}

public sealed partial class Player
{
    /// <summary>The quests whose lasting reward was taken.</summary>
    public SortedSet<int> storyBuffs = [];
    /// <summary>The reward for all of them was paid. Chapters that are added later don't bring it again.</summary>
    public bool hadAllStoryBuffs;
}
