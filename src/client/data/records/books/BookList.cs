/*
 * Groups books under their type and answers lookups that tolerate a missing list.
 */
namespace Veylorn;

/// <summary>All books of one type.</summary>
public sealed class BookList
{
    public BOOK_TYPE type;
    public BookData[]? list;

    /// <summary>
    /// One cleared book is enough.
    /// </summary>
    public bool IsCleared() => list?.Any(book => book.IsCleared()) ?? false;

    /// <summary>
    /// Gives -1 when no book has this id.
    /// </summary>
    public int GetListIndex(int eventId) => Array.FindIndex(list ?? [], book => book.id == eventId);
}

public enum BOOK_TYPE
{
    MAIN,
    CHAIN,
    COVER,
    EVENT,
    COLLABO,
    FREE,
    MOPUP,
    TRAJECTORY,
    SECRET,
    PAST,
    GRANDSAGA,
    UNIVERSE,
    MIRAEPISODE,
    NEW_RAID,
    DUELGATE,
}
