namespace Veylorn.Server;

/// <summary>A player who is further on than a new one, from "play/accounts". It is put in place as the server starts; no request can ask for one.</summary>
public sealed partial class PreparedAccount
{
    public string name = "";
    public int lv = 1, exp, stones, box;

    /// <summary>Has finished every story, owns every character, and should find every gate open.</summary>
    public bool is_veteran;

    /// <summary>A prepared device has told of all that runs, and a veteran's of all that opened on the way; a new one tells it again.</summary>
    public bool has_new_device;

    /// <summary>Was here earlier today, so that no gift lies before what this account is for.</summary>
    public bool was_here;

    /// <summary>The quest of the first story that comes next.</summary>
    public int? stands_before;

    /// <summary>Main quests of the third story that are won, and those that come next.</summary>
    public int[] won = [], offered = [];

    public NewCard[] cards = [];
    public ItemRef[] items = [];

    /// <summary>By character: the level that its card reaches with the next experience.</summary>
    public Dictionary<int, int> about_to_reach = [];

    /// <summary>By character: what lies in its first weapon slots.</summary>
    public Dictionary<int, OwnedWeapon[]> weapons = [];

    /// <summary>Characters who take the party's first places, and their supporters.</summary>
    public int[] party = [], supporters = [];

    /// <summary>So many of every item that there is.</summary>
    public int of_each_item;

    /// <summary>With it the mirror is full, and the special anomaly has failed to come so many times.</summary>
    public int? anomaly_misses;

    /// <summary>What this player's device remembers, beside what every veteran's does.</summary>
    public Dictionary<string, string> settings = [];

    static readonly string[] Openings =
    [
        "PlayerPrefsToturial_KizunaRelease", "PlayerPrefsToturial_DenjuRelease", "PlayerPrefsToturial_OpenExpansion", "PlayerPrefsToturial_UzuRelease",
        "FarSeaWorldOpen", "AlchemyOpenInfo",
    ];

    /// <summary>Its own settings come last, and win.</summary>
    public IEnumerable<KeyValuePair<string, string>> SettingsAt(int now) => has_new_device ? settings :
    [
        new("TowerNewSeasonDialogReadPrefs", $"{Tower.SeasonOf(now).Number}"), new("TotalWarID", $"{TotalWar.Week(now).Number}"),
        new("SortieID", $"{Sorties.RoundOf(now).Number}"),
        new("BundleDownloadCheckDialog", $"{now}"), new("ShowSuggestRoyalPlan", $"{NextMonth(now)}"),
        .. Openings.Where(_ => is_veteran).Select(static opening => KeyValuePair.Create(opening, "1")), .. settings,
    ];

    static long NextMonth(int now) => DateTimeOffset.FromUnixTimeSeconds(now) is var today
        ? new DateTimeOffset(today.Year, today.Month, 1, 0, 0, 0, default).AddMonths(1).ToUnixTimeSeconds() : 0;

    /// <summary>Leads a new player there, by the same rules as play would.</summary>
    public void Apply(Call call)
    {
        var (world, player) = (call.World, call.Player);
        player.user.name = player.user.heroName = name;
        Tutorial.Skip(call);
        while (stands_before is { } next && Quests.NextMain(world, player)!.quest_id != next)
            Quests.SkipBattle(call);
        (player.user.tutorial, player.user.presentCnt) = (Tutorial.Finished, 0);
        player.present.Clear();
        while (player.user.lv < lv)
            Growth.AddExp(world, player, player.user.next_exp, call.Now);
        Growth.AddExp(world, player, exp, call.Now);
        player.user.soulStone += stones;
        player.user.cardMax = Math.Max(player.user.cardMax, box);
        if (is_veteran)
        {
            FinishStories(call);
            FillBox(world, player);
        }
        foreach (var id in won.Concat(offered))
            Quests.Offer(world, player, id);
        foreach (var id in won)
            WinOnEasy(player, id);
        foreach (var card in cards)
            Growth.AddCard(world, player, card.cid, card.lv);
        foreach (var (cid, level) in about_to_reach)
            Growth.AddExp(world, CardOf(cid), Growth.NewCard(world, cid, level).exp - CardOf(cid).exp - 2);
        foreach (var (cid, slots) in weapons)
            slots.CopyTo(CardOf(cid).weaponReserve, 0);
        Array.ConvertAll(party, cid => CardOf(cid).idx).CopyTo(player.forms[0].main, 0);
        Array.ConvertAll(supporters, cid => CardOf(cid).idx).CopyTo(player.forms[0].supMain, 0);
        foreach (var id in world.Items.Where(_ => of_each_item > 0))
            Rewards.Give(world, player, new() { type = ItemKind.Item, id = id, val = of_each_item });
        foreach (var item in items)
            Rewards.Give(world, player, item);
        if (was_here)
            (player.loginDay, player.loginDays) = (Calendar.Day(call.Now), 1);
        foreach (var feature in Feature.All)
            feature.Prepare(call, this);

        OwnedCard CardOf(int cid) => player.card.Where(card => card.id == cid).MaxBy(static card => card.lv)!;
    }

    static void WinOnEasy(Player player, int questId)
    {
        player.quest[questId].easy = new() { finished = true, win_cnt = 1 };
        player.finished.Add(questId);
    }

    static void FinishStories(Call call)
    {
        var (world, player) = (call.World, call.Player);
        foreach (var quest in world.Quests.Values.Where(quest =>
            quest.Type == QuestRow.Main && quest.quest_id != world.Newcomer.tutorial_quest || world.MeetingQuests.Values.Contains(quest.quest_id)))
        {
            Quests.Offer(world, player, quest.quest_id);
            var progress = player.quest[quest.quest_id];
            if (quest.IsV3Main)
            {
                WinOnEasy(player, quest.quest_id);
                continue;
            }
            (progress.stepNow, progress.treasure) = (quest.chapter_cnt, quest.route_treasure.Length);
            Quests.Proceed(world, player, quest, progress);
        }
        foreach (var told in player.finished.Where(id => world.Quests[id].IsTold))
            player.quest.Remove(told);
    }

    /// <summary>Everybody once and strong, then spare copies to sell and to feed, until only room for some draws is left.</summary>
    static void FillBox(GameWorld world, Player player)
    {
        const int Room = 30;
        var people = world.Characters.Values.Where(row => !row.is_enemy && row.rarity > 0).ToArray();
        foreach (var row in people.ExceptBy(player.ownedCard, row => row.cid).ToArray())
            Growth.AddCard(world, player, row.cid);
        foreach (var card in player.card.Where(card => card.type == 0))
            Growth.AddExp(world, card, Growth.NewCard(world, card.id, world.Characters[card.id].maxlv * 3 / 4).exp);
        var spare = people.Where(row => row.cid != player.card[0].id).ToArray();
        for (var i = 0; player.card.Count < player.user.cardMax - Room; i++)
            Growth.AddCard(world, player, spare[i % spare.Length].cid, 1 + i / spare.Length);
    }
}
