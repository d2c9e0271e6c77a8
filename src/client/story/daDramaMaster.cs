namespace Veylorn;

/// <summary>The chapters of a quest's drama, and the script lines of each.</summary>
public sealed class daDramaMaster
{
    public string[]? chapter_list;
    public string?[]?[]? dramadata;
}
