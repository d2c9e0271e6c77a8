namespace Veylorn;

public enum JOB_TYPE
{
    WARRIOR,
    ARCHERY,
    WIZARD,
    HEALER,
    SHIELD,
    /// <summary>On materials and in rules: every job.</summary>
    ALMIGHTY,
    /// <summary>No job.</summary>
    MAX,
}
