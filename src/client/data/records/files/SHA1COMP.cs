namespace Veylorn;

/// <summary>How a downloaded file compares with the server's list.</summary>
public enum SHA1COMP
{
    SUM_OK,
    /// <summary>Another hash, or the list itself is out of date.</summary>
    SUM_ERROR,
    NOT_INLIST,
}
