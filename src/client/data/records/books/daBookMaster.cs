/*
 * Holds the book lists by type and derives from them which story menus are open. Those checks go
 * through OpenBooks, which drops books still held by a timer, and then ask for cleared or playable
 * quests; before any data arrives they find nothing.
 */
namespace Veylorn;

/// <summary>The books of the story menus, and which of the menus are open.</summary>
public sealed class daBookMaster
{
    public BookList[]? booklist { get; private set; }

    /// <summary>
    /// An answer without booklist keeps the books already held.
    /// </summary>
    public void FromJSONDictionary(Dictionary<string, object?>? dic) => booklist = Json.ReadRows<BookList>(dic, "booklist") ?? booklist;

    public void clear() => booklist = null;

    public BookList? GetBookList(BOOK_TYPE type) => booklist?.FirstOrDefault(books => books.type == type);

    /// <summary>
    /// Sorts into a new array, leaving the caller's order alone.
    /// </summary>
    public static BookData[]? GetSortedList(BookData[]? list, bool sort_up) =>
        list is null ? null : sort_up ? [.. list.OrderBy(book => book.id)] : [.. list.OrderByDescending(book => book.id)];

    public static BookData[]? GetSotedClearedList(BookData[]? list, bool sort_up) =>
        GetSortedList(list, sort_up)?.Where(book => book.IsCleared()).ToArray();

    public bool IsTrajectoryStoryEpisodeReleased() => IsAnyReached(BOOK_TYPE.TRAJECTORY);
    public bool IsPastStoryEpisodeReleased() => IsAnyReached(BOOK_TYPE.PAST);
    public bool IsGrandSagaStoryEpisodeReleased() => IsAnyReached(BOOK_TYPE.GRANDSAGA);
    /// <summary>
    /// A playable quest is not enough here, but a finished special drama counts, as
    /// BookData.IsCleared accepts either.
    /// </summary>
    public bool IsMiraEpisodeReleased() => OpenBooks(BOOK_TYPE.MIRAEPISODE).Any(book => book.IsCleared());
    public bool IsUniverseQuestEpisodeReleased() => OpenBooks(BOOK_TYPE.UNIVERSE).Any(book => book.IsCleared());
    public bool IsDuelGateStoryReleased() => true;

    /// <summary>Here a special drama opens nothing.</summary>
    public bool IsSecretStoryEpisodeReleased() => OpenQuests(BOOK_TYPE.SECRET).Any(DataManager.quest.isCleared);

    bool IsAnyReached(BOOK_TYPE type) => OpenQuests(type).Any(id => DataManager.quest.isPlayable(id) || DataManager.quest.isCleared(id));

    /// <summary>
    /// Special dramas come through as -1, the quest_id they report.
    /// </summary>
    IEnumerable<int> OpenQuests(BOOK_TYPE type) => OpenBooks(type).SelectMany(book => book.quest_list ?? []).Select(entry => entry.quest_id);

    IEnumerable<BookData> OpenBooks(BOOK_TYPE type) => GetBookList(type)?.list?.Where(book => book.IsOpen) ?? [];
}
