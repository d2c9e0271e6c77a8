/*
 * Feeds the headquarters records with JSON shaped like server answers and checks what they
 * conclude about fetching, wishes, coins, presents and dialogues. Tell wraps the data in a node
 * and sends it through DataAccessor, and At sets the time the rules compare with. The records are
 * reached through the static DataManager, so successive calls to Tell build on each other.
 */
using static Veylorn.HeadquartersChara;

namespace Veylorn.Tests;

public class HomeRecordTests : RecordTest
{
    /// <summary>
    /// Noon is meant at UTC+8, where half a day later is exactly midnight.
    /// </summary>
    const int Noon = 1799121600, Day = 86400;

    static HeadquartersHome Home => DataManager.headquarters.home;

    static void Tell(string data, int proc = 0) => DataAccessor.dispatchServerData(Table($$"""{"body":[{"type":122,"proc":{{proc}},"data":{{data}}}]}"""));

    /// <summary>
    /// An empty heart list with one heart left is stale. A newcomer in latest_cid is stale when no
    /// hearts are left, but not while heart 1 is still listed. Midnight makes even unchanged data
    /// stale.
    /// </summary>
    [Theory]
    [InlineData("[1]", 1, "[1,2]", 0, false)]
    [InlineData("[]", 0, "[1]", 0, false)]
    [InlineData("[]", 1, "[1]", 0, true)]
    [InlineData("[]", 0, "[1,2]", 0, true)]
    [InlineData("[1]", 1, "[1]", Day / 2, true)]
    [InlineData("[1]", 1, "[1]", 31 * Day, true)]
    public void The_home_is_fetched_for_new_hearts_new_residents_or_a_new_day(string hearts, int left, string latest, int later, bool isStale)
    {
        At(Noon);
        Tell($$"""{"cid":[1],"heart":{{hearts}},"hl":{{left}},"latest_cid":{{latest}},"quest_id":[]}""");
        At(Noon + later);
        Assert.Equal(isStale, DataManager.headquarters.NeedUpdateUserData());
    }

    [Fact]
    public void Residents_keep_their_own_wishes_when_later_news_does_not_name_them()
    {
        // Wishes pair with residents by position before the ids are sorted: 30 gets 3005, 10 gets
        // 3001, and 20 has none and reads 0.
        Tell("""{"cid":[30,10,20],"req_item_id":[3005,3001]}""");
        Tell("""{"hl":2}""", proc: 1);
        Assert.Equal([10, 20, 30], Home.cid!);
        Assert.Equal([3001, 0, 3005], Home.cid!.Select(Home.GetFavoriteItem));
    }

    /// <summary>
    /// The last second before midnight is not yet due. A year later day and month are the same
    /// again, so the year must count too.
    /// </summary>
    [Theory]
    [InlineData(Day / 2 - 1, false)]
    [InlineData(Day / 2, true)]
    [InlineData(365 * Day, true)]
    public void The_coins_are_due_again_after_midnight(int later, bool isDue)
    {
        Home.last_receive_time = Noon;
        At(Noon + later);
        Assert.Equal(isDue, DailyItemObject.CheckDailyItemEntitlement_Already());
    }

    [Fact]
    public void Presents_stand_by_boom_wish_possession_and_grade()
    {
        At(Noon);
        var presents = DataManager.headquarters.belovedItem;
        presents.FromJSONDictionary(Table($$"""
            {"beloved_item_info":[{"item_id":3001,"grade":1},{"item_id":3002,"grade":3},{"item_id":3003,"grade":2},{"item_id":3004,"grade":4},
              {"item_id":3005,"grade":4},{"item_id":3006,"open":{{Noon + 1}}}],
             "boom_beloved_item_info":[{"item_id":3005,"start":0,"end":{{Noon}}},{"item_id":3001,"start":0,"end":{{Noon - 1}}}]}
            """));
        DataAccessor.dispatchServerData(Table("""
            {"body":[{"type":0,"proc":0,"data":{}},{"type":2,"proc":0,"data":[{"item_id":3002,"cnt":1},{"item_id":3003,"cnt":5}]}]}
            """));
        // The list is made once time, table and possessions are set. 3005 leads because its boom
        // includes its end second, then comes the wished 3004. 3003 and 3002 are held and precede
        // 3001, whose boom ended a second ago; 3006 opens a second later and is left out.
        presents.MakeList();
        Assert.Equal([3005, 3004, 3003, 3002, 3001], HeadquartersItemWindow.InOrder(presents, favoItem: 3004).Select(item => item.item_id));
    }

    [Fact]
    public void Dialogues_are_found_for_every_pair_of_residents()
    {
        DataManager.headquarters.talk2.FromJSONDictionary(Table("""
            {"head_quarter_dialogue_info":[{"cid":5,"head_quarter_dialogue_list":[{"target_cid":12},{"target_cid":9},{"target_cid":99}]},
              {"cid":9,"head_quarter_dialogue_list":[{"target_cid":12}]}]}
            """));
        Tell("""{"cid":[12,5,9]}""");
        // 99 is no resident, so its dialogue drops out. The pairs come ordered by id, whatever the
        // order in the table or the resident list.
        Assert.Equal([(5, 9), (5, 12), (9, 12)], DataManager.headquarters.GetTalk2List()!.Select(one => (one.cid, one.target_cid)));
    }

    /// <summary>
    /// With 0.2 for walking and 0.3 for gestures, draws below 0.5 stand, those up to 0.8 gesture
    /// and the rest walk. When the two exceed 1 together, no chance to stand is left and 0.1
    /// already gives a gesture.
    /// </summary>
    [Theory]
    [InlineData(0.4f, 0.2f, 0.3f, State.Stay)]
    [InlineData(0.6f, 0.2f, 0.3f, State.StayAction)]
    [InlineData(0.9f, 0.2f, 0.3f, State.Walk)]
    [InlineData(0.1f, 0.8f, 0.6f, State.StayAction)]
    public void Standing_has_the_chance_that_walking_and_gestures_leave(float draw, float walk, float action, State next) => Assert.Equal(next, Lot(draw, walk, action));
}
