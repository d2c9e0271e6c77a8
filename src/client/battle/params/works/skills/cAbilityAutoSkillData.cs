namespace Veylorn;

/// <summary>The automatic skills that wait for their unit to have its hands free.</summary>
internal struct cAbilityAutoSkillData
{
    /// <summary>Entry, wave and boss wave share the first.</summary>
    public cAbilityAutoSkillWork? _waveExecWork, _killExecWork, _deadExecWork;
}
