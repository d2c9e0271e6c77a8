using System.Reflection;
using System.Text.RegularExpressions;
using Veylorn.Server;

namespace Veylorn.Tests;

/// <summary>Reads the sample world with the client's own records: a key that no record knows or an id that leads nowhere is a mistake.</summary>
public class WorldTests
{
    public static readonly string Folder = Path.Combine(AppContext.BaseDirectory, "world");

    /// <summary>The record of each list; tables whose records the client doesn't have yet are only opened.</summary>
    static readonly (string Table, string Key, Type Row)[] Records =
    [
        ("charainfo", "charainfo", typeof(charaParameter)),
        ("charainfo", "chararein", typeof(charaReinParam)),
        ("charainfo", "charalb", typeof(charaLimitBreakParam)),
        ("charainfo", "samechara", typeof(sameCharacter)),
        ("charainfo", "hidechara", typeof(CharaTiming)),
        ("weaponlist", "weaponlist", typeof(weaponParameter)),
        ("weaponlist", "evolve", typeof(weaponEvolve)),
        ("weaponlist", "reinforce", typeof(weaponReinforce)),
        ("skilllist", "skilllist", typeof(skillParameter)),
        ("motionlist", "motionlist", typeof(CharaMotionList)),
        ("homelist", "homelist", typeof(HomeDesc)),
        ("itemlist", "itemlist", typeof(ItemDesc)),
        ("worldinfo", "world", typeof(daWorldInfo)),
        ("worldinfo", "area", typeof(daAreaInfo)),
        ("worldinfo", "place", typeof(daPlaceInfo)),
        ("worldinfo", "route", typeof(daRouteInfo)),
        ("worldinfo", "v4_route", typeof(daRouteInfo)),
        ("worldinfo", "place_bg", typeof(daPlaceBGInfo)),
        ("worldinfo", "chara_place", typeof(daCharaPlace)),
        ("questdigest", "questdigest", typeof(QuestDigest)),
        ("questdigest", "memory_list", typeof(HeroSystemQuestInfo)),
        ("questdigest", "v4_last_quest_ids", typeof(V4LastMainQuestData)),
        ("episodeinfo", "episodeinfo", typeof(EpisodeList)),
        ("v3_episodeinfo", "v3_episodeinfo", typeof(V3EpisodeInfo)),
        ("v4_episodeinfo", "v4_episodeinfo", typeof(EpisodeList)),
        ("questroute", "quest_route", typeof(QuestRouteData)),
        ("questtree", "quest_tree", typeof(QuestTreeData)),
        ("v4_questroute", "v4_quest_route", typeof(V4QuestRouteData)),
        ("supporterskill", "supporterskill", typeof(supAbilityParameter)),
        ("sympathy_skilllist", "sympathy_skill_info", typeof(sympathyAbilityData)),
        ("heroicskilllist", "skilllist", typeof(HeroicSkillParameter)),
        ("denju", "denju", typeof(BattleDenju)),
        ("denju_lblist", "denju_limit_break_info", typeof(LimitBreakDenjuInfo)),
        ("crossworldabilitylist", "crossworld_ability_info", typeof(XWRAbility)),
        ("passivelist", "passive_info", typeof(UnionPassiveInfo)),
        ("extraabilitylist", "extra_ability_info", typeof(ExtraAbilityInfo)),
        ("runelist", "rune_info", typeof(RuneData)),
        ("missionlist", "missionlist", typeof(MissionDigest)),
        ("battleinfo", "battle_bg", typeof(BattleBG)),
        ("veypowerinfo", "veylorn_power", typeof(VeylornSkillParameter)),
        ("veypowerinfo", "veylorn_power_level", typeof(VeylornSkillLevel)),
        ("weaponcompose", "weapon_compose", typeof(AlchemyData)),
        ("weaponcomposeevent", "weapon_compose_event", typeof(AlchemyEventData)),
        ("gachainfo", "gacha_info", typeof(GachaInfo)),
        ("honor", "info_list", typeof(HonorMaster)),
        ("booklist", "booklist", typeof(BookList)),
        ("eventPortal", "event_portal", typeof(PortalGroup)),
        ("explorerinfo", "explorer_info", typeof(SearchInfo)),
        ("explorerlocation", "explorer_location", typeof(SearchAreaData)),
        ("vignette", "vignette", typeof(VignetteData)),
        ("vignette", "vignette_motion", typeof(VignetteMotionData)),
        ("uzuinfo", "uzu", typeof(UzuMasterData)),
        ("uzuinfo", "stage", typeof(UzuMasterContentData)),
        ("uzuinfo", "info", typeof(UzuMasterConst)),
        ("various", "quest_event", typeof(QuestEventData)),
        ("v4_event_badge", "v4_event_badge", typeof(EventBadgeDataV4)),
        ("soundExData", "sound_ex_data", typeof(ExSoundData)),
        ("destinyshop", "destiny_shop", typeof(DestinyShopInfo)),
    ];

    /// <summary>A field (of a record in a record, joined by dots) and the list and field where its ids must be found; 0 and below are no ids.</summary>
    static readonly (string From, string To)[] References =
    [
        ("charainfo.charainfo.weaponid", "weaponlist.weaponlist.id"),
        ("charainfo.charainfo.motionid", "motionlist.motionlist._motionID"),
        ("charainfo.charainfo.home", "homelist.homelist.home_id"),
        ("charainfo.charainfo.weaponid2", "weaponlist.weaponlist.id"),
        ("charainfo.charainfo.place", "worldinfo.chara_place.id"),
        ("charainfo.charainfo.sup1", "supporterskill.supporterskill.ability_id"),
        ("charainfo.charainfo.sup2", "supporterskill.supporterskill.ability_id"),
        ("charainfo.charainfo.pattern0", "bossinfo.bossinfo.bosspattern.patternid"),
        ("charainfo.charainfo.pattern1", "bossinfo.bossinfo.bosspattern.patternid"),
        ("bossinfo.bossinfo.bosspattern.skillid0", "bossinfo.bossinfo.bossskill.skillid"),
        ("supporterskill.supporterskill.abi0", "skilllist.skilllist.skillid"),
        ("charainfo.charainfo.first_quest", "questdigest.questdigest.quest_id"),
        ("charainfo.samechara.cid", "charainfo.charainfo.cid"),
        ("charainfo.samechara.src_cid", "charainfo.charainfo.cid"),
        ("weaponlist.weaponlist.skill", "skilllist.skilllist.skillid"),
        ("weaponlist.evolve.evol_dst", "weaponlist.weaponlist.id"),
        ("worldinfo.area.worldId", "worldinfo.world.id"),
        ("worldinfo.place.areaId", "worldinfo.area.areaId"),
        ("worldinfo.place.bg", "worldinfo.place_bg.id"),
        ("worldinfo.place.battleBg", "battleinfo.battle_bg.id"),
        ("worldinfo.route.from", "worldinfo.place.placeId"),
        ("worldinfo.route.to", "worldinfo.place.placeId"),
        ("questdigest.questdigest.area_id", "worldinfo.area.areaId"),
        ("questdigest.questdigest.place_id", "worldinfo.place.placeId"),
        ("questdigest.questdigest.from", "worldinfo.place.placeId"),
        ("questdigest.questdigest.to", "worldinfo.place.placeId"),
        ("questdigest.questdigest.bg_list", "battleinfo.battle_bg.id"),
        ("questdigest.questdigest.flag.quest.qid", "questdigest.questdigest.quest_id"),
        ("questdigest.questdigest.append_skill.cid", "charainfo.charainfo.cid"),
        ("questdigest.questdigest.flag.chara.cid", "charainfo.charainfo.cid"),
        ("episodeinfo.episodeinfo.episode.quest", "questdigest.questdigest.quest_id"),
        ("v3_episodeinfo.v3_episodeinfo.quest", "questdigest.questdigest.quest_id"),
        ("v4_episodeinfo.v4_episodeinfo.episode.quest", "questdigest.questdigest.quest_id"),
        ("v4_questroute.v4_quest_route.quest_id", "questdigest.questdigest.quest_id"),
        ("v4_questroute.v4_quest_route.must_reach", "questdigest.questdigest.quest_id"),
        ("v4_event_badge.v4_event_badge.area_id", "worldinfo.area.areaId"),
        ("questroute.quest_route.quest_id", "questdigest.questdigest.quest_id"),
    ];

    [Fact]
    public void No_two_material_cards_show_the_same_thing()
    {
        var world = new GameWorld(Folder);
        var twins = world.MaterialCards.Keys.Select(id => world.TraitsOf(id)!).GroupBy(card => (card.Thing, card.Job)).Where(cards => cards.Count() > 1);

        Assert.Empty(twins.Select(cards => string.Join(" = ", cards.Select(card => card.Name))));
    }

    [Fact]
    public void Every_key_of_a_table_has_its_field_in_the_client()
    {
        var unknown = Records.SelectMany(record =>
            UnknownKeys($"{record.Table}.{record.Key}", Table(record.Table).GetValueOrDefault(record.Key), record.Row));

        Assert.Empty(unknown.Distinct());
    }

    [Fact]
    public void Every_id_leads_to_a_row()
    {
        var dangling = References.SelectMany(reference =>
        {
            var known = Ids(reference.To).ToHashSet();
            return Ids(reference.From).Where(id => id > 0 && !known.Contains(id)).Select(id => $"{reference.From} {id}");
        });
        // A character's first skill is a kind; abilities follow.
        var abilities = new GameWorld(Folder).Characters.Values.SelectMany(row => row.skillid.Skip(1)).Except(Ids("skilllist.skilllist.skillid"));

        Assert.Empty(dangling.Distinct());
        Assert.Empty(abilities);
        // One that acts by itself names its pattern, and needs a limit: 0 is never.
        var rows = Rows(Table("skilllist")["skilllist"]).ToList();
        var patterns = Ids("bossinfo.bossinfo.bosspattern.patternid").ToHashSet();
        Assert.All(rows.Where(row => Equals(row.GetValueOrDefault("ability"), (int)ABILITY_TYPE.AutoSkill)),
            row => Assert.True(row.ContainsKey("param5") && patterns.Contains(int.Parse((string)row["str0"]!)), $"{row["name"]} never acts"));
        // Who supports nobody would still be offered as a supporter, with +0%.
        Assert.All(Rows(Table("charainfo")["charainfo"]).Where(row => row.ContainsKey("rarity")),
            row => Assert.True(row.ContainsKey("sup1") && row.ContainsKey("sup2") && row.ContainsKey("sup_cost"), $"{row["name"]} supports nobody"));
        // What the own weapon can do, too, would stand in the list twice.
        var weapons = Rows(Table("weaponlist")["weaponlist"]).ToDictionary(row => row["id"]!, row => row.GetValueOrDefault("skill"));
        Assert.All(Rows(Table("charainfo")["charainfo"]).Where(row => row.ContainsKey("weaponid") && row.ContainsKey("skillid")),
            row => Assert.DoesNotContain(weapons.GetValueOrDefault(row["weaponid"]!) ?? int.MaxValue, ((List<object?>)row["skillid"]!).Skip(1)));
        // Their screen has a button for two; those with an icon have a row each.
        var shared = rows.Where(row => row.ContainsKey("icon_type")).Select(row => (int)row["skillid"]!).ToHashSet();
        Assert.DoesNotContain(new GameWorld(Folder).Characters.Values, row => !row.is_enemy && row.skillid.Skip(1).Count(id => !shared.Contains(id)) > 2);
    }

    /// <summary>The first "8倍" of a text is its blow or heal itself; what comes with it may lie in other rows.</summary>
    [Fact]
    public void A_skill_is_as_strong_as_its_text_says()
    {
        var boss = (Dictionary<string, object?>)Table("bossinfo")["bossinfo"]!;
        var skills = Rows(boss["bossskill"]).ToDictionary(row => (int)row["skillid"]!);
        var patterns = Rows(boss["bosspattern"]).ToDictionary(row => $"{row["patternid"]}",
            row => new[] { "skillid0", "skillid1" }.Select(key => row.GetValueOrDefault(key)).OfType<int>().Where(skills.ContainsKey).SelectMany(id => skills[id]).ToArray());
        IEnumerable<(object? Text, KeyValuePair<string, object?>[] Skill)> told = Rows(Table("charainfo")["charainfo"]).Select(row => (row.GetValueOrDefault("skilltext"), row.ToArray()))
            .Concat(Rows(boss["bosspattern"]).Select(row => (row.GetValueOrDefault("sinfo"), patterns[$"{row["patternid"]}"])))
            .Concat(Rows(Table("heroicskilllist")["skilllist"]).Select(row => (row["text"], patterns[$"{row["boss_pattern"]}"])))
            .Concat(Rows(Table("skilllist")["skilllist"]).Where(row => Equals(row.GetValueOrDefault("ability"), (int)ABILITY_TYPE.AutoSkill))
                .Select(row => (row["text"], patterns[(string)row["str0"]!])));

        Assert.Empty(
            from one in told
            let times = Regex.Match($"{one.Text}", @"([\d.]+)倍")
            where times.Success && !one.Skill.Any(pair => pair.Key.StartsWith("skillparam") && Convert.ToSingle(pair.Value) == float.Parse(times.Groups[1].Value))
            select one.Text);
    }

    [Fact]
    public void Every_table_has_a_version_and_a_file()
    {
        string[] counters = ["bundleinfo", "servertime", "create_weap", "duelgate"];
        var tables = typeof(VersionInfo).GetFields().Select(field => field.Name).Except(counters).Append("const").Order(StringComparer.Ordinal);

        Assert.Equal(tables, Directory.GetFiles(Folder, "*.json").Select(Path.GetFileNameWithoutExtension).Order(StringComparer.Ordinal)!);
    }

    [Fact]
    public void Every_chapter_has_its_battle_with_known_enemies_and_lines_that_can_be_spoken()
    {
        var world = new GameWorld(Folder);
        var problems = new List<string>();
        foreach (var quest in world.Quests.Values)
        {
            var chapters = quest.IsV3Main ? [1] : quest.chapter_list;
            problems.AddRange(chapters.Where(chapter => world.Battle(quest.quest_id, chapter) is null).Select(chapter => $"{quest.quest_id} has no battle {chapter}"));
        }
        foreach (var battle in world.Battles.SelectMany(rows => rows))
        {
            var enemies = battle.waves.SelectMany(wave => wave["enemy"]!.AsArray());
            problems.AddRange(enemies.Where(enemy => !world.Characters.ContainsKey((int)enemy!["eneid"]!) || enemy["hp"] is null || enemy["attack"] is null)
                .Select(enemy => $"battle {battle.quest}: nobody has this eneid, or hp or attack is missing: {enemy}"));
            if (world.Drama(battle) is not { } drama)
                continue;
            // Only the pictures of the cast are fetched before the scene.
            var cast = drama["charaList"]!.AsArray().Select(entry => ((string)entry!).Split(',')[1]).ToHashSet();
            // The window shows three lines of 27 characters, or two of 20 when somebody shouts.
            problems.AddRange(GameWorld.Lines(drama).Where(line => line.Split(',') is not { Length: 5 or 6 } fields
                || !int.TryParse(fields[1], out var id) || id > 0 && !(cast.Contains(fields[1]) && world.Characters.ContainsKey(id % 100000)) || !int.TryParse(fields[4], out _)
                || (id > 0 || fields[0] == "null") && System.Text.RegularExpressions.Regex.Replace(fields[2], @"\{|:[^}]*\}", "").Split("<br>") is var text
                && (fields[4] == "1" ? (2, 20) : (3, 27)) is var (rows, columns) && (text.Length > rows || text.Any(part => part.Length > columns)))
                .Select(line => $"{battle.drama}: {line}"));
        }

        Assert.Empty(problems);
    }

    [Fact]
    public void Everybody_who_can_be_drawn_has_a_greeting()
    {
        var world = new GameWorld(Folder);

        Assert.Empty(world.Drawable.Where(row => world.Greeting(row.cid) is null).Select(row => $"{row.cid} {row.name}"));
    }

    [Fact]
    public void A_slip_in_the_world_is_found_by_its_file_and_line()
    {
        var folder = Directory.CreateTempSubdirectory("world").FullName;
        File.WriteAllText(Path.Combine(folder, "const.json"), "{\n  \"stamina_recover\": }");

        var error = Assert.Throws<InvalidDataException>(() => new GameWorld(folder));

        Assert.StartsWith("src/server/world/const.json, line 2: ", error.Message);
        Directory.Delete(folder, recursive: true);
    }

    [Fact]
    public void Who_stands_on_the_left_of_a_story_looks_to_the_right_in_the_same_mood()
    {
        var world = new GameWorld(Folder);

        var drama = world.Drama(world.Battle(335011, 1))!;

        var pictures = GameWorld.Lines(drama).Select(line => line.Split(',')).Where(fields => fields[0] == "巴爾多").Select(fields => (fields[1], fields[3])).Distinct();
        Assert.Equal([("801004", "L"), ("501004", "L")], pictures);
        Assert.Contains("巴爾多,801004,0_1004", drama["charaList"]!.AsArray().Select(entry => (string)entry!));
        Assert.Contains("801004", world.StoryMoods);
    }

    [Fact]
    public void Every_item_and_stones_can_be_had_without_the_store()
    {
        var world = new GameWorld(Folder);
        var given = Directory.GetFiles(Folder, "*.json", SearchOption.AllDirectories)
            .Where(file => !Regex.IsMatch(file, @"(accounts.\w+|plans|products|gift_codes)\.json$"))
            .SelectMany(file => Regex.Matches(File.ReadAllText(file), "\"type\": *([1245]), *\"id\": *(\\d+)"))
            .Select(item => item.Groups[1].Value == "5" ? 0 : int.Parse(item.Groups[2].Value))
            .Concat(Enumerable.Range(1, 20).Select(level => RoomRank.RewardOf(world, level).id))
            .Append(ItemId.RaidCoin);

        Assert.Empty(world.Items.Append(0).Except(given));
    }

    [Fact]
    public void Everything_that_can_be_won_or_bought_exists()
    {
        var world = new GameWorld(Folder);
        IEnumerable<ItemRef?> items =
        [
            .. world.Quests.Values.SelectMany(quest => quest.reward_data_list.Append(quest.reward_data)).Select(box => box?.Item),
            .. world.Quests.Values.SelectMany(quest => quest.eneset_treasure_list?.SelectMany(list => list ?? []) ?? quest.eneset_treasure ?? []),
            .. world.Battles.SelectMany(rows => rows).SelectMany(battle => battle.drops).Select(drop => drop.item),
            .. world.Missions.Values.Select(mission => mission.reward),
            .. world.Offers.SelectMany(offer => offer.item_list),
            .. world.RepeatMissions.Select(mission => mission.reward),
            .. world.LoginBonus.sheet.Concat(world.LoginBonus.festival.days).Concat(world.LoginBonus.welcome.days).SelectMany(day => day),
            .. world.Newcomer.items, .. world.Newcomer.tutorial_reward,
            .. world.Newcomer.cards.Select(card => card.cid).Concat(world.Newcomer.tutorial_draw).Concat(world.People.Values.SelectMany(person => new[] { person.card, person.supporter }).OfType<NewCard>().Select(card => card.cid))
                .Concat(world.Lotteries.SelectMany(lottery => lottery.pickup)).Select(cid => new ItemRef { type = ItemKind.Card, id = cid }),
        ];

        Assert.Empty(items.OfType<ItemRef>().Where(item => !IsKnown(item)).Select(item => $"{item.type} {item.id}").Distinct());
        Assert.All(world.DestinyTabs.SelectMany(tab => tab.shop_data), offer => Assert.Equal(world.Characters[offer.id].skillid, offer.hadskill));
        Assert.All(world.Lotteries, lottery => Assert.Equal(1, Lottery.Odds(world, lottery).Sum(prize => prize.Chance), precision: 9));

        bool IsKnown(ItemRef item) => item.type switch
        {
            ItemKind.Card => world.Characters.TryGetValue(item.id, out var row) && !row.is_enemy,
            ItemKind.Item or ItemKind.CharaMaterial or ItemKind.WeaponMaterial => world.Items.Contains(item.id),
            ItemKind.LimitBreak => Ids("charainfo.charalb.id").Contains(item.id),
            ItemKind.Weapon => Ids("weaponlist.evolve.id").Contains(item.id),
            ItemKind.HonorPhrase => world.Phrases.ContainsKey(item.id),
            ItemKind.HonorPlate => world.Plates.ContainsKey(item.id),
            ItemKind.Box => Array.Find(world.DropBoxes, box => box._id == item.id) is { item_list: [_, ..] prizes }
                && prizes.All(prize => IsKnown(new() { type = prize.type, id = prize.id })),
            ItemKind.Stone or ItemKind.Gold => true,
            _ => false,
        };
    }

    [Fact]
    public void Whoever_stands_at_the_line_of_a_giant_can_strike_it()
    {
        var giants = Rows(Table("charainfo")["charainfo"])
            .Where(row => row.GetValueOrDefault("movetype") is (int)MOVE_TYPE.BOSS or (int)MOVE_TYPE.BOSS2);

        // The line runs one cell before the middle of a giant, and a shrunken fighter strikes hardly further than it stands.
        Assert.All(giants, row => Assert.True(Convert.ToSingle(row.GetValueOrDefault("bodyrange")) >= GroundManager.boxWidth, $"{row["name"]} is out of reach"));
    }

    [Fact]
    public void The_server_levels_characters_up_as_the_client_previews_it() =>
        Assert.Equal(ExpTableList._table.Select(curve => curve._next), new GameWorld(Folder).Levels.curves);

    static IEnumerable<string> UnknownKeys(string at, object? value, Type type)
    {
        while (type.IsArray)
            type = type.GetElementType()!;
        return value switch
        {
            List<object?> list => list.SelectMany(element => UnknownKeys(at, element, type)),
            Dictionary<string, object?> row when type.IsClass && type != typeof(string) => row.SelectMany(pair =>
                Member(type, pair.Key) is { } member ? UnknownKeys($"{at}.{pair.Key}", pair.Value, member) : [$"{at}.{pair.Key}"]),
            _ => [],
        };
    }

    static Type? Member(Type type, string key) => type
        .GetMembers(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic)
        .Where(member => (member.GetCustomAttribute<JsonKeyAttribute>()?.Key ?? member.Name) == key)
        .Select(member => (member as FieldInfo)?.FieldType ?? (member as PropertyInfo)?.PropertyType)
        .FirstOrDefault(found => found is not null);

    static IEnumerable<int> Ids(string path)
    {
        var steps = path.Split('.');
        return steps.Skip(1).Aggregate(Flat(Table(steps[0])), (values, step) =>
            values.OfType<Dictionary<string, object?>>().SelectMany(row => Flat(row.GetValueOrDefault(step)))).OfType<int>();
    }

    static IEnumerable<Dictionary<string, object?>> Rows(object? list) => Flat(list).Cast<Dictionary<string, object?>>();

    static IEnumerable<object?> Flat(object? value) => value is List<object?> list ? list.SelectMany(Flat) : [value];

    static Dictionary<string, object?> Table(string name) =>
        Assert.IsType<Dictionary<string, object?>>(Json.Deserialize(File.ReadAllText(Path.Combine(Folder, name + ".json"))));
}
