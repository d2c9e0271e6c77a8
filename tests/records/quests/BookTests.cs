/*
 * Checks which book groups count as released, how special dramas clear them and how they sort. The
 * tests record progress in the shared store or player, load a one-book table through Read and
 * query Books. Answers therefore depend on both the table and that progress.
 */
namespace Veylorn.Tests;

public class BookTests : QuestTest
{
    static daBookMaster Books => DataManager.booklist;

    static void Read(BOOK_TYPE type, string books) =>
        Books.FromJSONDictionary(Table($$"""{"booklist":[{"type":{{(int)type}},"list":[{{books}}]}]}"""));

    /// <summary>
    /// Release type 1 adds a time check to the finished quest: Now passes, while Now + 1 and -1 do
    /// not. Type 0 accepts -1, and its last row fails because quest 5 is not finished.
    /// </summary>
    [Theory]
    [InlineData(BOOK_TYPE.PAST, 0, -1, 4, true)]
    [InlineData(BOOK_TYPE.PAST, 1, -1, 4, false)]
    [InlineData(BOOK_TYPE.PAST, 1, Now, 4, true)]
    [InlineData(BOOK_TYPE.PAST, 1, Now + 1, 4, false)]
    [InlineData(BOOK_TYPE.PAST, 0, 0, 5, false)]
    public void A_group_is_released_with_a_quest_of_an_open_book(BOOK_TYPE type, int releaseType, int time, int quest, bool isReleased)
    {
        Store.CheckQuestFinished(List("""{"quest_id":4,"type":7}"""));
        Read(type, $$"""{"release_type":{{releaseType}},"release_time":{{time}},"quest_list":[{"id":{{quest}}}]}""");
        Assert.Equal(isReleased, Books.IsPastStoryEpisodeReleased());
        Assert.False(Books.IsTrajectoryStoryEpisodeReleased());
    }

    [Fact]
    public void Special_dramas_clear_a_book_but_release_no_secret()
    {
        DataManager.user.player!.UpdateSpDramaList(List("9"));
        Read(BOOK_TYPE.SECRET, """{"id":1,"quest_list":[{"id":9,"is_spdrama":true},{"id":4}]},{"id":3},{"id":2}""");
        var secret = Books.GetBookList(BOOK_TYPE.SECRET)!;
        // Drama 9 clears the book while quest 4 is still open, but the secret waits for quest 4.
        Assert.True(secret.IsCleared() && !Books.IsSecretStoryEpisodeReleased());
        Assert.Equal(9, Assert.Single(secret.list![0].GetClearedQuestList()!).id);
        Assert.Null(secret.list[1].GetClearedQuestList());
        Assert.Equal([3, 2, 1], daBookMaster.GetSortedList(secret.list, sort_up: false)!.Select(book => book.id));

        Store.CheckQuestFinished(List("""{"quest_id":4,"type":7}"""));
        Assert.True(Books.IsSecretStoryEpisodeReleased());
    }
}
