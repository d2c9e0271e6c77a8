namespace Veylorn;

/// <summary>How a data node of an answer is merged into its store.</summary>
public enum RES_PROC
{
    REPLACE = 0,
    OVERRIDE = 1,
    APPEND = 2,
    REMOVE = 3,
}
