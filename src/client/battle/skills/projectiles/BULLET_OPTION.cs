namespace Veylorn;

/// <summary>What a skill's shot does otherwise than its shooter's kind would.</summary>
[Flags]
public enum BULLET_OPTION
{
    NormalBullet = 0,

    /// <summary>A golem's shot is seen, too.</summary>
    InvalidGolemType = 1,
    Default = InvalidGolemType,

    /// <summary>A big boss's shot keeps to its lane.</summary>
    InvalidRandomZ = 2,
}
