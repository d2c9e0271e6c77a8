/*
 * Drives the game's client classes against a GameServer started by the constructor, and checks
 * what the client then holds against the world data or a fresh login. A test logs in through LogIn
 * before it asks the server for anything else. Requests go out as the client's own operations on
 * Accessor, or as raw paths through Call, which dispatches the answer into the stores. Answers
 * come by callback, so the helpers pass WaitUntil a condition on a local variable that the
 * callback sets. DataManager and the settings are static, so Dispose has to reset them for the
 * next test.
 */
using System.Reflection;
using Veylorn.Server;

namespace Veylorn.Tests;

/// <summary>The game's own client in the sample world: what the server sends must fill its stores, and the story must have no gap.</summary>
public sealed class ClientSessionTests : IDisposable
{
    /// <summary>A day on which most events run.</summary>
    static readonly StoppedClock Saturday = new((int)DateTimeOffset.Parse("2027-01-23T12:00+08:00").ToUnixTimeSeconds());

    /// <summary>
    /// xUnit builds the class anew for each test case, so each case gets its own folder and starts
    /// without another's accounts.
    /// </summary>
    readonly string _folder = Directory.CreateTempSubdirectory("veylorn").FullName;
    readonly GameServer _server;
    readonly Stage _stage = Stage.Open();
    readonly HttpTraffic _traffic = new();
    readonly GameWorld _world = new(Path.Combine(AppContext.BaseDirectory, "world"));

    public ClientSessionTests()
    {
        DataManager.Reset();
        // Goes together with ListsHashes = false below: the server lists no hashes, so the client
        // must not look for any. The switch is static, and Dispose turns it on again.
        daFile.ComparesHashes = false;
        _traffic.HoldGame();
        // Tables are read beside the game.
        _stage.Pace = TimeSpan.FromMilliseconds(1);
        // The address is known only once the server has started, so the client's host is set after
        // this line and the DataManager is created last.
        _server = GameServer.Start(new() { DataFolder = _folder, BundleFolder = TestWorld.Bundles, ListsHashes = false, Time = Saturday });
        ServerProvider.ServerHost = _server.Address;
        DataManager.CreateInstance();
    }

    public void Dispose()
    {
        _stage.Dispose();
        _traffic.Dispose();
        daFile.ComparesHashes = true;
        // The takeover test opens its settings inside _folder, so they are let go before the
        // folder is deleted. The server, which keeps its data there, is also disposed before that.
        LocalSettings.Open(null);
        World.Reset();
        DataManager.Reset();
        _server.Dispose();
        Directory.Delete(_folder, recursive: true);
    }

    /// <summary>
    /// The order of the quests isn't written down here: the loop plays whatever the client itself
    /// calls active and playable, so a quest that nothing unlocks fails the test.
    /// </summary>
    [Fact]
    public void A_new_player_can_play_every_story_to_its_end()
    {
        LogIn();
        Call("/user/all_data");
        var player = DataManager.user.player!;
        Assert.True(player.GetParty(0)!.Length > 0);
        Assert.Equal(player.staminaMax, player.staminaNow);
        PlayTutorial();
        // The chapter isn't finished yet, so its reward is refused. The same quest is asked for
        // again after the story, and is granted then.
        Assert.Equal(DP_RESULT.ERR_PLAYERBUFF_NOT_TARGET_FINISHED, TakeChapterReward(331031));
        // No request is sent here: the name is set on the client's player alone, and the character
        // table has to show it for this one character.
        DataManager.user.player!.heroName = "Namu";
        Assert.Equal("Namu", DataManager.chara.get(charaParameter.HERO_CID_4)!.name);

        var story = _world.Quests.Values.Where(quest => quest.Type == QuestRow.Main && quest.quest_id != _world.Newcomer.tutorial_quest && !DataManager.quest.isCleared(quest.quest_id)).ToList();
        // Each round removes one quest or fails, so the loop ends. When it fails, the message
        // names all the quests that are left, since one gap also blocks whatever comes behind it.
        while (story.Count > 0)
        {
            // isActive and isPlayable are asked after the map has taken in what the last quest's
            // answers changed.
            DataManager.quest.updateMap();
            var next = story.Find(quest => DataManager.quest.isActive(quest.quest_id) && DataManager.quest.isPlayable(quest.quest_id));
            Assert.True(next is not null, "Nothing leads to " + string.Join(", ", story.Select(quest => $"{quest.quest_id} {quest.name}")));
            // A v3 quest is played in one go whatever its Steps says; the others take one PlayStep
            // for each step.
            for (var step = 0; step < (next.v3 ? 1 : next.Steps); step++)
                PlayStep(next, step);
            story.Remove(next);
        }
        Assert.All(daQuest.HeroTypes[1..], hero => Assert.True(DataManager.quest.V3MainConstantData.IsMainStoryComplete(hero)));
        Assert.True(DataManager.quest.IsV4MainStoryComplete(V4QuestRouteData.V4LastAreaID));
        Assert.True(DataManager.secretQuest.IsEnableQuest(931011));

        // Read before the first reward is granted, because the reward raises this maximum by 5.
        var limit = Player.staminaMax;
        int[] asked = [331031, 331031, 331011];
        // Select is lazy, so the requests go out one by one as the lists are compared: the first
        // takes the reward, the second finds it taken, and the third names a quest that has none.
        Assert.Equal([DP_RESULT.OK, DP_RESULT.ERR_MISSION_ALREADY_COMPLETED, DP_RESULT.ERR_PLAYERBUFF_NOT_TARGET_QUEST], asked.Select(TakeChapterReward));
        Call("/user/all_data");
        // Three requests were made, but only one was granted, hence a count of 1.
        Assert.Equal((limit + 5, 1), (Player.staminaMax, DataManager.storyBuff.currentReceivedNum));
        var presents = Player.presentCnt;
        int[] rest = [332031, 331121, 332111];
        // Each entry is the number of presents gained since before the first of the three: the
        // first two rewards bring none, the third brings one. A refusal gives -1, which can't be
        // mistaken for a count.
        Assert.Equal([0, 0, 1], rest.Select(quest => TakeChapterReward(quest) == DP_RESULT.OK ? Player.presentCnt - presents : -1));

        // The quest is won twice and the mark is checked only after the second win, so its first
        // step must have more than one treasure.
        var patrol = _world.Quests.Values.First(quest => quest.Type == (int)QuestType.Free && quest.Treasures(0) is { Length: > 1 });
        PlayStep(patrol, 0);
        PlayStep(patrol, 0);
        Assert.Equal([1], DataManager.clientData.questUpdateTreasure);
    }

    /// <summary>
    /// The cards are put together on the client alone, so that together they meet each filter that
    /// is asked. A filter that finds nothing fails the test by its name.
    /// </summary>
    [Fact]
    public void Every_choice_of_the_card_filters_finds_something()
    {
        LogIn();
        Call("/user/all_data");
        var characters = DataManager.chara.charainfo!.Select(chara => new CardInfo(chara.cid, CardType.Chara)).ToList();
        // Each character is held twice, once without skills and once with those its parameters
        // name, so that filters on skills meet both kinds.
        var grown = characters.ConvertAll(card => new CardInfo(card.ID, CardType.Chara) { skillid = card.cacheCharaParameter!.skillid });
        characters.ForEach(card => card.skillid = []);
        // One weapon of each rank is handed out. Zip stops at the shorter list, so with fewer
        // ranks than characters the remaining cards stay unarmed, which the filter for cards
        // without a weapon needs.
        foreach (var (card, weapon) in grown.Zip(DataManager.weapon.evolve!.DistinctBy(row => DataManager.weapon.get(row.evol_dst)!.rank)))
            card.weaponid = weapon.evol_dst;
        Player.card = [.. characters, .. grown, .. DataManager.weapon.evolve!.Select(row => new CardInfo(row.id, CardType.WeaponEvolve))];
        // Index counts from 0, while the cards are numbered from 1, each with an idx of its own.
        foreach (var (i, card) in Player.card.Index())
            card.idx = i + 1;
        var model = new PartyManager();

        // The others ask for what the player has done, not for what the world holds.
        var ticks = Enum.GetValues<PartyManager.FilterType>().Where(tick => tick <= PartyManager.FilterType.WeaponMaterial_NonMaterial
            || tick is PartyManager.FilterType.WeaponEquipment_Exist or PartyManager.FilterType.WeaponEquipment_NotExist);
        // Each choice below is a copy of this query with one filter set, so an empty result can be
        // blamed on that filter alone.
        var any = new CardQuery(PartyManager.SortType.Lv);
        (string Name, CardQuery Query)[] choices =
        [
            .. ticks.Select(tick => ($"{tick}", any with { Filters = [(int)tick] })),
            .. skillParameter.GetAbilityFilterIndexNameList().Select(kind => (kind.Value, any with { Abilities = [kind.Key], IsWeaponAbilityIncluded = true })),
            .. DataManager.headquarters.belovedItem.GetPresentItemFilterIndexNameList().Select(item => (item.Value, any with { Presents = [item.Key] })),
        ];

        Assert.Empty(choices.Where(choice => model.GetAllCards(choice.Query) is []).Select(choice => choice.Name));
        Assert.DoesNotContain(skillParameter.GetKizunaFilterIndexNameList(), kind => model.GetSupporterList(any with { KizunaAbilities = [kind.Key] }, 0) is []);
    }

    /// <summary>
    /// The old folder names its player and sets a password for the takeover, then the new folder
    /// logs in as somebody else and takes that account over. The callback must report a deletion
    /// called off exactly when one had been asked for.
    /// </summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Another_data_folder_takes_the_account_over_and_so_calls_its_deletion_off(bool isDeleted)
    {
        UseFolder("old");
        LogIn();
        Finish(Accessor.updateAllData);
        Finish(done => Accessor.playerRename(done, "琥珀", null));
        Finish(Accessor.getTransAccount);
        Finish(done => Accessor.setTransPassword(done, "harbor7"));
        var id = DataManager.user.account!.account;
        if (isDeleted)
        {
            // The password has one day left, but must outlast the two weeks of grace.
            _server.Clock.Now += 29 * 86400;
            LogIn();
            Finish(done => Accessor.deleteAccount((result, _) => done(result), id, "harbor7"));
            // By now 43 days have passed since the password was set, 29 before the deletion and 14
            // after it, and the takeover below must still accept it.
            _server.Clock.Now += 14 * 86400;
        }

        UseFolder("new");
        LogIn();
        Finish(Accessor.updateAllData);
        // An empty name proves that the new folder has a player of its own; otherwise finding the
        // old name later would show nothing.
        Assert.Equal("", Player.name);
        bool? isCalledOff = null;
        Finish(done => Accessor.transAccount((result, calledOff) =>
        {
            isCalledOff = calledOff;
            done(result);
        }, id, "harbor7"));
        LogIn();
        Finish(Accessor.updateAllData);
        Assert.Equal(("琥珀", isDeleted), (Player.name, isCalledOff));

        void UseFolder(string name)
        {
            LocalSettings.Open(Path.Combine(Directory.CreateDirectory(Path.Combine(_folder, name)).FullName, "settings.json"));
            // Comes after the settings are switched, so that the next login goes by the identity
            // of the folder just opened.
            DataManager.InitUUID();
        }
    }

    /// <summary>What an answer leaves out, or says in the wrong way, a player would see wrong until the next login.</summary>
    [Fact]
    public void Whatever_a_player_does_shows_as_a_new_login_would_show_it()
    {
        LogIn();
        Do("login", Accessor.updateAllData);
        Do("skip", Accessor.skipTutorial);
        // The farewell's own login comes while the lessons still keep the events back.
        Finish(done => Accessor.startLogin(done, processError: true));
        Do("last step", done => Accessor.proceedTutorial(done, 20), isLogin: true);
        // The indexes are read inside the callback, because the first request is what fills
        // presentList.
        Do("presents", done => Accessor.getPresentList(_ => Accessor.receivePresent(done, [.. Player.presentList!.Select(present => present.idx)])));
        Do("draw", done => Accessor.execGacha(done, "gacha_id=3&offer=1", "gacha"));

        Do("lose", done => Fight(210105, BattleResult.LOSE, done));
        Do("win", done => Fight(210105, BattleResult.WIN, done));
        Do("half a quest", done => Fight(210106, BattleResult.WIN, done));
        // Entry and result are sent apart here, and not through Fight, because Held compares
        // playedQuests and the wait for that list has to fall between the two.
        Finish(done => Enter(510301, done));
        // The list of played quests goes by a request of its own.
        WaitUntil(() => DataManager.user.playedQuests is [510301]);
        Do("free quest", done => End(BattleResult.WIN, done));
        Do("mark", done => Accessor.UpdateFavoriteQuest(done, [510301]));
        Do("AP", done => Accessor.recoverAP(done, ITEMUSE_TYPE.USE_ITEM, (int)ItemCode.STAMINA_01));
        Do("mission", done => Accessor.SetMissionRecords(done, [new(1)]));

        // One card of each ID that isn't in the first party's main form. The array is taken before
        // anything is used up, so the indexes hold still: spare[1] goes into the composing,
        // spare[2] is sold, and spare[0] is locked, put into a party and lent.
        var spare = Player.card!.Where(card => !Player.forms[0].mainForm.Contains(card.idx)).DistinctBy(card => card.ID).Select(card => card.idx).ToArray();
        Do("grow", done => Accessor.execCompose(done, Player.forms[0].mainForm[0], [spare[1]], 0));
        Do("lock", done => Accessor.changeCardLockState(done, [spare[0]], null));
        Do("sell", done => Accessor.sellCard(done, [spare[2]]));
        Do("party", done =>
        {
            // The change is made on copies. Made on the player's own forms it would already show
            // in Held, even if the answer left it out.
            var forms = Player.forms.Select(form => form.DeepCopy()).ToArray();
            forms[0].mainForm[3] = -1;
            // The card moves from the main form to the sub form, so it must be copied before its
            // old place is emptied in the next line.
            forms[0].subForm[0] = forms[0].mainForm[2];
            forms[0].mainForm[2] = -1;
            forms[2].mainForm[0] = spare[0];
            Accessor.setParties(done, 2, -1, -1, forms, null, [spare[0]], null, isConquest: false);
        });
        Do("lend", done => Accessor.SetOwnHelper(done, [new(spare[0], -1)]));
        Do("room", done => Accessor.extendCardBox(done, ITEMUSE_TYPE.USE_STONE, 0, 1));
        Do("buy", done => Accessor.purchaseShopItem(done, 2, 1));
        Do("friend", done => Accessor.friendCommand(done, FRIEND_OPERATION.OFFER, 9000001));
        Do("rename", done => Accessor.playerRename(done, "小海", "阿山"));

        _server.Clock.Now += 86400;
        Do("hear of the time", Accessor.refreshTmpData);
        Do("new day", Accessor.checkDayProceed, isLogin: true);
    }

    static DataAccessor Accessor => DataManager.accessor;
    /// <summary>
    /// A property and not a field, so each use sees the player that DataManager holds at that
    /// moment.
    /// </summary>
    static PlayerInfo Player => DataManager.user.player!;

    /// <summary>
    /// The result of the entry is ignored; only the answer to the battle's result reaches the
    /// caller.
    /// </summary>
    static void Fight(int quest, BattleResult end, Action<DP_RESULT> done) => Enter(quest, _ => End(end, done));

    static void Enter(int quest, Action<DP_RESULT> done)
    {
        // End names no quest, so the choice of quest is made here, before the entry is sent.
        DataManager.clientData.selectedQuestDigest = DataManager.quest.getDigestProgress(quest);
        Accessor.questEntry(done, DataManager.quest.getType(quest), quest, -1, FriendInfo.ServerHelperType.Stranger, 0);
    }

    static void End(BattleResult end, Action<DP_RESULT> done) =>
        Accessor.battleResult((result, _) => done(result), end, "3.50", true, true, "", 3000, "", "", null, "", "");

    /// <param name="isLogin">It brings what a new login would bring, so everything that the game holds must be the same.</param>
    void Do(string what, Action<Action<DP_RESULT>> operation, bool isLogin = false)
    {
        // Takes the client's state as the answer left it, loads everything anew and takes the
        // state again. If a win's answer left out that quest 210105 is cleared, the first list
        // would say "quest 210105 True False" and the second "quest 210105 True True", and both
        // lines would stand in the message.
        Finish(operation);
        // Only the answer that brings a card introduces it.
        foreach (var card in Player.card!)
            (card.is_new, card.drama) = (false, null);
        // The state is turned into strings at once, so the reload below can't change what was
        // held.
        string[] held = [.. Held(), .. isLogin ? Stores() : []];
        if (isLogin)
            LogIn();
        // Progress is dropped before the reload, so that what the server no longer sends can't
        // live on from before and look right.
        DataManager.ClearProgress();
        Finish(Accessor.updateAllData);
        string[] fresh = [.. Held(), .. isLogin ? Stores() : []];
        // SequenceEqual also minds order and repetition, but Except compares as sets: if only the
        // order differs, the test fails with two empty lists.
        Assert.True(held.SequenceEqual(fresh), $"{what}:\n{string.Join('\n', held.Except(fresh))}\nafter a login:\n{string.Join('\n', fresh.Except(held))}");
    }

    void Finish(Action<Action<DP_RESULT>> operation)
    {
        DP_RESULT? result = null;
        operation(answered => result = answered);
        WaitUntil(() => result is not null);
        Assert.Equal(DP_RESULT.OK, result);
        // Held asks which quests are playable and which places are open, so the map is brought up
        // to date after each operation.
        DataManager.quest.updateMap();
    }

    /// <summary>What the screens show of the player's state, but for what they count or ask for themselves.</summary>
    List<string> Held()
    {
        string[] own = ["composeInfo", "deck", "presentList", "mission"];
        // Going through JSON turns the player into named fields, so that a difference shows as one
        // line for one field.
        var player = (Dictionary<string, object?>)Json.Deserialize(Json.Serialize(Player))!;
        return
        [
            .. player.Where(field => !own.Contains(field.Key)).Select(field => $"{field.Key} {Json.Serialize(field.Value)}"),
            .. _world.Quests.Keys.Select(id => $"quest {id} {DataManager.quest.isPlayable(id)} {DataManager.quest.isCleared(id)} {Json.Serialize(DataManager.quest.findCurrent(id))}"),
            .. _world.Missions.Keys.Select(id => $"mission {id} {Json.Serialize(DataManager.missionlist.FindCurrent(id))}"),
            $"marks {Json.Serialize(DataManager.user.favoriteQuests)} {Json.Serialize(DataManager.user.playedQuests)}",
            $"places {string.Join(' ', DataManager.map.getAreaInfo(1)!.places.Where(place => place.enable).Select(place => place.placeId))}",
        ];
    }

    /// <summary>Every field of every store, but for what each login has of its own.</summary>
    static IEnumerable<string> Stores()
    {
        // Private fields count too, since a store may keep there what it shows only through
        // methods.
        const BindingFlags all = BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic;
        string[] own = ["session.sid", "gameinfo.version"];
        // A store is recognised by a type name that begins with "da", so a new one of that kind is
        // compared without being listed here.
        return from store in typeof(DataManager).GetProperties(BindingFlags.Static | BindingFlags.Public)
               where store.PropertyType.Name.StartsWith("da", StringComparison.Ordinal)
               from field in store.PropertyType.GetFields(all)
               let name = $"{store.Name}.{field.Name}"
               where !own.Contains(name)
               select $"{name} {Json.Serialize(field.GetValue(store.GetValue(null)))}";
    }

    void LogIn()
    {
        DP_RESULT? login = null;
        Accessor.startLogin(result => login = result, processError: false);
        WaitUntil(() => login is not null);
        Assert.Equal(DP_RESULT.OK, login);
        var tables = new SettingFiles(isNewGame: false);
        // The condition does work of its own: each call of Update2 carries the loading of the
        // tables further, until it is done.
        WaitUntil(() => tables.Update2() == SettingFiles.State2.Done);
    }

    /// <summary>Every step as its screens end it: by a call, a battle or an action, and an action that is sent again brings nothing.</summary>
    void PlayTutorial()
    {
        var (cards, food) = (Player.card!.Length, Player.item!.Single(item => item.item_id == 91001).cnt);
        // The step is captured before the calls change it. The check at the end of the body
        // demands a higher one, so the loop can't run in place.
        while (TutorialStep is <= 20 and var step)
        {
            if (step is 2 or 3 or 6 or 8 or 10 or 13 or 15 or 17 or 18)
            {
                Call($"/tutorial/entry?tid={step}&pt=0");
                Call("/quest/result?qid=0&res=1&bt=3000&time=3.50&d=1&s=1&wn=1");
                // Battles may bring this item, so it is counted anew after each one. The loss of
                // one below is therefore measured from the last battle step.
                food = Player.item!.Single(item => item.item_id == 91001).cnt;
            }
            else if (step is 1 or 11 or 14 or 19)
            {
                Call($"/tutorial?tid={step}");
                // Sent again on purpose: Call demands that the repeat succeeds too, and the count
                // of cards at the end shows that it brought nothing more.
                Call($"/tutorial?tid={step}");
            }
            else
                Call($"/tutorial?tid={step}&s=0");
            Assert.True(TutorialStep > step);
        }
        // One card is drawn, and one is the reward of a quest.
        Assert.Equal((cards + 2, food - 1), (Player.card!.Length, Player.item!.Single(item => item.item_id == 91001).cnt));
        Assert.Equal(1004, Player.GetCardInfoByIndex(Player.forms[0].subForm[0])!.ID);
        DataManager.quest.CheckQuestFinished(Call("/user/all_data")["finished_quest"]);
    }

    /// <summary>
    /// Hands the result back, where Finish would insist on OK, because the callers also expect
    /// refusals.
    /// </summary>
    DP_RESULT TakeChapterReward(int quest)
    {
        DP_RESULT? result = null;
        Accessor.GetStoryBuff(answer => result = answer, quest);
        WaitUntil(() => result is not null);
        return result!.Value;
    }

    static int TutorialStep => DataManager.user.player!.tutorial;

    void PlayStep(QuestRow quest, int step)
    {
        _server.Clock.Now += 86400;
        // With pre = 2, step 3 is no battle but the finding of the treasure, and is done by one
        // call. A quest without a route treasure yields null here and fights at each step.
        if (quest.route_treasure.ElementAtOrDefault(0) is { } treasure && step == treasure.pre + 1)
        {
            Call($"/quest/treasure?type={quest.Type}&qid={quest.quest_id}");
            return;
        }
        DataManager.quest.enterQuest(quest.quest_id, clearFixHelper: true);
        DataManager.clientData.selectedQuestDigest = DataManager.quest.lastPlayedQuest;
        // Both marks are cleared first, so that the check after the battle sees only what this
        // battle has set.
        DataManager.clientData.questUpdateClear = DataManager.clientData.questUpdateMain = false;
        // The prefix picks the path, such as /quest/v4_entry for version 4. The v3 flag is asked
        // first and wins over qversion.
        var generation = quest.v3 ? "v3_" : quest.qversion == 4 ? "v4_" : "";
        Call($"/quest/{generation}entry?type={quest.Type}&qid={quest.quest_id}&fid=-1&htype=0&lv=0&ds=0&pt=0");
        Call($"/quest/{generation}result?qid={quest.quest_id}&res=1&bt=3000&lv=0&time=3.50&d=1&s=1&wn=1");
        // Without these marks the map wouldn't show what the battle has changed.
        Assert.Equal(quest.Type == QuestRow.Main, quest.v3 ? DataManager.clientData.questUpdateMain : DataManager.clientData.questUpdateClear);
    }

    /// <summary>
    /// The result is checked before the answer is dispatched, so a refused one fails with its path
    /// and never reaches the stores. The answer is also returned for callers that need a field of
    /// it, such as finished_quest.
    /// </summary>
    Dictionary<string, object?> Call(string path)
    {
        Dictionary<string, object?>? answer = null;
        DataManager.accessor.StartRoutine(DataAccessor.provider!.callAPI_NoMasterCheck(path, data => answer = data, null, ErrorRetry.Never));
        WaitUntil(() => answer is not null);
        Assert.True(DataAccessor.getAPIResult(answer) == DP_RESULT.OK, $"{path}: {DataAccessor.getAPIResult(answer)}");
        DataAccessor.dispatchServerData(answer);
        return answer!;
    }

    void WaitUntil(Func<bool> condition) => _stage.WaitUntil(condition, 300);
}
