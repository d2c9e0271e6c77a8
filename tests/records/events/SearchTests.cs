/*
 * Exercises the search store: which areas are open, when a search is over, which characters are
 * away, how a result is graded and which friends can help. Most cases set the clock, fill the
 * store or the player's data, then read the answer back. Cards connect the two sides, since a
 * search holds a card_idx that is looked up among the player's cards to find the character. The
 * last case covers the times of help, which are kept in a file of their own.
 */
namespace Veylorn.Tests;

public sealed class SearchTests : RecordTest
{
    static daSearchMaterial Search => DataManager.search;

    /// <summary>
    /// The start is inclusive and the end exclusive, so 100 is open and 500 is closed. A start of 0
    /// lifts the limit: the area is open at 9999 although its end is 500.
    /// </summary>
    [Theory]
    [InlineData(0, 500, 9999, true)]
    [InlineData(100, 500, 99, false)]
    [InlineData(100, 500, 100, true)]
    [InlineData(100, 500, 500, false)]
    public void Event_areas_open_for_a_time(int start, int end, int now, bool isValid)
    {
        At(now);
        Search.FromJSONDictionary(Table($$"""{"explorer_location": [{"location": 4, "start": {{start}}, "end": {{end}} }]}"""));
        Assert.Equal((isValid, isValid ? 1 : 0), (Search.CheckAreaId(4), Search.GetValidAreaNum()));
    }

    [Fact]
    public void A_search_ends_after_its_last_second()
    {
        // Null slots must be tolerated. The running search sits at index 1, which GetFinishTime
        // takes, while GetSearchList finds it by 2, its explorer_id. At second 100 it still runs;
        // at 101 its finish time turns to -1 and card 8 yields character 70.
        Search.explorer_list = [null, new() { explorer_id = 2, end_time = 100, card_idx = 8, interval = 2 }, null];
        DataManager.user.player = new PlayerInfo { card = [new CardInfo { idx = 8, ID = 70 }] };
        At(100);
        Assert.Equal((0, 0, -1), (Search.GetFinishNum(), Search.GetFinishTime(1), Search.GetFinishedCharaId()));
        At(101);
        Assert.Equal((1, -1, 70), (Search.GetFinishNum(), Search.GetFinishTime(1), Search.GetFinishedCharaId()));
        Assert.Equal(daSearchMaterial.IntervalIdType.Hour8, Search.GetSearchList(2)!.IntervalId);
        Assert.Equal(daSearchMaterial.IntervalIdType.None, daSearchMaterial.GetIntervalId(3));
    }

    [Fact]
    public void Variants_of_a_character_are_away_with_it()
    {
        // Characters 71 and 72 both derive from 70, and the card that is away is a 71. With false,
        // the source or a sibling counts as away too; with true, 72 no longer does.
        DataManager.chara.FromJSONDictionary(Table("""{"samechara": [{"cid": 71, "src_cid": 70}, {"cid": 72, "src_cid": 70}]}"""));
        DataManager.user.player = new PlayerInfo { card = [new CardInfo { idx = 8, ID = 71 }] };
        Search.explorer_list = [new() { card_idx = 8 }, null, null];
        Assert.True(Search.IsSearchingCharacterId(72, false) && Search.IsSearchingCharacterId(70, false) && Search.IsSearchingCharacter(8, true));
        Assert.False(Search.IsSearchingCharacterId(72, true) || Search.IsSearchingCharacterId(5, false) || Search.IsSearchingCharacter(9, false));
    }

    /// <summary>
    /// The grade is the highest color in the list, 0 if there are no rewards. The rewards are
    /// sorted before the grade is read.
    /// </summary>
    [Theory]
    [InlineData(new[] { 1, 2, 1 }, 2)]
    [InlineData(new[] { 1, 3 }, 3)]
    [InlineData(new int[0], 0)]
    public void The_best_reward_grades_the_result(int[] colors, int grade)
    {
        Search.explorer_reward = [.. colors.Select(color => new SearchMaterialResult { color = color })];
        Search.SortExplorerRewards();
        Assert.Equal(grade, Search.getResultType());
    }

    [Fact]
    public void At_most_thirty_friends_who_played_lately_help()
    {
        At(1_000_000);
        // Logins rise with uid, so the thirty kept are 40 down to 11. Odd uids have a null
        // location_list, which the area filter has to skip without stopping.
        DataManager.user.friendList =
        [
            .. Enumerable.Range(1, 40).Select(uid => new FriendInfo { uid = uid, isFriend = true, lasttime = 999_000 + uid, location_list = uid % 2 == 0 ? [4] : null }),
        ];
        Search.UpdateFriendList();
        Assert.Equal(30, Search.searchFriend!.Length);
        Assert.Equal(Search.searchFriend.OrderByDescending(friend => friend.lasttime), Search.searchFriend);

        // Friends without areas don't hide those after them.
        Assert.Equal(Search.searchFriend.Where(friend => friend.uid % 2 == 0), Search.GetSameAreaFriend(4));

        // One second beyond friend_last is already too long ago, and the outcome is an empty
        // array, not null.
        DataManager.user.friendList = [new() { uid = 1, isFriend = true, lasttime = 1_000_000 - DataManager.config.friend_last - 1 }];
        Search.UpdateFriendList();
        Assert.Empty(Search.searchFriend);
    }

    [Fact]
    public void Times_of_help_outlast_the_process()
    {
        var path = Path.GetTempFileName();
        new HelperUseTimes(path).Use(5, 900);
        var times = new HelperUseTimes(path);
        Assert.Equal((900, null), (times[5], times[6]));

        // Unreadable content counts as no times at all and logs one error. An empty file is
        // deleted when read, which also clears up the temporary file.
        File.WriteAllText(path, "damaged");
        Assert.Null(new HelperUseTimes(path)[5]);
        Assert.Single(Errors);
        File.WriteAllText(path, "");
        Assert.Null(new HelperUseTimes(path)[5]);
        Assert.False(File.Exists(path));
    }
}
