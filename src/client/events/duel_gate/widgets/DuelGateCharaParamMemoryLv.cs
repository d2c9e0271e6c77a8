/*
 * Shows the gauges with their total level and reports a tap on edit to the callback from
 * Initialize.
 */
namespace Veylorn;

/// <summary>A gauge for each group of memories, and the bond's level, which is their sum.</summary>
public sealed class DuelGateCharaParamMemoryLv : Component
{
    const int DummyLevel = 5, MaxLevel = 20;

    static readonly string[] GroupNames = ["魏", "呉", "蜀"];

    [Ui] Label _kizunaLv;
    [Ui] DuelGateMemoryGauge[] _gauges;

    Action? _editCallback;

    public void Initialize(Action? editCallback)
    {
        // A wrong number of gauges is only logged, and the setup goes on with those there are.
        if (_gauges.Length != (int)daDuelGate.KizunaMemoryGroup.Max)
            DebugUtils.LogError("絆メモリーグループ数が異なります");
        _editCallback = editCallback;
        Array.ForEach(_gauges, gauge => gauge.Initialize());
    }

    public void SetMemories()
    {
        // Zip ends with the shorter side, so at most three gauges, one to a name, are set.
        foreach (var (gauge, name) in _gauges.Zip(GroupNames))
            gauge.SetParam(name, DummyLevel, MaxLevel);
        // Three gauges at level 5 give 15.
        _kizunaLv.Text = $"{DummyLevel * _gauges.Length}";
    }

    void OnTapEdit()
    {
        Sfx.Play("SE_TOUCH");
        _editCallback?.Invoke();
    }
}
