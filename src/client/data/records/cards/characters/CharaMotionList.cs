namespace Veylorn;

/// <summary>The clips of one motion set; each exists once for the left side ("l_") and once for the right ("r_").</summary>
public sealed class CharaMotionList
{
    public int _motionID;
    public string? _charaType;
    /// <summary>The bundle that holds the clips, without "_l" or "_r".</summary>
    public string? _boneType;
    public string? _wait, _waitWarn;
    public string? _walk, _walkWarn;
    public string? _atk, _atk2;
    public string? _shot, _shot2;
    public string? _guard;
    public string? _stun;
    public string? _collision;
    public string? _dmg_s, _dmg_l;
    public string? _death;
    public string? _win;
    /// <summary>Empty when the set has none, as <see cref="_escape"/>.</summary>
    public string _appear = "";
    public string? _escape;
}
