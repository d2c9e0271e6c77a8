namespace Veylorn;

/// <summary>One rule of a script: when all its conditions hold, its actions run.</summary>
public sealed class GimmickInteriorItems
{
    /// <summary>By this other rules jump to it.</summary>
    public string _name = "";

    public GimmickInteriorConditions[] _conditionList = [];

    /// <summary>A rule without any is passed over.</summary>
    public GimmickInteriorAction[]? _actionList;

    /// <summary>Seconds for which the script rests afterwards.</summary>
    public float _coolTime = 1;
}
