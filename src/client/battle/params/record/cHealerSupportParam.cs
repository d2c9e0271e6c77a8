namespace Veylorn;

/// <summary>The super-skill points that come with a healer's heals, and who gets them.</summary>
public sealed class cHealerSupportParam(skillParameter row)
{
    public readonly skillParameter _skillParam = row;
    public readonly int _superSkillInclease = (int)row.param0;
    /// <summary>0 for the healer's side, 1 for the other, 2 for both.</summary>
    public readonly int _target = (int)row.param2;
    public readonly int _home = (int)row.param1, _job = row.iParam0;
    public readonly long _weapon = row.flag;
}
