namespace Veylorn;

/// <summary>The rungs of a vortex's ladder.</summary>
public enum UzuStageLv
{
    StageLv_Invalid,
    StageLv_01, StageLv_02, StageLv_03, StageLv_04, StageLv_05,
    StageLv_06, StageLv_07, StageLv_08, StageLv_09, StageLv_10,
    Max,
}
