/*
 * Answers the requests about helpers and friends, with the people of World.People on the other
 * side. A person moves from Player.offered to Player.friends through Befriend, which both Offer
 * and Accept end in, and Release takes them out again. Handlers that change a list also put the
 * new list into the answer. Person builds the record by which the lists and the search show
 * somebody, partly from the uid alone, so that the same person looks alike each time.
 */
namespace Veylorn.Server;

/// <summary>Helpers and friends. The server plays them all; whoever is asked becomes a friend at once.</summary>
public sealed partial class People : Feature
{
    /// <summary>
    /// ListSeconds is both how long the client may keep a list and how often the helpers change.
    /// </summary>
    const int ListSeconds = 600, HelperCount = 6;

    public override void Map(Routes routes)
    {
        routes.Reads("/user/help", ListHelpers);
        routes.Reads("/friend/list", ListFriends);
        routes.Reads("/friend/search", Search);
        routes.Reads("/friend/offered", ListOffers);
        routes.Reads("/friend/offered_cnt", CountOffers);
        routes.Changes("/friend/offer", Offer);
        routes.Changes("/friend/accept", Accept);
        routes.Changes("/friend/release", Release);
        routes.Changes("/friend/remove_offer", RefuseOffers);
        routes.Changes("/friend/friend_lock", Lock);
    }

    public static void ListFriends(Call call) => ListFriends(call, NodeType.Friends);
    public static void ListFriends(Call call, NodeType node) => call.Answer.Add(node, Proc.Replace, FriendList(call));

    public static void ListHelpers(Call call) => ListHelpers(call, NodeType.Helpers);

    public static void ListHelpers(Call call, NodeType node)
    {
        // Others come along every ten minutes, as long as the list holds.
        var strangers = call.World.People.Values.Where(person => !person.is_newcomer && !call.Player.friends.Contains(person.uid)).ToArray();
        // The seed holds for ten minutes at the same level: any time from 6000 to 6599 adds 10, so
        // asking again in that span shuffles alike. A new level also changes the order.
        new Random(call.Player.user.lv + call.Now / ListSeconds).Shuffle(strangers);
        call.Answer.Add(node, Proc.Replace, new
        {
            list = strangers.Take(HelperCount).Select(person => Person(call, person.uid)),
            validtime = call.Now + ListSeconds,
        });
    }

    /// <summary>With each day one more stranger would like to be a friend.</summary>
    public override void OnLogin(Call call, Dictionary<string, object?> login, bool isNewDay)
    {
        var player = call.Player;
        // People without a place for friends, present friends and those already waiting are left
        // out. FirstOrDefault gives 0 when nobody remains, which the pattern rejects, so uids must
        // be above zero to be offered.
        if (isNewDay && call.World.People.Values.Where(static person => person.temper != Temper.Full).Select(static person => person.uid)
            .Except(player.friends).Except(player.offered).FirstOrDefault() is > 0 and var uid)
            player.offered.Add(uid);
    }

    public override void TellProgress(Call call) => CountOffers(call);

    /// <summary>The server's people have the same leader in every mode.</summary>
    public static void ListOffers(Call call)
    {
        var list = call.Player.offered.ConvertAll(uid => Person(call, uid));
        call.Answer.Add(NodeType.Offered, Proc.Replace, new { list, uzu = list, tower = list, validtime = call.Now + ListSeconds });
    }

    public static void CountOffers(Call call) => call.Answer.Add(NodeType.UserParam, Proc.Replace,
        new { friend_offered = new { cnt = call.Player.offered.Count, validtime = call.Now + ListSeconds } });

    public static void Search(Call call)
    {
        // The player may have typed anything.
        call.Require(int.TryParse(call.Text("oid"), out var uid) && call.World.People.ContainsKey(uid), Result.FriendNotFoundOpenId);
        call.Answer["friend"] = Person(call, uid);
    }

    public static void Offer(Call call)
    {
        var (player, uid) = (call.Player, call.Int("fid"));
        // The checks go from an unknown uid to an existing friend to somebody who is full. The
        // player's own limit is checked last, in Befriend.
        var person = call.World.People.GetValueOrDefault(uid) ?? throw new Refusal(Result.FriendNotFoundUid);
        call.Require(!player.friends.Contains(uid), Result.FriendOfferToFriend);
        call.Require(person.temper != Temper.Full, Result.FriendOverRequestCount);
        Befriend(call, uid);
    }

    public static void Accept(Call call)
    {
        call.Require(call.Player.offered.Contains(call.Int("fid")), Result.FriendNotOffered);
        Befriend(call, call.Int("fid"));
        // Befriend has already taken the person off the offers and answered with the friends, so
        // only the offers are left to tell.
        ListOffers(call);
    }

    public static void RefuseOffers(Call call)
    {
        // Each uid must still be waiting, so one that is named twice is refused at its second
        // turn.
        foreach (var uid in call.All("fid"))
            call.Require(call.Player.offered.Remove((int)uid), Result.FriendNotOffered);
        ListOffers(call);
    }

    public static void Release(Call call)
    {
        var player = call.Player;
        call.Require(!player.lockedFriends.Contains(call.Int("fid")), Result.NotUsable);
        // Serves for friends and for open offers. The offers are only searched when the uid was no
        // friend, and both lists are sent because either may have changed.
        call.Require(player.friends.Remove(call.Int("fid")) || player.offered.Remove(call.Int("fid")), Result.FriendNotFoundUid);
        player.user.friendCnt = player.friends.Count;
        ListFriends(call);
        ListOffers(call);
    }

    /// <summary>Locked friends can't be released by mistake.</summary>
    public static void Lock(Call call)
    {
        var player = call.Player;
        var (locked, unlocked) = (call.All("lk").Select(uid => (int)uid), call.All("ul").Select(uid => (int)uid));
        // With 3 locked, 5 and 9 to lock, 3 to unlock, and 3 and 5 as friends, only 5 stays
        // locked. Unlocking wins when a uid is in both lists, and the last step drops whoever is
        // no friend.
        player.lockedFriends = [.. player.lockedFriends.Union(locked).Except(unlocked).Intersect(player.friends)];
        ListFriends(call);
    }

    public static void Befriend(Call call, int uid)
    {
        var player = call.Player;
        call.Require(player.friends.Count < player.user.friendMax, Result.FriendOverRequestCount);
        // Drops a waiting offer also when the player was the one to ask, so that nobody is friend
        // and offer at once. friendCnt has to follow each change of the list.
        player.offered.Remove(uid);
        player.friends.Add(uid);
        player.user.friendCnt = player.friends.Count;
        ListFriends(call);
    }

    /// <summary>Anybody helps in a battle. With the pass the player's own card may, as long as a list from its last day holds.</summary>
    public static void RequireHelper(Call call, int uid)
    {
        // For the player's own uid, a missing pass makes the comparison with null false. Otherwise
        // the card is lent until ListSeconds after the pass's end, as a list fetched just before
        // it is valid that long. A uid of 0 or less means no helper and passes below.
        var isLent = uid != call.Uid || call.Player.plans.GetValueOrDefault(PlanRow.Pass)?.FullDays().end + ListSeconds > call.Now;
        call.Require(uid <= 0 || isLent && LeaderOf(call, uid) > 0, Result.FriendNotFoundUid);
    }

    /// <returns>The character that this player lends; 0 for none.</returns>
    public static int LeaderOf(Call call, int uid) => uid == call.Uid
        ? call.Player.Card(call.Player.helperMain.FirstOrDefault())?.id ?? 0
        : call.World.People.GetValueOrDefault(uid)?.card.cid ?? 0;

    /// <summary>
    /// Friends whom the world doesn't know are left out, because Person looks its uid up without a
    /// check.
    /// </summary>
    static object FriendList(Call call) => new
    {
        list = call.Player.friends.Where(call.World.People.ContainsKey).Select(uid => Person(call, uid)),
        validtime = call.Now + ListSeconds,
    };

    /// <summary>Everybody wears other words, always the same.</summary>
    static Honor HonorOf(GameWorld world, int uid)
    {
        // The slots are objects inside honor, so filling them in the loop fills the result. The
        // remainder picks the word: uid 17 among 5 words takes index 2. Without words of a type
        // its slot stays as it was created.
        var honor = new Honor();
        foreach (var (slot, type) in new[] { (honor.top_word, 1), (honor.tail_word, 3) })
            if (world.Phrases.Values.Where(word => word.type == type).ToArray() is { Length: > 0 } words)
                (slot.id, slot.group) = (words[uid % words.Length].phrase_id, words[uid % words.Length].group_id);
        return honor;
    }

    public static object Person(Call call, int uid)
    {
        // The uid must be in World.People, or this throws; callers check or filter beforehand.
        var person = call.World.People[uid];
        var card = Growth.NewCard(call.World, person.card.cid, person.card.lv);
        card.idx = -1;
        (card.weaponAttack, card.weaponCritical, card.weaponGuard) = (person.card.weaponAttack, person.card.weaponCritical, person.card.weaponGuard);
        // Derived from the person's level, so level 20 shows 60, and sent twice below for the
        // client's two fields.
        var favorLv = person.lv * 3;
        // The last visit is made up from the uid: for 13, 91 % 40 is 11, so it lies 12 times ten
        // minutes back, and the range is ten minutes to 6 hours 40. Somebody with the temper Full
        // shows as many friends as the maximum, which agrees with the refusal in Offer.
        var record = new Dictionary<string, object?>
        {
            ["uid"] = uid, ["name"] = person.name, ["comment"] = person.comment, ["card"] = card,
            ["sup_cid"] = person.supporter?.cid ?? 0, ["sup_lv"] = person.supporter?.lv ?? 0, ["initiation"] = person.supporter?.cid ?? 0, ["initiation_lb"] = person.supporter_breaks,
            ["locked"] = call.Player.lockedFriends.Contains(uid),
            ["lasttime"] = call.Now - ListSeconds * (1 + uid * 7 % 40),
            ["beloved_lv"] = favorLv,
            ["favorite"] = new { person.card.cid, beloved_lv = favorLv },
            ["location_list"] = Searches.AreasOf(call.World, uid),
            ["friendNum"] = person.temper == Temper.Full ? call.Player.user.friendMax : 1,
            ["friendMax"] = call.Player.user.friendMax,
            ["honor"] = HonorOf(call.World, uid),
        };
        // Comes last, so that Describe is handed a record with the entries above in place.
        Mentoring.Describe(call, person, record);
        return record;
    }
}
